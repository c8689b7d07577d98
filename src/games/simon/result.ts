/*
 * Turns a finished game into its rewards, awards, records and result lines. Dailies are judged as
 * won or lost and show the number of tries; other games have no winner and are compared with the
 * player's best.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import { recordPlainDaily, shareText } from "../../game-kit/page/results";
import type { texts } from "./texts";

type Page = GamePage<keyof typeof texts.en>;

const DAILY_WIN_ROUNDS = 8;

export const completed = (t: Page["t"], rounds: number): string =>
  t("labelled", { label: t("reached"), value: Tavrin.num(rounds) });

/** Records a game by the rounds completed in it, and returns its result. */
export function ending({ about, t, day }: Page, rounds: number, tries: number): Ending {
  const { achievements, num, stats } = Tavrin;
  const n = num(rounds);
  const title = completed(t, rounds);
  const win = rounds >= DAILY_WIN_ROUNDS;
  if (rounds >= 10) achievements.unlock("smn-10");
  if (rounds >= 20) achievements.unlock("smn-20");

  let pay = {
    coins: Math.min(30, 1 + Math.floor(rounds / 2)),
    points: Math.min(120, 4 + 4 * rounds),
  };
  // a mistake on the very first note doesn't use up the daily
  if (rounds > 0) {
    // What gets paid is the value returned here, not the amounts passed in. Those are 6 coins and
    // 44 points for 10 rounds; points reach their cap at round 29 and coins at round 58.
    pay = recordPlainDaily(about.id, day, pay, { label: t("roundN", { n }), win, tries });
  }
  if (day !== null && win) achievements.unlock("smn-daily");
  // The && keeps dailies away from stats.best(), so they don't compete with the best of ordinary
  // games.
  const isBest = day === null && stats.best(about.id, "rounds", rounds, false);

  return {
    won: day === null ? null : win,
    title,
    note: isBest && rounds > 0 ? t("bestN", { n }) : null,
    ...pay,
    lines: [
      { label: t("reached"), value: n },
      day === null
        ? { label: t("best"), value: num(stats.getBest(about.id, "rounds") ?? rounds) }
        : { label: t("triesN"), value: num(tries) },
    ],
    shareText: shareText(about.name.fa, day, `${rounds} دور`),
    againLabel: t("start"),
    delay: 1300,
  };
}
