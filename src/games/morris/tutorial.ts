/*
 * Builds the tutorial's pictures as strings of SVG. Small helpers turn board points into circles
 * and lines, and board lays these over a grid drawn from MILLS. Things passed later are painted on
 * top, so lines go before pieces.
 */
import { MILLS, XY } from "./board";

/**
 * Sides are numbered 1 and 2 and index this directly; index 0 is a filler.
 */
const COLORS = ["", "var(--game)", "var(--c-accent)"];

const at = (point: number) => `${55 + 15 * XY[point][0]} ${10 + 15 * XY[point][1]}`;

const disc = (point: number, radius: number, look: string) =>
  `<circle transform="translate(${at(point)})" r="${radius}" ${look}/>`;

const pieces = (side: number, ...points: number[]) =>
  points.map((point) => disc(point, 6.5, `fill="${COLORS[side]}"`)).join("");

const line = (from: number, to: number, look: string) =>
  `<path d="M${at(from)} ${at(to)}" stroke="${COLORS[1]}" ${look}/>`;

function board(...things: string[]): string {
  // One stroke from the first to the last point of a mill also runs through its middle point.
  const lines = MILLS.map(([first, , last]) => `M${at(first)} ${at(last)}`).join("");
  return `<svg viewBox="0 0 200 110"><path d="${lines}" stroke="var(--c-text-faint)" stroke-width="1.6" stroke-linecap="round"/>${things.join("")}</svg>`;
}

export const drawings = (): string[] => [
  board(pieces(1, 0, 4), pieces(2, 20)),
  board(
    line(0, 2, 'stroke-width="7" opacity=".5"'),
    pieces(1, 0, 1, 2),
    pieces(2, 18),
    disc(18, 9.5, 'fill="none" stroke="var(--c-bad)" stroke-width="2"'),
  ),
  board(
    line(9, 21, 'stroke-width="3" stroke-dasharray="4 3"'),
    pieces(1, 9),
    `<g opacity=".4">${pieces(1, 21)}</g>`,
    pieces(2, 23),
  ),
  board(pieces(1, 0, 14, 15), pieces(2, 8, 18)),
];
