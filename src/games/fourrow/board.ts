export type Seat = 0 | 1;

/** The seat whose disc is on each cell, row by row from the top left; -1 if empty. */
export type Board = number[];

export const W = 7; // columns
export const H = 6; // rows
export const N = W * H;
export const CENTRE = 3; // column

/** The columns from the centre outwards. All lists of columns and all searches use this order. */
export const ORDER = [3, 2, 4, 1, 5, 0, 6];

/** Steps of row and column: to the right, down, and down both diagonals. */
const DIRS = [
  [0, 1],
  [1, 0],
  [1, 1],
  [1, -1],
];

export interface FourRowState {
  b: Board;
  h: number[]; // discs in each column
  first: Seat; // who moved first
  turn: Seat; // after the game, the seat that ended it
  winner: -1 | Seat | 2; // -1 during the game, 2 for a draw
  plies: number; // discs on the board
  last: number; // cell of the last disc; -1 before the first
}

export const other = (seat: Seat): Seat => (seat === 0 ? 1 : 0);

/** The cell at a row and column, or -1 off the board. */
const cellAt = (row: number, column: number): number =>
  row < 0 || row >= H || column < 0 || column >= W ? -1 : row * W + column;

/** The cell a number of steps away in a direction, or -1 off the board. */
const along = (cell: number, [rows, columns]: number[], steps: number): number =>
  cellAt(Math.floor(cell / W) + rows * steps, (cell % W) + columns * steps);

/** All 69 lines of four cells. */
export const LINES: number[][] = Array.from({ length: N }, (_, cell) => cell)
  .flatMap((cell) => DIRS.map((dir) => [0, 1, 2, 3].map((steps) => along(cell, dir, steps))))
  .filter((line) => !line.includes(-1));

/** The cell for the next disc in a column that already has `discs`. */
export const above = (column: number, discs: number): number => (H - 1 - discs) * W + column;

/** The cell where a disc dropped into a column lands, or -1 if the column is full or doesn't exist. */
export const landing = ({ h }: FourRowState, column: number): number =>
  h[column] < H ? above(column, h[column]) : -1;

/** The columns that aren't full; none after the game. */
export const legal = (state: FourRowState): number[] =>
  state.winner === -1 ? ORDER.filter((column) => state.h[column] < H) : [];

/**
 * The runs of four or more that a seat's disc makes at a cell, whatever is there now. Each run is
 * complete and starts at its upper or left end.
 */
export function runsThrough(board: Board, cell: number, seat: number): number[][] {
  return DIRS.map((dir) => {
    const run = [cell];
    for (let k = -1; board[along(cell, dir, k)] === seat; k--) run.unshift(along(cell, dir, k));
    for (let k = 1; board[along(cell, dir, k)] === seat; k++) run.push(along(cell, dir, k));
    return run;
  }).filter((run) => run.length >= 4);
}

export const completes = (board: Board, cell: number, seat: number): boolean =>
  runsThrough(board, cell, seat).length > 0;

/** The columns where a seat's disc would make four in a row, regardless of whose turn it is. */
export const winning = (state: FourRowState, seat: Seat): number[] =>
  ORDER.filter((column) => state.h[column] < H && completes(state.b, landing(state, column), seat));

export const clone = (state: FourRowState): FourRowState => ({
  ...state,
  b: state.b.slice(),
  h: state.h.slice(),
});
