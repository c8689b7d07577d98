import type { Point, Shape, Size } from "../../game-kit/boards/canvas";
import type { Player } from "./position";
import type { Target } from "./targets";

// The board is drawn upright with two points to a row, which keeps them large on a phone. Points 12
// to 1 run down the right column, 13 to 24 down the left. The bar runs across the middle; the trays
// are below.

// in row heights
const BAR_K = 1.15;
const GAP_K = 0.2;
const TRAY_K = 1;
const ROWS = 12 + BAR_K + GAP_K + TRAY_K;
const MARGINS = 8;

/** The most checkers drawn on a target. If there are more, the last one shows the count. */
export const maxDrawn = (key: Target): number => (key === "off" ? 1 : key === "bar" ? 2 : 5);

/** Where a drawn checker is. */
export interface Spot {
  key: Target;
  k: number; // index in its stack, from 0
}

/** Returns the spot of the top checker in a stack of the given size. */
export const topSpot = (key: Target, checkers: number): Spot => ({
  key,
  k: Math.min(checkers, maxDrawn(key)) - 1,
});

/** Returns the size of the upright board that fits a box after being rotated by quarter turns. */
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

/** Returns the x at a distance inwards from the board's right or left edge. */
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

/** Returns what is at a position on the canvas. A point's target is its whole half of the row. */
export function targetAt(g: Geometry, { x, y }: Point, turn: Player): Target | null {
  if (x < g.x0 || x > g.x0 + g.bw) return null;
  const isRight = x >= g.x0 + g.bw / 2;
  if (y >= g.trayY && y <= g.trayY + g.trayH) return isRight === (turn === 1) ? "off" : null;
  if (y < g.y0 || y > g.y0 + g.boardH) return null;
  if (y >= g.barY && y < g.barY + g.barH) return "bar";
  const row = Math.min(11, Math.floor((y - g.y0 - (y >= g.barY ? g.barH : 0)) / g.rh));
  return isRight ? 12 - row : 13 + row;
}
