/*
 * Turns a finished Trio game into the result to be shown. It unlocks achievements, records the
 * best time and the daily result, and then builds the lines from what those calls return. Time
 * decides the record, lower being better, while the stars go into the pay.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import {
  dayLine,
  recordBest,
  recordPlainDaily,
  shareText,
  starPay,
  starsText,
} from "../../game-kit/page/results";
import type { TrioGame } from "./engine";
import type { texts } from "./texts";

/** The pay for three stars. */
const PAY = { short: { coins: 8, points: 25 }, deck: { coins: 20, points: 60 } };
const FAST_MS = 120_000;

/** Records a finished game and returns its result. */
export function ending(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  { mode, found, mistakes, hints }: TrioGame,
  stars: number,
  ms: number,
): Ending {
  const { achievements, num } = Tavrin;
  const time = Tavrin.time(ms);
  // The speed achievement is for short games only, and needs less than two minutes: exactly
  // 120,000 ms is too slow.
  if (mode === "deck") achievements.unlock("tri-deck");
  else if (ms < FAST_MS) achievements.unlock("tri-fast");
  // Daily games keep their best time under a key of their own, apart from both modes.
  const best = recordBest(about.id, day === null ? mode : "daily", ms, {
    label: t("best"),
    note: () => t("newBest"),
    show: Tavrin.time,
    isLower: true,
  });
  const daily = { label: time, win: true, stars };
  const pay = recordPlainDaily(about.id, day, starPay(PAY[mode], stars), daily);
  // Hints don't matter here, only mistakes.
  if (day !== null && mistakes === 0) achievements.unlock("tri-daily");
  Tavrin.feedback("win");

  // There is no way to lose, so mistakes and hints can only lower the stars.
  return {
    won: true,
    title: t("doneT"),
    note: best.note,
    stars,
    ...pay,
    lines: [
      dayLine(day) ?? { label: t(`${mode}M`), value: "" },
      { label: t("time"), value: time },
      best.line,
      { label: t("foundL"), value: num(found) },
      { label: t("mistakesL"), value: num(mistakes) },
      { label: t("hints"), value: num(hints) },
    ],
    shareText: shareText(about.name.fa, day, `${time} ${starsText(stars)}`),
    againLabel: t("newGame"),
    delay: Tavrin.ui.reduceMotion() ? 200 : 500,
  };
}
