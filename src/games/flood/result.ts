/*
 * Turns a finished run into the result to show, record and share. A run without a day updates the
 * bests of its speed, while a daily is judged as won or not and shows its tries instead. Coins,
 * points and the reached level are worked out the same way for both.
 */
import { Tavrin } from "../../core/tavrin";
import type { Run, RunResult } from "../../game-kit/frames/run/run-game";
import type { GamePage } from "../../game-kit/page/page";
import { recordBest, recordPlainDaily, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import { cardPaint } from "./card";
import { DAILY_WIN, type Flood } from "./run";
import type { texts } from "./texts";

type Page = GamePage<keyof typeof texts.en>;

function recordBests({ about, t }: Page, { run, level }: Flood) {
  Tavrin.stats.best(about.id, `level_${run.speed}`, level.level, false);
  return recordBest(about.id, `score_${run.speed}`, level.score, {
    label: t("flBestL"),
    note: (n) => t("flBestN", { n }),
  });
}

/** Records a finished run and returns its result. */
export function result(page: Page, { state, tries }: Run<Flood>): RunResult {
  const { about, t, day } = page;
  const { num } = Tavrin;
  const { cleared } = state.run;
  const { level, score } = state.level;
  const win = cleared >= DAILY_WIN;
  if (day !== null && win) Tavrin.achievements.unlock("fl-daily");
  // Both rewards are capped. 5 cleared levels and a score of 900 give 22 coins and 55 points;
  // coins stop at 40 from the 10th cleared level, points at 150 from a score of 2800.
  const pay = {
    coins: Math.min(40, 2 + 4 * cleared),
    points: Math.min(150, 10 + Math.floor(score / 20)),
  };
  const label = facts(t("levelN", { n: num(level) }), num(score));
  const { note, line } =
    day === null
      ? recordBests(page, state)
      : { note: null, line: { label: t("tries"), value: num(tries) } };

  // Outside a daily there is no win or loss, so `won` is null and the title stays `flShort`, even
  // if enough levels were cleared.
  return {
    won: day === null ? null : win,
    title:
      day !== null && win
        ? t("labelled", { label: t("flClearedL"), value: num(cleared) })
        : t("flShort"),
    note,
    ...recordPlainDaily(about.id, day, pay, { label, win, tries }, 1),
    lines: [
      { label: t("flReachedL"), value: num(level) },
      { label: t("flClearedL"), value: num(cleared) },
      { label: t("score"), value: num(score) },
      line,
    ],
    shareText: shareText(about.name.fa, day, `مرحله ${level} · ${score}`),
    paint: cardPaint(state.level),
    after: [1500, 400],
  };
}
