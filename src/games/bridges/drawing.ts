import { Tavrin } from "../../core/tavrin";
import type { Island, IslandGraph } from "./engine";

// the board is drawn in units of its own
const GAP = 60; // from the middle of a cell to the next one's
const PAD = 40; // from the edge to the first middle
export const RADIUS = 22; // of an island
const LANE = 7; // from the middle to each line of a double bridge

/** Where the middle of a row or column lies. */
export const px = (cell: number): number => PAD + GAP * cell;

/** The row or column at a place, with its fraction: whole numbers are middles. */
export const toCells = (place: number): number => (place - PAD) / GAP;

export const boardSide = (size: number): number => px(size - 1) + PAD;

export type Line = [x1: number, y1: number, x2: number, y2: number];

/** The lines of the bridges on an edge, from the middle of its first island to the other's. */
export function bridgeSegs({ islands, edges }: IslandGraph, edge: number, count: number): Line[] {
  const { a, b, h } = edges[edge];
  const [x1, y1, x2, y2] = [islands[a].c, islands[a].r, islands[b].c, islands[b].r].map(px);
  const lanes = [[], [0], [-LANE, LANE]][count];
  return lanes.map((off) => (h ? [x1, y1 + off, x2, y2 + off] : [x1 + off, y1, x2 + off, y2]));
}

/** A line as markup; `part` of it is there, from its first end on. */
export const lineMarkup = ([x1, y1, x2, y2]: Line, name: string): string =>
  `<path class="${name}" pathLength="1" d="M${x1} ${y1}L${x2} ${y2}"/>`;

/** A dot on every cell. */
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

/** A ring around the island that the keys have reached. */
export const cursorRing = ({ r, c }: Island): string =>
  `<circle cx="${px(c)}" cy="${px(r)}" r="${RADIUS + 7}"/>`;
