import { Tavrin } from "../../core/tavrin";
import type { Island, IslandGraph } from "./engine";

// the board is drawn in its own units
const GAP = 60; // between the centres of neighbouring cells
const PAD = 40; // from the board's edge to the first centre
export const RADIUS = 22; // of an island
const LANE = 7; // from the centre line of a double bridge to each of its two lines

/** Returns the position of the centre of a row or column. */
export const px = (cell: number): number => PAD + GAP * cell;

/** Converts a position to a fractional row or column, in which whole numbers are centres. */
export const toCells = (place: number): number => (place - PAD) / GAP;

export const boardSide = (size: number): number => px(size - 1) + PAD;

export type Line = [x1: number, y1: number, x2: number, y2: number];

/** Returns the lines that draw the bridges on an edge, from centre to centre of its islands. */
export function bridgeSegs({ islands, edges }: IslandGraph, edge: number, count: number): Line[] {
  const { a, b, h } = edges[edge];
  const [x1, y1, x2, y2] = [islands[a].c, islands[a].r, islands[b].c, islands[b].r].map(px);
  const lanes = [[], [0], [-LANE, LANE]][count];
  return lanes.map((off) => (h ? [x1, y1 + off, x2, y2 + off] : [x1 + off, y1, x2 + off, y2]));
}

/** Returns a line as SVG. Its `pathLength` lets the style sheet animate how it is drawn. */
export const lineMarkup = ([x1, y1, x2, y2]: Line, name: string): string =>
  `<path class="${name}" pathLength="1" d="M${x1} ${y1}L${x2} ${y2}"/>`;

/** Returns a dot for every cell. */
export function dots(size: number): string {
  const middles = Array.from({ length: size }, (_, i) => px(i));
  return middles
    .flatMap((y) => middles.map((x) => `<circle cx="${x}" cy="${y}" r="2.5"/>`))
    .join("");
}

export function islandMarkup({ r, c, n }: Island): string {
  const x = px(c);
  const y = px(r);
  return `<g><circle cx="${x}" cy="${y}" r="${RADIUS}"/><text x="${x}" y="${y + 9}">${Tavrin.num(n)}</text></g>`;
}

/** Returns a ring for the island at the keyboard cursor. */
export const cursorRing = ({ r, c }: Island): string =>
  `<circle cx="${px(c)}" cy="${px(r)}" r="${RADIUS + 7}"/>`;
