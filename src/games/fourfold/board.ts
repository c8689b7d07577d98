import { isWhole } from "../../game-kit/rules/checks";

export type Seat = 0 | 1;

/** The piece on each cell, row by row from the top left; -1 if empty. */
export type Board = number[];

/** A piece is a number with one bit for each of its four traits. */
export const PIECES = 16;
export const TALL = 1;
export const DARK = 2;
export const ROUND = 4;
export const HOLLOW = 8;
export const TRAITS = [TALL, DARK, ROUND, HOLLOW];

export const SIDE = 4;
export const CELLS = SIDE * SIDE;

/** The numbers 0 to 15, for all pieces and for all cells. */
export const SIXTEEN = Array.from({ length: 16 }, (_, n) => n);

export interface FourfoldState {
  board: Board;
  hand: number; // the piece to be placed next; -1 until one has been handed over
  turn: Seat; // who acts next; changes when a piece is handed over
  phase: "give" | "place";
  first: Seat; // who handed over the first piece
  winner: -1 | Seat;
  draw: boolean;
  plies: number; // pieces handed over plus pieces placed
  last: number; // the latest cell filled; -1 before the first, and at the start of a daily
}

const lineFrom = (cell: number, step: number) => [0, 1, 2, 3].map((k) => cell + k * step);

/** Rows, columns and the two diagonals. */
export const LINES: number[][] = [
  ...[0, 4, 8, 12].map((cell) => lineFrom(cell, 1)),
  ...[0, 1, 2, 3].map((cell) => lineFrom(cell, 4)),
  lineFrom(0, 5),
  lineFrom(3, 3),
];

export const CELL_LINES: number[][][] = SIXTEEN.map((cell) =>
  LINES.filter((line) => line.includes(cell)),
);

export const other = (seat: Seat): Seat => (seat === 0 ? 1 : 0);

export const isPiece = (value: unknown): value is number => isWhole(value, 0, PIECES - 1);

export const over = ({ winner, draw }: FourfoldState): boolean => winner !== -1 || draw;

export const count = (board: Board): number => board.filter(isPiece).length;

export const emptyCells = (board: Board): number[] => SIXTEEN.filter((cell) => board[cell] === -1);

/** Whether there is a trait that all four pieces have, or that all lack. */
export const shares = (pieces: unknown[]): boolean =>
  pieces.length === 4 &&
  pieces.every(isPiece) &&
  TRAITS.some((trait) => pieces.every((piece) => (piece & trait) === (pieces[0] & trait)));

export const lineWins = (board: Board, line: number[]): boolean =>
  shares(line.map((cell) => board[cell]));

export const winningLines = (board: Board): number[][] =>
  LINES.filter((line) => lineWins(board, line)).map((line) => line.slice());

/** The empty cells where a piece would complete a winning line. */
export const winsAt = (board: Board, piece: number): number[] =>
  emptyCells(board).filter((cell) =>
    CELL_LINES[cell].some((line) => shares(line.map((at) => (at === cell ? piece : board[at])))),
  );

// A set of pieces is stored as a number in which bit p stands for piece p.

export const bits = (set: number): number[] => SIXTEEN.filter((piece) => set & (1 << piece));

const setOf = (pieces: number[]): number => pieces.reduce((set, piece) => set | (1 << piece), 0);

/** The pieces that are neither on the board nor in hand. */
export const avail = ({ board, hand }: FourfoldState): number[] =>
  SIXTEEN.filter((piece) => piece !== hand && !board.includes(piece));

export const availMask = (state: FourfoldState): number => setOf(avail(state));

/**
 * The set of pieces that complete a line of three. Indexed by the traits that those three have in
 * common (upper four bits) and those that all three lack (lower four).
 */
const COMPLETING = Uint16Array.from({ length: 256 }, (_, traits) =>
  setOf(SIXTEEN.filter((piece) => (piece & (traits >> 4)) | (~piece & traits & 15))),
);

/** Indexed by piece + 1. Upper four bits: the traits it has; lower four: those it lacks. */
const BITS = Uint8Array.of(255, ...SIXTEEN.map((piece) => (piece << 4) | (~piece & 15)));

const LINE_CELLS = Uint8Array.from(LINES.flat());

/** The set of pieces that would complete a line. It may include pieces already on the board. */
export function danger(board: Board): number {
  let set = 0;
  for (let at = 0; at < LINE_CELLS.length; at += 4) {
    const a = board[LINE_CELLS[at]];
    const b = board[LINE_CELLS[at + 1]];
    const c = board[LINE_CELLS[at + 2]];
    const d = board[LINE_CELLS[at + 3]];
    const empty = (a >>> 31) + (b >>> 31) + (c >>> 31) + (d >>> 31); // only -1 has its sign bit set
    if (empty === 1) set |= COMPLETING[BITS[a + 1] & BITS[b + 1] & BITS[c + 1] & BITS[d + 1]];
  }
  return set;
}

/** What `danger` returns after placing a piece on an empty cell. */
export function dangerAfter(board: Board, cell: number, piece: number): number {
  board[cell] = piece;
  const set = danger(board);
  board[cell] = -1;
  return set;
}
