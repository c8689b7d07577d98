import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";

export const GW = 10;
export const GH = 15;
const ATTEMPTS = 40;
const MAX_PASSES = 500;

export interface Cell {
  r: number;
  c: number;
}

/** A point on the board, in cells. */
export interface Spot {
  x: number;
  y: number;
}

export interface PathOptions {
  minTurns?: number; // least number of sideways runs
  minLen?: number; // least number of cells
  w?: number;
  h?: number;
  down?: [least: number, most: number]; // cells in a run downwards
  span?: [least: number, most: number]; // cells in a run sideways
}

export const centreOf = ({ r, c }: Cell): Spot => ({ x: c + 0.5, y: r + 0.5 });
export const cellKey = ({ r, c }: Cell): string => `${r},${c}`;
export const isOnBoard = ({ r, c }: Cell, w = GW, h = GH): boolean =>
  r >= 0 && r < h && c >= 0 && c < w;

/** Makes a winding way down the board. Maps are only seeds: never change the order of these draws. */
function walk(random: Random, w: number, h: number, { down, span }: PathOptions) {
  const { range } = withDraws(random);
  const at = { r: 0, c: range(1, w - 2) };
  const path = [{ ...at }];
  const isInside = (c: number) => c >= 0 && c < w;
  let turns = 0;
  let lastWay = 0;

  function go(cells: number, dr: number, dc: number): void {
    for (let i = 0; i < cells && at.r < h - 1 && isInside(at.c + dc); i++) {
      at.r += dr;
      at.c += dc;
      path.push({ ...at });
    }
  }

  for (let pass = 0; pass < MAX_PASSES; pass++) {
    go(range(...(down || [1, 2])), 1, 0);
    if (at.r === h - 1) break;
    const cells = range(...(span || [2, 5]));
    let way = -lastWay || (random() < 0.5 ? -1 : 1);
    if (!isInside(at.c + way * cells) && isInside(at.c - way * cells)) way = -way;
    const from = at.c;
    go(cells, 0, way);
    if (at.c === from) continue;
    turns++;
    lastWay = way;
  }
  go(h, 1, 0);
  return { path, turns };
}

/** Makes a path from the top row to the bottom row; a straight one if no attempt meets the options. */
export function genPath(random: Random, options: PathOptions = {}): Cell[] {
  const w = options.w || GW;
  const h = options.h || GH;
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const { path, turns } = walk(random, w, h, options);
    if (turns >= (options.minTurns || 4) && path.length >= (options.minLen || h + 6)) return path;
  }
  return Array.from({ length: h }, (_, r) => ({ r, c: Math.floor(w / 2) }));
}

/** Describes the first fault in a path, for developers; null if there is none. */
export function validatePath(path: Cell[], w = GW, h = GH): string | null {
  if (path.length === 0) return "خالی";
  if (path[0].r !== 0) return "از بالا شروع نمی‌شود";
  if (path[path.length - 1].r !== h - 1) return "به پایین نمی‌رسد";
  const met = new Set<string>();
  for (const [i, cell] of path.entries()) {
    const before = path[i - 1];
    if (!isOnBoard(cell, w, h)) return `بیرون از تخته در گام ${i}`;
    if (met.has(cellKey(cell))) return `خانه‌ی تکراری در گام ${i}`;
    if (before && Math.abs(cell.r - before.r) + Math.abs(cell.c - before.c) !== 1) {
      return `پرش در گام ${i}`;
    }
    met.add(cellKey(cell));
  }
  return null;
}

export interface Geometry {
  pts: Spot[]; // the centres of the cells
  cum: number[]; // the distance of each along the path
  len: number;
}

export function pathGeometry(path: Cell[]): Geometry {
  const pts = path.map(centreOf);
  const cum = [0];
  for (let i = 1; i < pts.length; i++) {
    cum.push(cum[i - 1] + Math.hypot(pts[i].x - pts[i - 1].x, pts[i].y - pts[i - 1].y));
  }
  return { pts, cum, len: cum[cum.length - 1] };
}

/** The point at distance `t` along the path. */
export function posAt({ pts, cum, len }: Geometry, t: number): Spot {
  if (t <= 0) return { ...pts[0] };
  if (t >= len) return { ...pts[pts.length - 1] };
  let low = 0;
  let high = cum.length - 1;
  while (high - low > 1) {
    const middle = (low + high) >> 1;
    if (cum[middle] <= t) low = middle;
    else high = middle;
  }
  const share = (t - cum[low]) / (cum[high] - cum[low]);
  return {
    x: pts[low].x + share * (pts[high].x - pts[low].x),
    y: pts[low].y + share * (pts[high].y - pts[low].y),
  };
}
