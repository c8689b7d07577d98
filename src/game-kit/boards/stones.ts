import type { Point } from "./canvas";
import { beginLine, fillOval, type Pen, through } from "./shapes";

/** A square grid of lines, with black and white stones on their crossings. */
export interface Lines {
  size: number; // lines per side
  cell: number; // distance between two lines
  pad: number; // distance from the wood's edge to the outer lines
}

/**
 * The index of the crossing nearest to a point, row by row; -1 if the point is more than half a
 * cell beyond the outer lines.
 */
export function crossingAt({ size, cell, pad }: Lines, { x, y }: Point): number {
  const [row, column] = [y, x].map((along) => Math.round((along - pad) / cell));
  return Math.min(row, column) < 0 || Math.max(row, column) >= size ? -1 : row * size + column;
}

export function paintLines(
  pen: Pen,
  { size, cell, pad }: Lines,
  color: string,
  width: number,
): void {
  const end = pad + (size - 1) * cell;
  beginLine(pen, color, width);
  for (let k = 0; k < size; k++) {
    const at = pad + k * cell;
    through(pen, pad, at, end, at);
    through(pen, at, pad, at, end);
  }
  pen.stroke();
}

/**
 * Paints a stone; side 1 is black, and `resting` is its radius at rest. While it drops, with `dropped`
 * from 0 to 1, it is larger and fainter.
 */
export function paintStone(
  pen: Pen,
  [x, y]: [number, number],
  resting: number,
  side: number,
  color: string,
  dropped: number,
): void {
  const radius = resting * (1 + 0.4 * (1 - dropped));
  const { globalAlpha } = pen;
  pen.globalAlpha *= 0.3 + 0.7 * dropped;
  fillOval(pen, "rgba(0,0,0,.22)", x + 0.08 * radius, y + 0.12 * radius, radius);
  fillOval(pen, color, x, y, radius);
  pen.strokeStyle = side === 1 ? "rgba(255,255,255,.14)" : "rgba(0,0,0,.28)";
  pen.lineWidth = Math.max(1, 0.08 * resting);
  pen.stroke();
  pen.globalAlpha = globalAlpha;
}
