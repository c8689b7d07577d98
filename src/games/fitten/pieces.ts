import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { standAt } from "../../game-kit/frames/score/unit-board";
import type { Shape } from "./shapes";

// In the board's units. The style sheet lays out cells and slots by the same figures.
export const PITCH = 9.8;
export const CELL = 9;
export const OFF = 1.4; // around the cells
export const TRAY_TOP = 103;
export const TRAY_H = 34;

/** The sizes in which a piece is drawn: from block to block, and of a block. */
export const ON_BOARD = { pitch: PITCH, size: CELL };
export const IN_TRAY = { pitch: 5.6, size: 5.1 };

const inUnits = (length: number) => `calc(var(--u) * ${length})`;

/** The top left corner of a cell. */
export const cellCorner = (row: number, column: number): Point => ({
  x: OFF + PITCH * column,
  y: OFF + PITCH * row,
});

/** The top left corner of a piece that lies in the middle of a slot. */
export function trayPos({ h, wd }: Shape, slot: number): Point {
  const span = (blocks: number) => (blocks - 1) * IN_TRAY.pitch + IN_TRAY.size;
  return { x: (100 * (slot + 0.5)) / 3 - span(wd) / 2, y: TRAY_TOP + (TRAY_H - span(h)) / 2 };
}

/** A piece with its top left corner at a point. */
export function pieceNode({ c, k, h, wd }: Shape, { pitch, size }: typeof ON_BOARD, at: Point) {
  const { el } = Tavrin;
  const style = {
    "--pitch": inUnits(pitch),
    "--size": inUnits(size),
    left: inUnits(at.x),
    top: inUnits(at.y),
    width: inUnits(wd * pitch),
    height: inUnits(h * pitch),
  };
  const blocks = c.map(([row, column]) => standAt(el("i", { class: "ft-block" }), row, column));
  return el("div", { class: `ft-piece ft-k${k}`, style }, blocks);
}
