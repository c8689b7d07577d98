import type { Point, Size } from "../../game-kit/boards/canvas";
import type { TrayPlace } from "../../game-kit/frames/score/tray-place";
import { roundHexagon } from "../../game-kit/rules/hexagons";
import { type Axial, cellAt, centreOf } from "./comb";
import type { Shape } from "./shapes";

// Board and tray are one picture, in hundredths of the board's width.
export const HIGH = 90.6; // the board
const MIDDLE = { x: 50, y: HIGH / 2 };
export const SB = 6.15; // a hexagon of the board, from its middle to a corner
const ST = 3.4; // one in the tray

/** The picture with the tray under the board, and the one with the tray beside it. */
export const STANDING = { width: 100, height: 120 };
export const LYING = { width: 132, height: HIGH };
const UNDER: TrayPlace = { isBeside: false, band: [91, 119], length: 100 };
const BESIDE: TrayPlace = { isBeside: true, band: [100, 132], length: HIGH };

export const trayPlace = ({ width }: Size): TrayPlace => (width > 100 ? BESIDE : UNDER);

/** The middle of a cell, counted from a point. */
export function cellXY(cell: Axial, from: Point = MIDDLE, size = SB): Point {
  const { x, y } = centreOf(cell, size);
  return { x: from.x + x, y: from.y + y };
}

/** The hexagons of a piece in the tray: smaller for the longest, which would stick out of a slot. */
export const traySize = ({ bw, bh }: Shape): number => Math.min(ST, 28 / bw, 23.5 / bh);

/** Where the first cell of a piece lies whose box has this middle. */
export const firstAt = ({ bx, by }: Shape, { x, y }: Point, size = SB): Point => ({
  x: x - bx * size,
  y: y - by * size,
});

/** The middle of the box of a piece on the board. */
export function boxMid({ bx, by }: Shape, anchor: Axial): Point {
  const { x, y } = cellXY(anchor);
  return { x: x + bx * SB, y: y + by * SB };
}

/** The cell that holds a point; -1 beside the board. */
export function cellNear({ x, y }: Point): number {
  const across = (x - MIDDLE.x) / SB;
  const down = (y - MIDDLE.y) / SB;
  return cellAt(...roundHexagon((Math.sqrt(3) * across - down) / 3, (2 * down) / 3));
}
