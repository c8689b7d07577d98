/**
 * A cell or a step in axial coordinates: `r` counts rows downwards, `q` runs along a row. The
 * hexagons have a corner at the top.
 */
export type Axial = [q: number, r: number];

export const R = 4; // rings around the centre cell
export const STEPS = Array.from({ length: 2 * R + 1 }, (_, i) => i - R);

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

/** The offset of a cell's centre from that of the cell 0, 0, for hexagons of the given size. */
export const centreOf = ([q, r]: Axial, size = 1) => ({
  x: size * Math.sqrt(3) * (q + r / 2),
  y: size * 1.5 * r,
});
