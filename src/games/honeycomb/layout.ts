import type { Point, Size } from "../../game-kit/boards/canvas";
import type { TrayPlace } from "../../game-kit/frames/score/tray-place";
import { roundHexagon } from "../../game-kit/rules/hexagons";
import { type Axial, cellAt, centreOf } from "./comb";
import type { Shape } from "./shapes";

// Board and tray are drawn as one picture. The unit is a hundredth of the board's width.
export const BOARD_HEIGHT = 90.6;
const MIDDLE = { x: 50, y: BOARD_HEIGHT / 2 };
export const SB = 6.15; // a hexagon on the board, from its centre to a corner
const ST = 3.4; // a hexagon in the tray

/** The size of the picture with the tray under the board, and with the tray beside it. */
export const PORTRAIT = { width: 100, height: 120 };
export const LANDSCAPE = { width: 132, height: BOARD_HEIGHT };
const UNDER: TrayPlace = { isBeside: false, band: [91, 119], length: 100 };
const BESIDE: TrayPlace = { isBeside: true, band: [100, 132], length: BOARD_HEIGHT };

export const trayPlace = ({ width }: Size): TrayPlace => (width > 100 ? BESIDE : UNDER);

/** The centre of a cell, with the cell 0, 0 at `from`. */
export function cellXY(cell: Axial, from: Point = MIDDLE, size = SB): Point {
  const { x, y } = centreOf(cell, size);
  return { x: from.x + x, y: from.y + y };
}

/** The size of a piece's hexagons in the tray. Long pieces are drawn smaller to fit into their slot. */
export const traySize = ({ bw, bh }: Shape): number => Math.min(ST, 28 / bw, 23.5 / bh);

/** The centre of a piece's first cell, given the centre of its bounding box. */
export const firstAt = ({ bx, by }: Shape, { x, y }: Point, size = SB): Point => ({
  x: x - bx * size,
  y: y - by * size,
});

/** The centre of the bounding box of a piece on the board. */
export function boxMid({ bx, by }: Shape, anchor: Axial): Point {
  const { x, y } = cellXY(anchor);
  return { x: x + bx * SB, y: y + by * SB };
}

/** The cell at a point; -1 outside the board. */
export function cellNear({ x, y }: Point): number {
  const across = (x - MIDDLE.x) / SB;
  const down = (y - MIDDLE.y) / SB;
  return cellAt(...roundHexagon((Math.sqrt(3) * across - down) / 3, (2 * down) / 3));
}
