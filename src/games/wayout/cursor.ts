import { lowest, nextToward } from "../../game-kit/rules/compass";
import { type Board, spotOf } from "./board";

const FAR = Number.POSITIVE_INFINITY;

const headOf = (board: Board, a: number) => spotOf(board, board.arrows[a].c[0]);
const heads = (board: Board) => board.gone.map((isGone, a) => (isGone ? null : headOf(board, a)));

/** The arrow that the cursor moves to when its own has left; -1 if none remain. */
export function nearest(board: Board, from: number): number {
  const { x, y } = headOf(board, from);
  return lowest(
    heads(board).map((head) => (head ? Math.abs(head.x - x) + Math.abs(head.y - y) : FAR)),
  );
}

/** The arrow that a key moves the cursor to. The first key press selects the topmost head. */
export function moveCursor(board: Board, from: number, direction: number): number {
  if (from < 0) return lowest(board.arrows.map(({ c }, a) => (board.gone[a] ? FAR : c[0])));
  const next = nextToward(heads(board), headOf(board, from), direction);
  return next < 0 ? from : next;
}
