import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine, fillOval, type Pen } from "../../game-kit/boards/shapes";
import type { Cells, Side } from "./board";
import { bandOf, baseOf, hexagonOf, type Layout, middleOf } from "./layout";

/** What a picture of the board shows. */
export interface Picture {
  cells: Cells;
  /** The winning stones. */
  chain: number[];
  last?: number; // cell of the last stone; -1 for none
  /** The cursor's cell, and the side whose stone it previews there. */
  cursor?: { cell: number; side: Side } | null;
}

const CELL_SHARE = 0.93; // share of a full hexagon, so that the ground shows between the cells

function readColors() {
  const read = colorReader();
  return {
    cell: read("--hx-cell"),
    ground: read("--hx-line"),
    sides: [read("--hx-r"), read("--hx-b")],
    shines: [read("--hx-r-lt"), read("--hx-b-lt")],
    ink: read("--hx-ink"),
  };
}

function trace(pen: Pen, corners: Point[]): void {
  pen.beginPath();
  for (const { x, y } of corners) pen.lineTo(x, y);
  pen.closePath();
}

function fill(pen: Pen, color: string, corners: Point[]): void {
  trace(pen, corners);
  pen.fillStyle = color;
  pen.fill();
}

function outline(pen: Pen, color: string, width: number, corners: Point[]): void {
  beginLine(pen, color, width);
  trace(pen, corners);
  pen.stroke();
}

export function paintBoard(pen: Pen, layout: Layout, picture: Picture): void {
  const { cells, chain, last = -1, cursor } = picture;
  const { d } = layout;
  const dot = (0.2 * d) / Math.sqrt(3); // radius of the shine on stones, and of the mark on the last one
  const colors = readColors();

  // four coloured triangles fill the band; the ground leaves only a strip of each, along its edge
  const band = bandOf(layout);
  const centre = { x: (band[0].x + band[2].x) / 2, y: (band[0].y + band[2].y) / 2 };
  band.forEach((corner, k) => {
    fill(pen, colors.sides[k % 2], [centre, corner, band[(k + 1) % 4]]);
  });
  fill(pen, colors.ground, baseOf(layout));

  cells.forEach((side, cell) => {
    fill(pen, side < 0 ? colors.cell : colors.sides[side], hexagonOf(layout, cell, CELL_SHARE));
    if (side < 0) return;
    const { x, y } = middleOf(layout, cell);
    pen.globalAlpha = 0.55;
    fillOval(pen, colors.shines[side], x - 1.1 * dot, y - 1.1 * dot, dot);
    pen.globalAlpha = 1;
  });
  for (const cell of chain) {
    outline(pen, "#fff", Math.max(1.5, 0.08 * d), hexagonOf(layout, cell, 0.62));
  }

  if (cursor && cells[cursor.cell] < 0) {
    pen.globalAlpha = 0.4;
    fill(pen, colors.sides[cursor.side], hexagonOf(layout, cursor.cell, CELL_SHARE));
    pen.globalAlpha = 1;
  }
  if (cells[last] >= 0 && !chain.includes(last)) {
    const { x, y } = middleOf(layout, last);
    fillOval(pen, "#fff", x, y, Math.max(2, dot));
  }
  if (cursor) outline(pen, colors.ink, Math.max(2, 0.09 * d), hexagonOf(layout, cursor.cell, 0.86));
}
