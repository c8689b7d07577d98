import { hash32 } from "../../core/random";
import { type Board, belongsTo, EMPTY, file, isHome, isRed, rank, sideOf } from "./board";
import { safeTargets, withMove } from "./moves";
import { key, legal, type Move, type XiangqiState } from "./state";

export const VALUE: Record<string, number> = {
  k: 10000,
  a: 200,
  b: 200,
  n: 400,
  r: 900,
  c: 450,
  p: 100,
};
export const MATE = 1_000_000;

function worth(letter: string, cell: number): number {
  const kind = letter.toLowerCase();
  const fromMiddle = Math.abs(4 - file(cell));
  if (kind === "n") return VALUE.n + 12 - 3 * fromMiddle - 2 * Math.abs(4.5 - rank(cell));
  if (kind === "c") return VALUE.c + 10 - 2 * fromMiddle;
  if (kind !== "p") return VALUE[kind];
  const advance = isRed(letter) ? 9 - rank(cell) : rank(cell);
  return VALUE.p + 6 * advance + (isHome(cell, sideOf(letter)) ? 0 : 20);
}

/** Positive if Red has the better position. */
export const evaluate = ({ board }: { board: Board }): number =>
  board.reduce(
    (sum, letter, cell) =>
      letter === EMPTY ? sum : sum + (isRed(letter) ? 1 : -1) * worth(letter, cell),
    0,
  );

const canBlackMove = (board: Board) =>
  board.some((letter, cell) => belongsTo(letter, "b") && safeTargets(board, cell).length > 0);

/** The score after Red's best reply. */
function afterReply(state: XiangqiState): number {
  const { board } = state;
  const judge = () => (canBlackMove(board) ? evaluate(state) : MATE);
  const replies = legal({ ...state, turn: "r" });
  return Math.max(-MATE, ...replies.map(({ from, to }) => withMove(board, from, to, judge)));
}

/** The most valuable captures first. Ties keep their order, even where sorting isn't stable. */
const ordered = (moves: Move[]): Move[] =>
  moves
    .map((move, place) => ({ move, place, loot: VALUE[move.cap.toLowerCase()] ?? 0 }))
    .sort((a, b) => b.loot - a.loot || a.place - b.place)
    .map(({ move }) => move);

/**
 * Black's move; null if there is none. It depends only on the position and the level. The daily game
 * consists of these replies, so any change here changes it.
 */
export function ai(state: XiangqiState, level?: number): Move | null {
  const moves = legal(state);
  if (moves.length === 0) return null;
  const position = key(state);
  const strength = level || 2;
  if (strength <= 1) return moves[hash32(position) % moves.length];

  const [judge, noise] = strength >= 3 ? [afterReply, 3] : [evaluate, 9];
  const candidates = ordered(moves);
  const scores = candidates.map(
    ({ from, to }) =>
      withMove(state.board, from, to, () => judge(state)) +
      ((hash32(`${position}:${from}:${to}`) % 5) - 2) * noise,
  );
  return candidates[scores.indexOf(Math.min(...scores))];
}
