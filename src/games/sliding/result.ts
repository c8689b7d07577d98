/*
 * Settles a win and describes it for the result screen. Achievements, the personal best and the
 * feedback come first as side effects, then the returned object gathers the rewards, text lines,
 * share text and picture, so each call records the win again.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import { dayLine, recordDaily, shareText } from "../../game-kit/page/results";
import { sizeText } from "../../game-kit/panels/elements";
import { cardPaint } from "./card";
import type { Tray } from "./engine";
import type { texts } from "./texts";
import { WIN_MS } from "./view";

/** Coins by size; points are four times as many. */
const COINS: Record<number, number> = { 3: 4, 4: 9, 5: 16 };

/** Records a solved tray and returns its result. */
export function ending(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  tray: Tray,
  ms: number,
): Ending {
  const { achievements, num, stats } = Tavrin;
  const { n, moves } = tray;
  const label = t("movesN", { n: num(moves) });
  const time = Tavrin.time(ms);
  achievements.unlock("sp-win");
  if (n === 5) achievements.unlock("sp-five");
  if (n === 3 && moves <= 40) achievements.unlock("sp-tidy");
  // A daily tray stops at the first test, so it neither submits a best nor gets the note. Other
  // trays keep one record per size, such as `moves4`.
  const isBest = day === null && stats.best(about.id, `moves${n}`, moves, true);
  Tavrin.feedback("good");

  // A tray of size 4 pays 9 coins and 36 points. A size without an entry in COINS would make the
  // points NaN.
  return {
    won: true,
    title: t("solvedIt"),
    note: isBest ? t("fewestN", { n: num(moves) }) : null,
    ...recordDaily(about.id, day, { coins: COINS[n], points: 4 * COINS[n] }, { label, moves, ms }),
    lines: [
      dayLine(day) ?? { label: t("size"), value: sizeText(n) },
      { label: t("moves"), value: num(moves) },
      { label: t("time"), value: time },
    ],
    shareText: shareText(about.name.fa, day, day === null ? sizeText(n) : "", label, time),
    paint: cardPaint(tray),
    againLabel: t("newShuffle"),
    delay: Tavrin.ui.reduceMotion() ? 0 : WIN_MS,
  };
}
