/*
 * Turns a finished run into its result: the pay, the records, the title and the lines to show. An
 * endless run can end only in a crash, while a daily can also end with its last landing, so a
 * landed ship here means a daily that was won. That one fact chooses the title, the timings, the
 * pay and whether a retry is offered.
 */
import { Tavrin } from "../../core/tavrin";
import type { Run, RunResult } from "../../game-kit/frames/run/run-game";
import type { GamePage } from "../../game-kit/page/page";
import { type Pay, recordBest, recordDaily, shareText } from "../../game-kit/page/results";
import type { Ship } from "./flight";
import type { Mission } from "./mission";
import type { texts } from "./texts";

type Page = GamePage<keyof typeof texts.en>;

/**
 * Paid for a crashed daily whatever its score, in place of the amounts worked out from landings
 * and score.
 */
const LOST_DAILY: Pay = { coins: 1, points: 2 };
const CRASHES = { rough: "lnRough", tilt: "lnTilt", fast: "lnFast", drift: "lnDrift" } as const;

/**
 * A ship without a cause gets the title for rough ground.
 */
export const crashTitle = ({ t }: Page, { cause }: Ship): string => t(CRASHES[cause ?? "rough"]);

/** Records a finished run and returns its result. */
export function recordResult(page: Page, run: Run<Mission>): RunResult {
  const { about, day, t } = page;
  const { S, score, landings } = run.state;
  // Both amounts have a ceiling: 19 landings give 2 + 38 = 40 coins and a score of 2300 gives 5 +
  // 115 = 120 points, and more of either adds nothing.
  const pay = {
    coins: Math.min(40, 2 + 2 * landings),
    points: Math.min(120, 5 + Math.floor(score / 20)),
  };
  const { line, ...recorded } = day === null ? endless(page, run, pay) : daily(page, run, pay);
  return {
    ...recorded,
    after: S.landed ? [1200, 300] : [1500, 200],
    title: S.landed ? t("lnWin") : crashTitle(page, S),
    lines: [
      { label: t("lnPads"), value: Tavrin.num(landings) },
      { label: t("score"), value: Tavrin.num(score) },
      line,
    ],
    shareText: shareText(about.name.fa, day, `${landings} سکو · ${score} امتیاز`),
    ...(S.landed && { onRetry: null }),
  };
}

/**
 * `won` is null because an endless run is neither won nor lost. The score and the number of pads
 * are kept as separate bests, so one run can improve either alone.
 */
function endless({ about, t }: Page, { state }: Run<Mission>, pay: Pay) {
  const note = (n: string) => t("bestN", { n });
  const best = recordBest(about.id, "score", state.score, { label: t("best"), note });
  Tavrin.stats.best(about.id, "pads", state.landings, false);
  return { won: null, ...pay, ...best };
}

/** Only the third landing counts as the day's result: a daily can be retried until it is won. */
function daily({ about, day, t }: Page, { state, tries }: Run<Mission>, pay: Pay) {
  const won = state.S.landed;
  if (won) Tavrin.achievements.unlock("ln-daily");
  // `win` can be fixed at true, since the record is used only for a won daily.
  const record = { label: Tavrin.num(state.score), win: true, tries };
  const paid = won ? recordDaily(about.id, day, pay, record) : LOST_DAILY;
  return { won, ...paid, line: { label: t("tries"), value: Tavrin.num(tries) } };
}
