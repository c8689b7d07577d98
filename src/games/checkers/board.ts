export const N = 8;

export type Side = 1 | 2;
export const RULE_SETS = ["classic", "spanish", "tolvar"] as const;
export type Rules = (typeof RULE_SETS)[number];

/**
 * The piece on each square, row by row from the top; 0 is empty. Odd codes are player 1's, even ones
 * player 2's: men 1 and 2, kings 3 and 4, Queens 5 and 6, Empresses 7 and 8. Promotion adds 2.
 */
export type Board = number[];

export interface Move {
  from: number;
  path: number[]; // where the piece lands, in order
  caps: number[]; // the squares of the captured pieces, in order
  crown: boolean; // whether it ends with the piece's promotion
}

/** The Queens' starting squares, by player. */
export const QUEEN_AT = [0, 53, 10];

export const opponent = (side: Side): Side => (side === 1 ? 2 : 1);

export const owner = (code: number): number => (code === 0 ? 0 : 2 - (code & 1));
export const isMan = (code: number): boolean => code === 1 || code === 2;
export const isKing = (code: number): boolean => code === 3 || code === 4;
export const isQueen = (code: number): boolean => code === 5 || code === 6;
export const isEmpress = (code: number): boolean => code >= 7;
export const isRoyal = (code: number): boolean => code >= 5;

export const rowOf = (square: number): number => square >> 3;
export const columnOf = (square: number): number => square & 7;
export const dark = (square: number): boolean => (rowOf(square) + columnOf(square)) % 2 === 1;
export const edge = (square: number): boolean =>
  rowOf(square) % (N - 1) === 0 || columnOf(square) % (N - 1) === 0;

export const SQUARES = Array.from({ length: N * N }, (_, square) => square);
export const DARK_SQUARES = SQUARES.filter(dark);

export function initial(rules?: string): Board {
  const man = (square: number) => (rowOf(square) < 3 ? 2 : rowOf(square) > 4 ? 1 : 0);
  const board: Board = SQUARES.map((square) => (dark(square) ? man(square) : 0));
  if (rules === "tolvar") {
    board[QUEEN_AT[1]] = 5;
    board[QUEEN_AT[2]] = 6;
  }
  return board;
}

/** Counts the pieces by player. Queens count as men, Empresses as kings. */
export function count(board: Board) {
  const tally = { men: [0, 0, 0], kings: [0, 0, 0], all: [0, 0, 0] };
  for (const code of board) {
    if (code === 0) continue;
    (isKing(code) || isEmpress(code) ? tally.kings : tally.men)[owner(code)]++;
    tally.all[owner(code)]++;
  }
  return tally;
}

/** Returns the square of a side's Queen or Empress; -1 if it has none. */
export const royalAt = (board: Board, side: Side): number =>
  board.findIndex((code) => isRoyal(code) && owner(code) === side);

export const endOf = ({ path }: Move): number => path[path.length - 1];

/** Whether two moves are the same. The captures needn't be compared: they follow from the path. */
export const same = (a: Move, b: Move): boolean =>
  a.from === b.from && String(a.path) === String(b.path);

/** Makes a move on the board; returns the codes of the captured pieces. */
export function play(board: Board, move: Move): number[] {
  const code = board[move.from];
  const took = move.caps.map((square) => board[square]);
  board[move.from] = 0;
  for (const square of move.caps) board[square] = 0;
  board[endOf(move)] = move.crown ? code + 2 : code;
  return took;
}

/** Undoes a move. `code` is the piece's code before the move, `took` what `play` returned. */
export function unplay(board: Board, move: Move, code: number, took: number[]): void {
  board[endOf(move)] = 0;
  for (let k = 0; k < took.length; k++) board[move.caps[k]] = took[k];
  board[move.from] = code;
}
