import { mixColors } from "../../game-kit/boards/mix";

/** The colours of a finished grid in its top left and its bottom right corner. */
export type ColorPair = readonly [string, string];

export const PALETTES: readonly ColorPair[] = [
  ["#F2994A", "#9B51E0"],
  ["#2D9CDB", "#27AE60"],
  ["#EB5757", "#F2C94C"],
  ["#56CCF2", "#6C5CE7"],
  ["#E86A92", "#F7B267"],
  ["#1ABC9C", "#2F80ED"],
];

/** Derives a grid's colours from its filled cells, so a puzzle always ends in the same colours. */
export function paletteFor(cells: readonly number[]): ColorPair {
  const hash = cells.reduce((sum, code, i) => (code === 1 ? (sum * 31 + i) % 1000003 : sum), 7);
  return PALETTES[hash % PALETTES.length];
}

/** A cell's colour in the gradient from corner to corner. */
export function cellColour(n: number, i: number, [first, last]: ColorPair): string {
  const share = n > 1 ? (Math.floor(i / n) + (i % n)) / (2 * (n - 1)) : 0;
  return mixColors(first, last, share).toUpperCase();
}
