import { colOf, N, rowOf } from "./board";

/** All sizes are in SVG units. */
export const CELL = 100;
export const SIDE = N * CELL;
export const PEG_RADIUS = 33;
export const HOLE_RADIUS = 15;

/** The outline of the cross-shaped board. */
export const PLATE =
  "M215 8H485a22 22 0 0 1 22 22V215H670a22 22 0 0 1 22 22V463a22 22 0 0 1-22 22H507V670a22 22 0 0 1-22 22H215a22 22 0 0 1-22-22V485H30a22 22 0 0 1-22-22V237a22 22 0 0 1 22-22H193V30a22 22 0 0 1 22-22Z";

export const centreOf = (cell: number): [x: number, y: number] => [
  (colOf(cell) + 0.5) * CELL,
  (rowOf(cell) + 0.5) * CELL,
];
