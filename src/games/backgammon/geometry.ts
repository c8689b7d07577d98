import type { Point, Shape, Size } from "../../game-kit/boards/canvas";
import type { Player } from "./position";
import type { Target } from "./targets";

// The board stands upright, so that on a phone every point is a whole row: 12 to 1 down the right
// column, 13 to 24 down the left, the bar across the middle and the trays below.

// in row heights
const BAR_K = 1.15;
const GAP_K = 0.2;
const TRAY_K = 1;
const ROWS = 12 + BAR_K + GAP_K + TRAY_K;
const MARGINS = 8;

/** The most checkers that are drawn on a point or on the bar; the last one tells of more. */
export const drawnOn = (key: Target): number => (key === "off" ? 1 : key === "bar" ? 2 : 5);

/** The place of one drawn checker. */
export interface Spot {
  key: Target;
  k: number; // in its stack, from 0
}

/** The spot of the top one of so many checkers. */
export const topSpot = (key: Target, checkers: number): Spot => ({
  key,
  k: Math.min(checkers, drawnOn(key)) - 1,
});

/** The upright board's size in a box, in which it lies with some quarter turns. */
export function shapeIn(room: Size, turns: number): Shape {
  const [across, down] = turns % 2 ? [room.height, room.width] : [room.width, room.height];
  const width = Math.max(80, Math.floor(Math.min(across, 0.66 * down)));
  return { width, height: Math.max(120, Math.floor(Math.min(down, width / 0.62))), turns };
}

export function geo(w: number, h: number) {
  const rh = Math.min((h - MARGINS) / ROWS, (w - MARGINS) / 8.6); // a row's height
  const bw = Math.min(w - MARGINS, 9.2 * rh);
  const y0 = (h - ROWS * rh) / 2;
  const mid = 0.22 * rh; // the strip between the columns
  return {
    rh,
    bw,
    x0: (w - bw) / 2,
    y0,
    mid,
    colW: (bw - mid) / 2,
    barY: y0 + 6 * rh,
    barH: BAR_K * rh,
    boardH: (12 + BAR_K) * rh,
    trayY: y0 + (12 + BAR_K + GAP_K) * rh,
    trayH: TRAY_K * rh,
    cr: 0.44 * rh, // a checker's radius
  };
}

export type Geometry = ReturnType<typeof geo>;

/** The x that lies so far inside the board's right or left edge. */
export const inFrom = ({ x0, bw }: Geometry, isRight: boolean, distance: number): number =>
  isRight ? x0 + bw - distance : x0 + distance;

export function rowTop({ y0, rh, barH }: Geometry, point: number): number {
  const row = point <= 12 ? 12 - point : point - 13;
  return y0 + row * rh + (row >= 6 ? barH : 0);
}

export function centerOf(g: Geometry, player: Player, { key, k }: Spot): Point {
  const { cr, colW } = g;
  if (key === "off") return { x: inFrom(g, player === 1, colW / 2), y: g.trayY + g.trayH / 2 };
  if (key === "bar") {
    return { x: inFrom(g, player === 2, 1.4 * cr * (k + 1)), y: g.barY + g.barH / 2 };
  }
  const step = Math.min(2 * cr, (0.98 * colW - 2 * cr) / 4);
  return { x: inFrom(g, key <= 12, cr + 1 + k * step), y: rowTop(g, key) + g.rh / 2 };
}

/** What lies at a place of the board. A whole half-row belongs to its point. */
export function targetAt(g: Geometry, { x, y }: Point, turn: Player): Target | null {
  if (x < g.x0 || x > g.x0 + g.bw) return null;
  const isRight = x >= g.x0 + g.bw / 2;
  if (y >= g.trayY && y <= g.trayY + g.trayH) return isRight === (turn === 1) ? "off" : null;
  if (y < g.y0 || y > g.y0 + g.boardH) return null;
  if (y >= g.barY && y < g.barY + g.barH) return "bar";
  const row = Math.min(11, Math.floor((y - g.y0 - (y >= g.barY ? g.barH : 0)) / g.rh));
  return isRight ? 12 - row : 13 + row;
}
