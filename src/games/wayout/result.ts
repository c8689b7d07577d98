/*
 * Turns a cleared board and its time into the result that the puzzle frame shows, unlocking
 * achievements on the way. `ending` reads the board's counters without changing them and leaves
 * the rest to the ladder.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ladder } from "../../game-kit/frames/puzzle/ladder";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import { type Board, HEARTS } from "./board";
import { cardPaint } from "./card";
import type { texts } from "./texts";
import { OUT_MS } from "./view";

export const heartsText = ({ hearts }: Board): string =>
  `${Tavrin.num(hearts)}/${Tavrin.num(HEARTS)}`;

/** Records a cleared board and returns its result. */
export function ending(
  { t, day }: GamePage<keyof typeof texts.en>,
  ladder: Ladder,
  board: Board,
  ms: number,
): Ending {
  const { achievements, num } = Tavrin;
  const { level, arrows } = board;
  // Strikes count the hearts lost, so a repeated tap on the same blocked arrow doesn't spoil a
  // clean result.
  const isClean = board.strikes === 0 && board.hints === 0;
  const time = Tavrin.time(ms);
  achievements.unlock("wo-win");
  if (day === null && level >= 30) achievements.unlock("wo-deep");
  if (isClean && arrows.length >= 20) achievements.unlock("wo-clean");
  // The base grows with the board: 9 arrows give 4 + 2 = 6, and 25 give 4 + 6 = 10. The delay runs
  // 60 ms past `OUT_MS`, or is dropped with reduced motion.
  return ladder.ending({
    level,
    base: 4 + Math.round(arrows.length / 4),
    isClean,
    daily: { label: time, ms },
    lines: (hints) => [
      { label: t("hearts"), value: heartsText(board) },
      { label: t("time"), value: time },
      { label: t("hintsLeft"), value: num(hints) },
    ],
    shareLines: [time],
    paint: cardPaint(board),
    delay: Tavrin.ui.reduceMotion() ? 0 : OUT_MS + 60,
  });
}
