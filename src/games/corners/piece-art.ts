import type { Cell, Orientation } from "./pieces";

// Shapes on a square of 10 by 10, as path commands relative to its top left corner.
const SQUARE =
  "m2.1 .5h5.8a1.6 1.6 0 0 1 1.6 1.6v5.8a1.6 1.6 0 0 1-1.6 1.6h-5.8a1.6 1.6 0 0 1-1.6-1.6v-5.8a1.6 1.6 0 0 1 1.6-1.6z";
const DOT = "m3.3 5a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0-3.4 0z";
const STRIPES = "m1 5.5 4.5-4.5m-1 8 4.5-4.5";

/** Squares of a side, or empty ones for -1. They share one path, since the tray shows about ninety. */
export function squaresArt(side: number, cells: Cell[]): string {
  const path = (shape: string, look: string) =>
    `<path d="${cells.map(([row, column]) => `M${10 * column} ${10 * row}${shape}`).join("")}" ${look}/>`;

  const squares = path(SQUARE, `fill="var(--cn-${["a", "b"][side] ?? "cell"})"`);
  if (side === 0) return squares + path(DOT, 'fill="var(--cn-a-mark)"');
  if (side === 1) return squares + path(STRIPES, 'stroke="var(--cn-b-mark)" stroke-width="1.2"');
  return squares;
}

/** A piece centred in a box of at least `minSize` squares, so that small pieces have the same scale. */
export function pieceSvg({ cells, h, w }: Orientation, side: number, minSize = 3): string {
  const n = Math.max(h, w, minSize);
  return `<svg viewBox="${5 * (w - n)} ${5 * (h - n)} ${10 * n} ${10 * n}" aria-hidden="true">${squaresArt(side, cells)}</svg>`;
}
