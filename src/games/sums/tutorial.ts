/*
 * Draws the tutorial's three pictures as SVG text, all of the same 3 x 3 puzzle: untouched, with
 * four cells decided, and finished. The targets come from the function that real puzzles use, so
 * they follow from the digits and can't disagree with them.
 */
import { Tavrin } from "../../core/tavrin";
import { ERASED, KEPT, targets } from "./lines";

/**
 * With the digits that KEEP marks with 1, the rows add up to 5, 7 and 9 and the columns to 10, 3
 * and 8.
 */
const DIGITS = [3, 5, 2, 4, 1, 6, 7, 2, 8];
const KEEP = [1, 0, 1, 0, 1, 1, 1, 1, 0];

function tile(column: number, row: number, look: string, ink: string, value?: number): string {
  const x = 46 + 28 * column;
  const y = 6 + 28 * row;
  const figure = `<text x="${x + 12}" y="${y + 16.5}" fill="${ink}">${Tavrin.num(value)}</text>`;
  return `<rect x="${x}" y="${y}" width="24" height="24" rx="5" ${look}/>${value ? figure : ""}`;
}

const target = (column: number, row: number, sum: number): string =>
  tile(column, row, 'fill="#D5EFEC"', "#0B4F4A", sum);

function cell(i: number, mark: number): string {
  // Column 0 and row 0 hold the targets, so the digits start at 1.
  const column = 1 + (i % 3);
  const row = 1 + Math.floor(i / 3);
  if (mark === ERASED) return tile(column, row, 'fill="#EDE6DC"', "");
  // The centre is the tile's corner, 46 and 6, plus half its side of 24; both places must change
  // together.
  const ring = `<circle cx="${58 + 28 * column}" cy="${18 + 28 * row}" r="9.5" fill="none" stroke="#0F766E" stroke-width="2"/>`;
  return (
    tile(column, row, 'fill="#FFF" stroke="#E7DACA"', "#2C2620", DIGITS[i]) +
    (mark === KEPT ? ring : "")
  );
}

/** Draws the example with its first `decided` cells marked. */
function drawing(decided: number): string {
  const { rows, cols } = targets(3, DIGITS, KEEP);
  const tiles = [
    ...cols.map((sum, i) => target(i + 1, 0, sum)),
    ...rows.map((sum, i) => target(0, i + 1, sum)),
    ...KEEP.map((stays, i) => cell(i, i >= decided ? 0 : stays ? KEPT : ERASED)),
  ];
  return `<svg viewBox="0 0 200 120" direction="ltr" text-anchor="middle" font-size="13" font-weight="800">${tiles.join("")}</svg>`;
}

export const tutorial = () => [0, 4, 9].map(drawing);
