/*
 * Builds the three tutorial pictures as SVG strings, in the order of the tutorial's pages. Each
 * shows a 3 by 3 corner of a board, described by short cell codes and arrow paths, and places the
 * orbs with the same offsets as the real board.
 */
import { ORB_SPOTS } from "./picture";

const RED = "var(--cr-p1)";
/**
 * An arrowhead drawn relative to its tip. The `m0 0` before it starts a new subpath there, so that
 * `z` closes to the tip and not to the start of the shaft.
 */
const RIGHT = "l-5-4v8z";
const LEFT = "l5-4v8z";
const DOWN = "l-4-5h8z";
const UP = "l-4 5h8z";

/** Draws the orbs of a cell, which is given as four digits: column, row, orbs, colour. */
function orbs(cell: string): string[] {
  // `1121` is column 1, row 1, two orbs of colour 1: the middle is at 110, 60 and the orbs lie
  // about 7 units left and right of it.
  const [column, row, count, color] = Array.from(cell, Number);
  return ORB_SPOTS[count].map(
    ([x, y]) =>
      `<circle cx="${70 + 40 * column + 44 * x}" cy="${22 + 38 * row + 42 * y}" r="6.5" fill="var(--cr-p${color})"/>`,
  );
}

/** Draws the top left corner of a board. */
const drawing = (cells: string, ...arrows: string[]): string =>
  `<svg viewBox="0 0 220 120"><rect x="50" y="4" width="120" height="112" rx="10" fill="var(--c-surface-2)"/><path d="M90 4v112M130 4v112M50 41h120M50 79h120" stroke="${RED}" opacity=".5"/>${cells.split(" ").flatMap(orbs).join("")}<path d="${arrows.join("")}" fill="${RED}" stroke="${RED}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

export const drawings = (): string[] => [
  drawing("0011 1121 2212 2012"),
  drawing("0021 1022 0111 1131", `M80 22h14m0 0${RIGHT}`, `M70 32v18m0 0${DOWN}`),
  drawing(
    "0011 1011 0111 1141 2121 1211",
    `M126 60h9m0 0${RIGHT}`,
    `M94 60h-9m0 0${LEFT}`,
    `M110 76v11m0 0${DOWN}`,
    `M110 44v-11m0 0${UP}`,
  ),
];
