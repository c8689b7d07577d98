import type { Cell, Orientation } from "./pieces";

const SQUARE = (color: string) =>
  `<rect x=".5" y=".5" width="9" height="9" rx="1.6" fill="var(--cn-${color})"/>`;

/** A square of 10 by 10 for each side. */
const COVERED = [
  `${SQUARE("a")}<circle cx="5" cy="5" r="1.7" fill="var(--cn-a-mark)"/>`,
  `${SQUARE("b")}<path d="M1 5.5 5.5 1M4.5 9 9 4.5" stroke="var(--cn-b-mark)" stroke-width="1.2"/>`,
];

/** Squares of a side, or with -1 empty ones. */
export const squaresArt = (side: number, cells: Cell[]): string =>
  cells
    .map(
      ([row, column]) =>
        `<g transform="translate(${10 * column} ${10 * row})">${COVERED[side] ?? SQUARE("cell")}</g>`,
    )
    .join("");

/** A piece in the middle of a box of `least` squares or more, so that the small ones share a scale. */
export function pieceSvg({ cells, h, w }: Orientation, side: number, least = 3): string {
  const n = Math.max(h, w, least);
  return `<svg viewBox="${5 * (w - n)} ${5 * (h - n)} ${10 * n} ${10 * n}" aria-hidden="true">${squaresArt(side, cells)}</svg>`;
}
