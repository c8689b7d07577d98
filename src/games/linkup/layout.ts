import type { Point } from "../../game-kit/boards/canvas";
import type { Geometry } from "./board";

// Where things are on the board, in the units of its drawing.

export const SIDE = 360;
export const PAD = 0.07 * SIDE;
const REACH = 0.75; // how far a tap may be from a crossing, in steps between points

/** The distance between neighbouring points. */
export const stepOf = ({ M }: Geometry): number => (SIDE - 2 * PAD) / (M - 1);

export const pointAt = (board: Geometry, point: number): Point => ({
  x: PAD + (point % board.M) * stepOf(board),
  y: PAD + Math.floor(point / board.M) * stepOf(board),
});

export function crossingAt(board: Geometry, cell: number): Point {
  const [row, column] = board.cells[cell];
  return pointAt(board, row * board.M + column);
}

/** The crossing that a tap is meant for; -1 for none. */
export function readTap(board: Geometry, tap: Point): number {
  const distances = board.cells.map((_, cell) => {
    const { x, y } = crossingAt(board, cell);
    return Math.hypot(x - tap.x, y - tap.y);
  });
  const least = Math.min(...distances);
  return least <= REACH * stepOf(board) ? distances.indexOf(least) : -1;
}

/** The crossing that an arrow key leads to. Rows are offset, so up and down also move sideways. */
export function stepCursor(
  { M, cells, at }: Geometry,
  cell: number,
  [columns, rows]: number[],
): number {
  const [row, column] = cells[cell];
  const ahead = (row + rows) * M + column;
  if (rows !== 0) return at[ahead - 1] ?? at[ahead + 1] ?? cell;
  return at[ahead + 2 * columns] ?? cell;
}
