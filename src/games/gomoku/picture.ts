import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  through,
} from "../../game-kit/boards/shapes";
import { crossingAt, paintLines, paintStone } from "../../game-kit/boards/stones";
import { type Board, idx, midOf } from "./board";

/** What a picture of the board shows. */
export interface Picture {
  board: Board;
  size: number; // lines per side
  last: number; // crossing of the latest stone, or -1
  line: number[] | null; // the winning line
  cursor?: number | null; // its crossing
  /** Progress of the latest stone's drop, from 0 to 1. */
  dropped?: number;
  /** How much of the winning line is drawn, from 0 to 1. */
  grown?: number;
}

function readColors() {
  const read = colorReader();
  return {
    wood: read("--gk-wood"),
    line: read("--gk-line"),
    stones: { 1: read("--gk-black"), 2: read("--gk-white") },
    mark: read("--c-gold"),
    accent: read("--game"),
  };
}

/** The distance between lines, and from the outer lines to the board's edge. */
function gridOf(width: number, size: number) {
  const cell = width / (size + 0.2);
  return { size, cell, pad: 0.6 * cell };
}

export const cellAt = (width: number, size: number, at: Point): number =>
  crossingAt(gridOf(width, size), at);

/** The centre and one point near each corner. */
function starPoints(size: number): number[] {
  const near = size === 9 ? 2 : 3;
  const lines = [near, size - 1 - near];
  const corners = lines.flatMap((row) => lines.map((column) => idx(size, row, column)));
  return [...corners, idx(size, midOf(size), midOf(size))];
}

/** Paints a square board at (0, 0). */
export function paintBoard(pen: Pen, width: number, picture: Picture): void {
  const { board, size, last, line, cursor, dropped = 1, grown = 1 } = picture;
  const { cell, pad } = gridOf(width, size);
  const radius = 0.43 * cell;
  const colors = readColors();
  const middle = (i: number): [x: number, y: number] => [
    pad + (i % size) * cell,
    pad + Math.floor(i / size) * cell,
  ];

  fillRounded(pen, colors.wood, 0, 0, width, width, Math.round(0.03 * width));
  paintLines(pen, gridOf(width, size), colors.line, Math.max(1, width / 420));
  for (const i of starPoints(size)) {
    fillOval(pen, colors.line, ...middle(i), Math.max(2, 0.1 * cell));
  }

  board.forEach((side, i) => {
    if (side === 0) return;
    paintStone(pen, middle(i), radius, side, colors.stones[side], i === last ? dropped : 1);
    if (i === last && !line) fillOval(pen, colors.mark, ...middle(i), 0.28 * radius);
  });

  if (line) {
    const [x, y] = middle(line[0]);
    const [endX, endY] = middle(line[line.length - 1]);
    beginLine(pen, colors.mark, Math.max(3, 0.16 * cell));
    through(pen, x, y, x + (endX - x) * grown, y + (endY - y) * grown);
    pen.stroke();
  }
  if (typeof cursor === "number") {
    strokeRing(pen, colors.accent, Math.max(2, width / 200), ...middle(cursor), 1.05 * radius);
  }
}
