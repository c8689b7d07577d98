/*
 * Turns a finished run into rewards, records and the content of the result panel, and words the
 * best result to beat. The length from score is the one measure behind all of it. With a day, the
 * best comes from the day's own store and the run can be won; without one, it comes from the
 * statistics per level.
 */
import { Tavrin } from "../../core/tavrin";
import type { Run, RunResult } from "../../game-kit/frames/run/run-game";
import { recordRun } from "../../game-kit/frames/run/run-record";
import type { GamePage } from "../../game-kit/page/page";
import { makeDayBest, shareText } from "../../game-kit/page/results";
import { type Arena, MIN, score } from "./arena";
import type { texts } from "./texts";
import { paintShare } from "./view";

const DAILY_WIN = 120; // length
const PAY_FACTOR = { easy: 0.8, medium: 1, hard: 1.25 };

type Page = GamePage<keyof typeof texts.en>;

const dayBestOf = ({ ctx, day }: Page) => makeDayBest(ctx.store, day, "n");

/** The text for the best result so far, which a run has to beat; false if there is none. */
export function bestText(page: Page, { level }: Arena): string | false {
  const { about, day, t } = page;
  const best = day === null ? Tavrin.stats.getBest(about.id, level) : dayBestOf(page).get();
  // A best of 0 counts as none, like a missing one.
  return best ? t(day === null ? "bestN" : "bestToday", { n: Tavrin.num(best) }) : false;
}

/** Records a finished run and returns its result. */
export function recordResult(page: Page, { state, tries }: Run<Arena>): RunResult {
  const { about, day, t } = page;
  const length = score(state);
  const n = Tavrin.num(length);
  // Null means that there is nothing to win without a day, which also rules out the achievement
  // below.
  const won = day === null ? null : length >= DAILY_WIN;
  // Applied after the caps. A hard run of length 300 has 14 coins and 55 points, which become 18
  // and 69. Coins reach their cap of 30 at length 700 and points theirs of 120 at 690, so hard
  // runs get at most 38 and 150.
  const factor = PAY_FACTOR[state.level];
  if (won) Tavrin.achievements.unlock("wg-daily");
  const { line, note, ...pay } = recordRun(page, {
    pay: {
      coins: Math.round(factor * Math.min(30, 2 + Math.floor(length / 25))),
      points: Math.round(factor * Math.min(120, 5 + Math.floor(length / 6))),
    },
    tries,
    daily: { label: t("lenN", { n }), win: won },
    best: [state.level, length],
  });
  // A new best of the day takes the place of the note from recordRun, which otherwise shows only
  // for a length above MIN.
  const isDayBest = dayBestOf(page).record(length);
  return {
    ...pay,
    after: [1100, 250],
    won,
    title: t("crashed"),
    note: isDayBest ? t("bestToday", { n }) : length > MIN ? note : null,
    lines: [
      { label: t("lenL"), value: n },
      { label: t("kills"), value: Tavrin.num(state.kills) },
      line,
    ],
    shareText: shareText(about.name.fa, day, `طول ${length}`),
    paint: paintShare(state.snakes[0]),
  };
}
