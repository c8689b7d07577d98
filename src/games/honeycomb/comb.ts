/**
 * A cell or a step in axial coordinates: `r` counts rows downwards, `q` runs along a row. The
 * hexagons stand on a point.
 */
export type Axial = [q: number, r: number];

export const R = 4; // rings around the middle cell
const STEPS = Array.from({ length: 2 * R + 1 }, (_, i) => i - R);

/** Row by row, from the left. */
export const CELLS: Axial[] = STEPS.flatMap((r) =>
  STEPS.filter((q) => Math.abs(q + r) <= R).map((q): Axial => [q, r]),
);

const ROW_STARTS = STEPS.map((row) => CELLS.findIndex(([, r]) => r === row));

/** The index of a cell; -1 off the board. */
export function cellAt(q: number, r: number): number {
  if (Math.max(Math.abs(q), Math.abs(r), Math.abs(q + r)) > R) return -1;
  return ROW_STARTS[r + R] + q - Math.max(-R, -R - r);
}

/** What stays the same along a line, for each of the three directions. */
const directions = ([q, r]: Axial) => [r, q, q + r];

/** The three lines through each cell. */
export const LINES_OF: number[][] = CELLS.map((cell) =>
  directions(cell).map((fixed, direction) => direction * STEPS.length + fixed + R),
);

/** The cells of each line: the rows, the runs down to the right, the runs down to the left. */
export const LINES: number[][] = Array.from({ length: 3 * STEPS.length }, (_, id) =>
  LINES_OF.flatMap((ids, cell) => (ids.includes(id) ? cell : [])),
);

/** How far the middle of a cell lies from that of the cell 0, 0, for hexagons of a size. */
export const centreOf = ([q, r]: Axial, size = 1) => ({
  x: size * Math.sqrt(3) * (q + r / 2),
  y: size * 1.5 * r,
});
