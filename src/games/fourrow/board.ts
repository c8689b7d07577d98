export type Seat = 0 | 1;

/** The cells row by row from the top left: -1 when empty, else the seat whose disc is there. */
export type Board = number[];

export const W = 7; // columns
export const H = 6; // rows
export const N = W * H;
export const CENTRE = 3; // column

/** The columns from the centre outwards. Every list of columns and every search runs this way. */
export const ORDER = [3, 2, 4, 1, 5, 0, 6];

/** Across, down, and the two diagonals from their upper ends, as steps of row and column. */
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
  turn: Seat; // stays on the seat that ended the game
  winner: -1 | Seat | 2; // -1 while the game runs, 2 for a draw
  plies: number; // discs on the board
  last: number; // cell of the last disc, -1 before the first
}

export const other = (seat: Seat): Seat => (seat === 0 ? 1 : 0);

/** The cell at a row and column; -1 beside the board. */
const cellAt = (row: number, column: number): number =>
  row < 0 || row >= H || column < 0 || column >= W ? -1 : row * W + column;

/** The cell some steps from another one; -1 beside the board. */
const along = (cell: number, [rows, columns]: number[], steps: number): number =>
  cellAt(Math.floor(cell / W) + rows * steps, (cell % W) + columns * steps);

/** Every four cells in a row, 69 in all. */
export const LINES: number[][] = Array.from({ length: N }, (_, cell) => cell)
  .flatMap((cell) => DIRS.map((dir) => [0, 1, 2, 3].map((steps) => along(cell, dir, steps))))
  .filter((line) => !line.includes(-1));

/** The cell that the next disc of a column takes, given the discs in it. */
export const above = (column: number, discs: number): number => (H - 1 - discs) * W + column;

/** Where a disc dropped into a column lands; -1 when it is full or no column. */
export const landing = ({ h }: FourRowState, column: number): number =>
  h[column] < H ? above(column, h[column]) : -1;

/** The columns with room; none once the game has ended. */
export const legal = (state: FourRowState): number[] =>
  state.winner === -1 ? ORDER.filter((column) => state.h[column] < H) : [];

/**
 * The whole runs of four or more that a disc of a seat makes at a cell, whatever lies there now.
 * Each begins at its upper or left end.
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

/** The columns in which a disc of a seat would make four in a row, whoever is to move. */
export const winning = (state: FourRowState, seat: Seat): number[] =>
  ORDER.filter((column) => state.h[column] < H && completes(state.b, landing(state, column), seat));

export const clone = (state: FourRowState): FourRowState => ({
  ...state,
  b: state.b.slice(),
  h: state.h.slice(),
});
