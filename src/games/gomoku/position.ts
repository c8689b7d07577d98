import type { StoneChoice } from "../../game-kit/frames/match/stone-seating";
import { type Fields, fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { type Board, SIZES, type Side, type Size } from "./board";

export interface Choice extends StoneChoice {
  size: Size;
}

/** A stone placed by a player. */
interface Move {
  i: number; // crossing
  p: Side;
  last: number; // the position's `last` before this move
}

/** A match as the page stores it. */
export interface Position {
  board: Board;
  turn: Side; // after the match, the side that ended it
  history: Move[]; // oldest first; a daily's opening stones don't count as moves
  last: number; // crossing of the latest stone, or -1
  line: number[] | null; // the winning line
}

const isSide = (value: unknown): value is Side => isWhole(value, 1, 2);
const isStone = (value: unknown): value is Board[number] => isWhole(value, 0, 2);

/** The fields of a saved match. */
export function writeMatch(match: Position & Choice): object {
  const { mode, level, size, color, board, turn, history, last } = match;
  return { mode, level, n: size, human: color, board, turn, history, last };
}

/** Reads a saved match, or returns null if it is damaged. */
export function readMatch(saved: Fields): (Position & Choice) | null {
  const { board, turn, history, human } = saved;
  const size = SIZES.find((known) => known === saved.n);
  if (!size || !isSide(turn) || !isSide(human)) return null;
  if (!isList(board, isStone) || board.length !== size * size || !board.includes(0)) return null;

  const isLast = (value: unknown): value is number => isWhole(value, -1, board.length - 1);
  const isMove = (value: unknown): value is Move => {
    const { i, p, last } = fieldsOf(value) ?? {};
    return isWhole(i, 0) && isSide(p) && board[i] === p && isLast(last);
  };
  if (!isList(history, isMove)) return null;
  return {
    mode: saved.mode === "2p" ? "2p" : "ai",
    level: readLevel(saved.level),
    size,
    color: human,
    board,
    turn,
    history,
    last: isLast(saved.last) ? saved.last : -1,
    line: null,
  };
}

/** Takes back a person's last move and everything after it. Returns false if there is none. */
export function takeBack(match: Position & Choice): boolean {
  const { history, mode, color } = match;
  const from = history.map(({ p }) => mode === "2p" || p === color).lastIndexOf(true);
  if (from < 0) return false;
  for (const { i, p, last } of history.splice(from).reverse()) {
    match.board[i] = 0;
    match.turn = p;
    match.last = last;
  }
  return true;
}
