/*
 * Turns a cleared board into its result: it unlocks achievements, rates the play and hands score,
 * time and picture to the ladder. The number of moves is judged against `best`, the fewest
 * possible.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ladder } from "../../game-kit/frames/puzzle/ladder";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import { cardPaint } from "./card";
import type { Board } from "./engine";
import type { texts } from "./texts";

/** Delay of the result while the red car glides to the exit and drives off: see the style sheet. */
const DRIVE_OUT_MS = 360 + 720 + 60;

/** Records a cleared board and returns its result. */
export function ending(
  { t, day }: GamePage<keyof typeof texts.en>,
  ladder: Ladder,
  board: Board,
  ms: number,
): Ending {
  const { achievements, num } = Tavrin;
  const { level, moves, best } = board;
  // Hints spoil a clean win but don't lower the stars, which depend on moves alone.
  const isClean = moves <= best && board.hints === 0;
  const score = Tavrin.pair([moves, best]);
  const time = Tavrin.time(ms);
  achievements.unlock("gl-win");
  if (day === null && level >= 50) achievements.unlock("gl-deep");
  if (isClean && best >= 10) achievements.unlock("gl-clean");
  // With a best of 10, the base is 4 + 3 = 7; up to 10 moves earn three stars, up to 15 two, and
  // more than that one.
  return ladder.ending({
    level,
    base: 4 + Math.round(best / 3),
    isClean,
    stars: moves <= best ? 3 : moves <= Math.ceil(1.5 * best) ? 2 : 1,
    daily: { label: t("movesN", { n: num(moves) }), ms },
    lines: () => [
      { label: t("movesFewest"), value: score },
      { label: t("time"), value: time },
    ],
    shareLines: [score, time],
    paint: cardPaint(board),
    delay: Tavrin.ui.reduceMotion() ? 0 : DRIVE_OUT_MS,
  });
}
