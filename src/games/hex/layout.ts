import type { Point, Size } from "../../game-kit/boards/canvas";
import { roundHexagon } from "../../game-kit/rules/hexagons";
import { at, FAR, NB, rc } from "./board";

// How far outside the centres of the outer cells the outlines run, in cells.
const BAND = 0.9; // outline of the coloured edges
const BASE = 0.62; // outline of the ground under the cells

/** The board's position in its box, in pixels. */
export interface Layout {
  /** The board's rotation in radians: 0 if its long diagonal is horizontal, π / 2 if vertical. */
  angle: number;
  /** The centre of the first cell. */
  origin: Point;
  /** The steps to the next column and to the next row. */
  a: Point;
  b: Point;
  /** The length of either step. */
  d: number;
}

const SIXTH = Math.PI / 3;

/** How far to move a side along an axis to bring it `margin` cells further out. */
const outward = (margin: number) => margin / Math.sin(SIXTH);

/** Lays the board out as large as it fits: landscape in a wide box, portrait in a tall one. */
export function geo({ width, height }: Size): Layout {
  const angle = width >= height ? 0 : Math.PI / 2;
  const short = FAR + 2 * outward(BAND); // the short diagonal, which is as long as a side
  const room = 0.04 * Math.min(width, height); // both margins together
  const d = Math.min(
    (Math.max(width, height) - room) / (short * Math.sqrt(3)),
    (Math.min(width, height) - room) / short,
  );
  const step = (turn: number) => ({ x: d * Math.cos(angle + turn), y: d * Math.sin(angle + turn) });
  const a = step(-SIXTH / 2);
  const b = step(SIXTH / 2);
  const origin = { x: (width - FAR * (a.x + b.x)) / 2, y: (height - FAR * (a.y + b.y)) / 2 };
  return { angle, origin, a, b, d };
}

const pointOf = ({ origin, a, b }: Layout, row: number, column: number): Point => ({
  x: origin.x + column * a.x + row * b.x,
  y: origin.y + column * a.y + row * b.y,
});

export const middleOf = (layout: Layout, cell: number): Point => pointOf(layout, ...rc(cell));

/**
 * The corners of the board with `margin` cells added all round. They start at the first cell and go
 * along the first row.
 */
function inflate(layout: Layout, margin: number): Point[] {
  const near = -outward(margin);
  const far = FAR + outward(margin);
  const corners = [near, far, far, near];
  return [near, near, far, far].map((row, k) => pointOf(layout, row, corners[k]));
}

export const bandOf = (layout: Layout): Point[] => inflate(layout, BAND);
export const baseOf = (layout: Layout): Point[] => inflate(layout, BASE);

/** The corners of a hexagon around a cell's centre. With a `share` of 1, neighbours touch. */
export function hexagonOf(layout: Layout, cell: number, share: number): Point[] {
  const { x, y } = middleOf(layout, cell);
  const radius = (share * layout.d) / Math.sqrt(3);
  return [0, 1, 2, 3, 4, 5].map((k) => ({
    x: x + radius * Math.cos(layout.angle + k * SIXTH),
    y: y + radius * Math.sin(layout.angle + k * SIXTH),
  }));
}

/** The cell under a point; -1 outside the cells. */
export function readTap({ origin, a, b }: Layout, point: Point): number {
  const u = point.x - origin.x;
  const v = point.y - origin.y;
  const det = a.x * b.y - a.y * b.x;
  const [column, row] = roundHexagon((u * b.y - v * b.x) / det, (a.x * v - a.y * u) / det);
  return at(row, column);
}

/** The neighbour closest to a direction on the screen; the cell itself if none is near enough to it. */
export function neighbourToward(layout: Layout, cell: number, [right, down]: number[]): number {
  const from = middleOf(layout, cell);
  let best = { cell, lean: 0.3 };
  for (const next of NB[cell]) {
    const { x, y } = middleOf(layout, next);
    const lean = ((x - from.x) * right + (y - from.y) * down) / layout.d;
    if (lean > best.lean + 1e-6) best = { cell: next, lean };
  }
  return best.cell;
}
