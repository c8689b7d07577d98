/** Side of the square around the cross-shaped board. Cells are numbered row by row. */
export const N = 7;
export const CENTRE = 24;

/** For each cell, 1 for a peg and 0 for an empty hole or an unused corner. */
export type Board = number[];

export interface Jump {
  from: number;
  over: number;
  to: number;
}

const CELLS = Array.from({ length: N * N }, (_, cell) => cell);

export const rowOf = (cell: number): number => Math.floor(cell / N);
export const colOf = (cell: number): number => cell % N;

/** The hole in a row and column; -1 if there is none. */
export function holeAt(row: number, col: number): number {
  const isInside = row >= 0 && row < N && col >= 0 && col < N;
  return isInside && (Math.abs(row - 3) <= 1 || Math.abs(col - 3) <= 1) ? row * N + col : -1;
}

/** Whether each cell is a hole. */
export const VALID = CELLS.map((cell) => holeAt(rowOf(cell), colOf(cell)) >= 0);
export const HOLES = CELLS.filter((cell) => VALID[cell]);

/** Every jump that fits on the board: hole by hole, to the right, down, left and up. */
export const allJumps = (): Jump[] =>
  HOLES.flatMap((from) =>
    [
      [0, 2],
      [2, 0],
      [0, -2],
      [-2, 0],
    ]
      .map(([down, across]) => holeAt(rowOf(from) + down, colOf(from) + across))
      .filter((to) => to >= 0)
      .map((to) => ({ from, over: (from + to) / 2, to })),
  );

/** Where each cell moves to: for zero to three quarter turns, then for the same with a mirror. */
export const symmetries = (): number[][] =>
  Array.from({ length: 8 }, (_, t) =>
    CELLS.map((cell) => {
      let row = rowOf(cell);
      let col = colOf(cell);
      for (let turn = 0; turn < t % 4; turn++) [row, col] = [col, N - 1 - row];
      return row * N + (t < 4 ? col : N - 1 - col);
    }),
  );

export const isLegal = (board: Board, { from, over, to }: Jump): boolean =>
  board[from] === 1 && board[over] === 1 && board[to] === 0;

/** Makes a jump, or undoes it: both flip the same three holes. */
export function toggle(board: Board, { from, over, to }: Jump): void {
  board[from] ^= 1;
  board[over] ^= 1;
  board[to] ^= 1;
}

export const pegCount = (board: Board): number => HOLES.filter((hole) => board[hole] === 1).length;
