/** 0 is red, which moves first and connects the first and last rows. 1 is blue, for the columns. */
export type Side = 0 | 1;

/** The cells row by row: -1 if empty, else the side whose stone is there. */
export type Cells = number[];

export const N = 11; // cells along a side
export const CELLS = N * N;
export const FAR = N - 1; // the row or column of a side's far edge; its first edge is line 0

export interface HexState {
  n: number;
  cells: Cells;
  turn: Side; // changes after the winning stone too
  plies: number; // moves so far; the swap counts as one
  winner: -1 | Side;
  last: number; // cell of the last stone, -1 before the first
  swap: boolean; // whether the swap rule is on
  swapped: boolean; // whether blue has used it
}

export const other = (side: Side): Side => (side === 0 ? 1 : 0);

export const rc = (cell: number): [row: number, column: number] => [Math.floor(cell / N), cell % N];

/** The cell at a row and column; -1 off the board. */
export const at = (row: number, column: number): number =>
  row < 0 || row > FAR || column < 0 || column > FAR ? -1 : row * N + column;

/** How many lines a cell is away from a side's first edge. */
export const lineOf = (side: Side, cell: number): number =>
  side === 0 ? Math.floor(cell / N) : cell % N;

/** How many rings of cells are between a cell and the border. */
export function rim(cell: number): number {
  const [row, column] = rc(cell);
  return Math.min(row, column, FAR - row, FAR - column);
}

export const ALL = Array.from({ length: CELLS }, (_, cell) => cell);

/** The cells of a side's first or far edge, ascending. */
export const edge = (side: Side, isFar = false): number[] =>
  ALL.filter((cell) => lineOf(side, cell) === (isFar ? FAR : 0));

/** Row and column steps to the six neighbours. Every search tries them in this order. */
const DIRS = [
  [0, 1],
  [0, -1],
  [1, 0],
  [-1, 0],
  [-1, 1],
  [1, -1],
];

/** The neighbours of every cell. */
export const NB: number[][] = ALL.map((cell) => {
  const [row, column] = rc(cell);
  return DIRS.map(([rows, columns]) => at(row + rows, column + columns)).filter((to) => to >= 0);
});

export const free = ({ cells }: HexState): number[] => ALL.filter((cell) => cells[cell] === -1);

export const canSwap = ({ swap, swapped, plies, winner, turn }: HexState): boolean =>
  swap && !swapped && plies === 1 && winner === -1 && turn === 1;
