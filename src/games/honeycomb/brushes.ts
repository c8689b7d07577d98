import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine, type Pen } from "../../game-kit/boards/shapes";
import { cellXY, firstAt } from "./layout";
import type { Shape } from "./shapes";

const SIXTH = Math.PI / 3;
const CORNERS = [0, 1, 2, 3, 4, 5].map((corner) => (corner - 0.5) * SIXTH);

export function palette() {
  const read = colorReader();
  return {
    cell: read("--c-surface"),
    plate: read("--c-surface-3"),
    line: read("--c-line"),
    dim: read("--c-text-dim"),
    accent: read("--hc-accent"),
    families: ["", ...[1, 2, 3, 4, 5, 6, 7, 8].map((k) => read(`--hc-${k}`))],
  };
}

export type Palette = ReturnType<typeof palette>;

/** Adds a hexagon with a corner at the top to a path. `rim` widens it and rounds its corners. */
export function hexPath(path: CanvasPath, { x, y }: Point, size: number, rim = 0): void {
  for (const angle of CORNERS) {
    const cornerX = x + size * Math.cos(angle);
    const cornerY = y + size * Math.sin(angle);
    if (angle < 0) path.moveTo(cornerX + rim / 2, cornerY - rim * Math.sin(SIXTH));
    path.arc(cornerX, cornerY, rim, angle - SIXTH / 2, angle + SIXTH / 2);
  }
  path.closePath();
}

/** Draws the outlines of hexagons. */
export function outline(pen: Pen, at: Point[], size: number, color: string, width: number): void {
  beginLine(pen, color, width);
  for (const point of at) hexPath(pen, point, size);
  pen.stroke();
}

// the parts of a block of size 1: its body, the shade at the bottom, the highlight in the middle
const BODY = new Path2D();
const SHADE = new Path2D("M-.866 .3H.866V.5L0 1L-.866 .5z");
const LIGHT = new Path2D();
hexPath(BODY, { x: 0, y: 0 }, 0.92, 0.08);
hexPath(LIGHT, { x: 0, y: -0.14 }, 0.55);

/** Draws a filled cell, rotated clockwise by `turn` radians. */
export function block(
  pen: Pen,
  { x, y }: Point,
  size: number,
  color: string,
  opacity = 1,
  turn = 0,
) {
  pen.save();
  pen.globalAlpha = opacity;
  pen.translate(x, y);
  pen.rotate(turn);
  pen.scale(size, size);
  pen.fillStyle = color;
  pen.fill(BODY);
  pen.fillStyle = "rgba(0, 0, 0, 0.17)";
  pen.fill(SHADE);
  pen.fillStyle = "rgba(255, 255, 255, 0.24)";
  pen.fill(LIGHT);
  pen.restore();
}

/** The centres of a piece's cells, given the centre of its bounding box. */
export const pieceCells = (shape: Shape, middle: Point, size: number): Point[] =>
  shape.c.map((cell) => cellXY(cell, firstAt(shape, middle, size), size));
