import { isWhole } from "../../game-kit/rules/checks";

export type Seat = 0 | 1;

/** The cells row by row from the top left: -1 when empty, else the piece on it. */
export type Board = number[];

/** A piece is a number whose four bits are its traits. */
export const PIECES = 16;
export const TALL = 1;
export const DARK = 2;
export const ROUND = 4;
export const HOLLOW = 8;
export const TRAITS = [TALL, DARK, ROUND, HOLLOW];

export const SIDE = 4;
export const CELLS = SIDE * SIDE;

/** The numbers of all pieces, and as well those of all cells. */
export const SIXTEEN = Array.from({ length: 16 }, (_, n) => n);

export interface FourfoldState {
  board: Board;
  hand: number; // the piece that waits to be placed; -1 while one is to be handed over
  turn: Seat; // who acts now; it passes with the hand-over
  phase: "give" | "place";
  first: Seat; // who handed over the first piece
  winner: -1 | Seat;
  draw: boolean;
  plies: number; // hand-overs and placements so far
  last: number; // cell of the latest placement; -1 before the first, and in a daily's position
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

/** Whether four pieces all have one trait, or all lack it. */
export const shares = (pieces: unknown[]): boolean =>
  pieces.length === 4 &&
  pieces.every(isPiece) &&
  TRAITS.some((trait) => pieces.every((piece) => (piece & trait) === (pieces[0] & trait)));

export const lineWins = (board: Board, line: number[]): boolean =>
  shares(line.map((cell) => board[cell]));

export const winningLines = (board: Board): number[][] =>
  LINES.filter((line) => lineWins(board, line)).map((line) => line.slice());

/** The empty cells on which a piece would complete a line. */
export const winsAt = (board: Board, piece: number): number[] =>
  emptyCells(board).filter((cell) =>
    CELL_LINES[cell].some((line) => shares(line.map((at) => (at === cell ? piece : board[at])))),
  );

// A set of pieces is a number too: bit p stands for piece p.

export const bits = (set: number): number[] => SIXTEEN.filter((piece) => set & (1 << piece));

const setOf = (pieces: number[]): number => pieces.reduce((set, piece) => set | (1 << piece), 0);

/** The pieces that are neither on the board nor in hand. */
export const avail = ({ board, hand }: FourfoldState): number[] =>
  SIXTEEN.filter((piece) => piece !== hand && !board.includes(piece));

export const availMask = (state: FourfoldState): number => setOf(avail(state));

/** The pieces that complete a line of three, by 16 times the traits that all have plus those that none has. */
const WINMASK = Uint16Array.from({ length: 256 }, (_, traits) =>
  setOf(SIXTEEN.filter((piece) => (piece & (traits >> 4)) | (~piece & traits & 15))),
);

/** By a piece plus one, what it has in the upper four bits and what it lacks in the lower. */
const SHOWN = Uint8Array.of(255, ...SIXTEEN.map((piece) => (piece << 4) | (~piece & 15)));

const LINE_CELLS = Uint8Array.from(LINES.flat());

/** The set of pieces that would complete a line now, those on the board among them. */
export function danger(board: Board): number {
  let set = 0;
  for (let at = 0; at < LINE_CELLS.length; at += 4) {
    const a = board[LINE_CELLS[at]];
    const b = board[LINE_CELLS[at + 1]];
    const c = board[LINE_CELLS[at + 2]];
    const d = board[LINE_CELLS[at + 3]];
    const empty = (a >>> 31) + (b >>> 31) + (c >>> 31) + (d >>> 31); // -1 alone has a sign bit
    if (empty === 1) set |= WINMASK[SHOWN[a + 1] & SHOWN[b + 1] & SHOWN[c + 1] & SHOWN[d + 1]];
  }
  return set;
}

/** The danger set once a piece stands on an empty cell. */
export function dangerAfter(board: Board, cell: number, piece: number): number {
  board[cell] = piece;
  const set = danger(board);
  board[cell] = -1;
  return set;
}
