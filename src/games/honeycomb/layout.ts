import type { Point } from "../../game-kit/boards/canvas";
import { roundHexagon } from "../../game-kit/rules/hexagons";
import { type Axial, cellAt, centreOf } from "./comb";
import type { Shape } from "./shapes";

// Board and tray are one picture, in hundredths of its width.
export const HH = 120; // its height
export const SB = 6.15; // a hexagon of the board, from its middle to a corner
const ST = 3.4; // one in the tray
export const TRAY_TOP = 91;
export const TRAY_H = 28;
const MIDDLE = { x: 50, y: 45.3 }; // of the board

/** The middle of a cell, counted from a point. */
export function cellXY(cell: Axial, from: Point = MIDDLE, size = SB): Point {
  const { x, y } = centreOf(cell, size);
  return { x: from.x + x, y: from.y + y };
}

export const slotMid = (slot: number): Point => ({
  x: (100 * (slot + 0.5)) / 3,
  y: TRAY_TOP + TRAY_H / 2,
});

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
  const [across, down] = [(x - MIDDLE.x) / SB, (y - MIDDLE.y) / SB];
  return cellAt(...roundHexagon((Math.sqrt(3) * across - down) / 3, (2 * down) / 3));
}
