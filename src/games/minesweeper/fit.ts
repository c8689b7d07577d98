import { clamp } from "../../core/random";

// In pixels.
const CELL_MIN = 26;
const CELL_MAX = 64;
const ZOOM_CELL = 160; // the largest cell of a zoomed board
const GAP = 2; // added to each cell

const ZOOM_STEPS = [1, 1.5, 2, 2.5, 3];
export const ZOOM_MAX = 3;

/** The size of the cells, and the height limit of their frame; 0 for no limit. */
export interface Fit {
  cs: number;
  maxH: number;
}

/** Fits a board into its room. If it can't be made small enough, or is zoomed, its frame scrolls. */
export function fit(roomW: number, roomH: number, rows: number, cols: number, zoom: number): Fit {
  const byWidth = Math.floor((roomW - cols * GAP) / cols);
  const byHeight = Math.floor((roomH - rows * GAP) / rows);
  const fitted = Math.max(
    CELL_MIN,
    Math.min(CELL_MAX, byWidth, byHeight > 0 ? byHeight : CELL_MAX),
  );
  const zoomed = Math.min(ZOOM_CELL, Math.round(fitted * clampZoom(zoom)));
  const cs = Math.max(fitted, zoomed);
  const isCut = roomH > 0 && rows * (cs + GAP) > roomH;
  return { cs, maxH: isCut ? Math.max(roomH, 4 * (CELL_MIN + GAP)) : 0 };
}

export const clampZoom = (zoom: number): number => (zoom > 1 ? Math.min(zoom, ZOOM_MAX) : 1);

/** The next zoom step in (1) or out (-1). After a pinch, the zoom may be between two steps. */
export function zoomStep(zoom: number, direction: number): number {
  return direction > 0
    ? (ZOOM_STEPS.find((step) => step > zoom + 0.01) ?? ZOOM_MAX)
    : (ZOOM_STEPS.filter((step) => step < zoom - 0.01).pop() ?? 1);
}

/** Whether columns are hidden beyond the left and the right edge of the frame. */
export function scrollEdges(
  offset: number,
  contentWidth: number,
  visibleWidth: number,
  isRtl: boolean,
): { left: boolean; right: boolean } {
  const range = contentWidth - visibleWidth;
  const position = Math.min(Math.abs(offset), range); // the offset is negative in right-to-left pages
  const before = range > 1 && position > 1;
  const after = range > 1 && position < range - 1;
  return isRtl ? { left: after, right: before } : { left: before, right: after };
}

/** The cell that an arrow key leads to, as seen on the screen; -1 for any other key. */
export function step(
  cursor: number,
  key: string,
  rows: number,
  cols: number,
  isRtl: boolean,
): number {
  const row = Math.floor(cursor / cols);
  const col = cursor % cols;
  const to = (toRow: number, toCol: number) =>
    clamp(toRow, 0, rows - 1) * cols + clamp(toCol, 0, cols - 1);
  const ahead = isRtl ? -1 : 1;
  if (key === "ArrowUp") return to(row - 1, col);
  if (key === "ArrowDown") return to(row + 1, col);
  if (key === "ArrowLeft") return to(row, col - ahead);
  if (key === "ArrowRight") return to(row, col + ahead);
  return -1;
}
