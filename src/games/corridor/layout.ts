import { clamp } from "../../core/random";
import type { Point } from "../../game-kit/boards/canvas";
import { at, N, rc, type Wall } from "./board";

// Sizes and positions on the board, in drawing units.

export const SIDE = 360;
export const PAD = 0.035 * SIDE;
export const CELL = (SIDE - 2 * PAD) / (N + (N - 1) * 0.26);
export const GROOVE = 0.26 * CELL;
const STEP = CELL + GROOVE;

/** The top left corner of a cell. */
export function cellXY(cell: number): Point {
  const [r, c] = rc(cell);
  return { x: PAD + c * STEP, y: PAD + r * STEP };
}

export function wallRect({ o, r, c }: Wall) {
  const { x, y } = cellXY(at(r, c));
  const length = CELL + STEP;
  return o === "h"
    ? { x, y: y + CELL, width: length, height: GROOVE }
    : { x: x + CELL, y, width: GROOVE, height: length };
}

/** The wall at a row and column, moved onto the board if it would be off it. */
export const wallAt = (o: Wall["o"], r: number, c: number): Wall => ({
  o,
  r: clamp(r, 0, N - 2),
  c: clamp(c, 0, N - 2),
});

/** The cell under a point (-1 for none), and the wall in the nearest groove. */
export function readTap(point: Point): { cell: number; wall: Wall } {
  const x = point.x - PAD;
  const y = point.y - PAD;
  const isInCell = x % STEP <= CELL && y % STEP <= CELL;
  // distance from the first crossing of two grooves, in steps
  const [column, row] = [x, y].map((along) => (along - CELL - GROOVE / 2) / STEP);
  const { r, c } = wallAt("h", Math.round(row), Math.round(column));
  return {
    cell: isInCell ? at(Math.floor(y / STEP), Math.floor(x / STEP)) : -1,
    wall: { o: Math.abs(column - c) >= Math.abs(row - r) ? "h" : "v", r, c },
  };
}
