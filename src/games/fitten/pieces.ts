import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { setCell } from "../../game-kit/frames/score/unit-board";
import type { Shape } from "./shapes";

// In board units. Must match the layout of cells and slots in the style sheet.
export const PITCH = 9.8;
export const CELL = 9;
export const MARGIN = 1.4; // around the cells

/** Sizes of a piece's drawing: the distance between blocks, and the size of a block. */
export const ON_BOARD = { pitch: PITCH, size: CELL };
export const IN_TRAY = { pitch: 5.6, size: 5.1 };

const inUnits = (length: number) => `calc(var(--u) * ${length})`;

/** The top left corner of a cell. */
export const cellCorner = (row: number, column: number): Point => ({
  x: MARGIN + PITCH * column,
  y: MARGIN + PITCH * row,
});

/** The drawing of a piece, with its top left corner at a point. */
export function pieceNode(
  { c, k, h, wd }: Shape,
  { pitch, size }: typeof ON_BOARD,
  at: Point = { x: 0, y: 0 },
): HTMLElement {
  const { el } = Tavrin;
  const span = (count: number) => inUnits((count - 1) * pitch + size);
  const style = {
    "--pitch": inUnits(pitch),
    "--size": inUnits(size),
    left: inUnits(at.x),
    top: inUnits(at.y),
    width: span(wd),
    height: span(h),
  };
  const blocks = c.map(([row, column]) => setCell(el("i", { class: "ft-block" }), row, column));
  return el("div", { class: `ft-piece ft-k${k}`, style }, blocks);
}
