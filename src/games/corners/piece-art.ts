import type { Cell, Orientation } from "./pieces";

// What a square shows, from the top left of its 10 by 10 on.
const SQUARE =
  "m2.1 .5h5.8a1.6 1.6 0 0 1 1.6 1.6v5.8a1.6 1.6 0 0 1-1.6 1.6h-5.8a1.6 1.6 0 0 1-1.6-1.6v-5.8a1.6 1.6 0 0 1 1.6-1.6z";
const DOT = "m3.3 5a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0-3.4 0z";
const STRIPES = "m1 5.5 4.5-4.5m-1 8 4.5-4.5";

/** Squares of a side, or with -1 empty ones. All of them are one path: the tray has ninety. */
export function squaresArt(side: number, cells: Cell[]): string {
  const path = (shape: string, look: string) =>
    `<path d="${cells.map(([row, column]) => `M${10 * column} ${10 * row}${shape}`).join("")}" ${look}/>`;

  const squares = path(SQUARE, `fill="var(--cn-${["a", "b"][side] ?? "cell"})"`);
  if (side === 0) return squares + path(DOT, 'fill="var(--cn-a-mark)"');
  if (side === 1) return squares + path(STRIPES, 'stroke="var(--cn-b-mark)" stroke-width="1.2"');
  return squares;
}

/** A piece in the middle of a box of `least` squares or more, so that the small ones share a scale. */
export function pieceSvg({ cells, h, w }: Orientation, side: number, least = 3): string {
  const n = Math.max(h, w, least);
  return `<svg viewBox="${5 * (w - n)} ${5 * (h - n)} ${10 * n} ${10 * n}" aria-hidden="true">${squaresArt(side, cells)}</svg>`;
}
