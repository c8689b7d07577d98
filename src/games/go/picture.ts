import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  fillOval,
  fillRounded,
  type Pen,
  strokeCross,
  strokeRing,
} from "../../game-kit/boards/shapes";
import { crossingAt, paintLines, paintStone } from "../../game-kit/boards/stones";
import { N } from "./board";
import type { FinalScore } from "./playout";

/** The board's width and height, in drawing units. */
export const WIDTH = 376;
const CELL = 40;
const PAD = 0.7 * CELL; // keeps stones in the corners inside the board's round corners
const GRID = { size: N, cell: CELL, pad: PAD };
const RADIUS = 0.46 * CELL; // of a stone
const STARS = [20, 24, 40, 56, 60];

export interface Picture {
  board: number[];
  last: number; // point of the latest stone, or -1
  end: FinalScore | null;
  cursor?: number | null;
  /** Progress of the latest stone's drop, from 0 to 1. */
  dropped?: number;
  /** The board before that stone, and how much the stones it captured have faded, from 0 to 1. */
  gone?: { before: number[]; faded: number } | null;
}

export const cellAt = (at: Point): number => crossingAt(GRID, at);

const middle = (point: number): [x: number, y: number] => [
  PAD + (point % N) * CELL,
  PAD + Math.floor(point / N) * CELL,
];

export function paintBoard(
  pen: Pen,
  { board, last, end, cursor, dropped = 1, gone }: Picture,
): void {
  const read = colorReader();
  const line = read("--go-line");
  const colors = ["", read("--go-black"), read("--go-white")];

  fillRounded(pen, read("--go-wood"), 0, 0, WIDTH, WIDTH, 0.03 * WIDTH);
  paintLines(pen, GRID, line, 1.1);
  for (const star of STARS) fillOval(pen, line, ...middle(star), 0.08 * CELL);

  board.forEach((side, point) => {
    const [x, y] = middle(point);
    const isDead = end?.dead.includes(point);
    if (side !== 0) {
      pen.globalAlpha = isDead ? 0.45 : 1;
      paintStone(pen, [x, y], RADIUS, side, colors[side], point === last ? dropped : 1);
      pen.globalAlpha = 1;
    } else if (end?.owner[point]) {
      pen.fillStyle = colors[end.owner[point]];
      pen.fillRect(x - 0.11 * CELL, y - 0.11 * CELL, 0.22 * CELL, 0.22 * CELL);
    } else if (gone?.before[point]) {
      pen.globalAlpha = 1 - gone.faded;
      fillOval(pen, colors[gone.before[point]], x, y, RADIUS * (1 - 0.4 * gone.faded));
      pen.globalAlpha = 1;
    }
    if (isDead) strokeCross(pen, read("--c-bad"), 0.16 * RADIUS, x, y, 0.45 * RADIUS);
  });

  if (end) return;
  if (last >= 0) strokeRing(pen, read("--c-gold"), 0.14 * RADIUS, ...middle(last), 0.32 * RADIUS);
  if (typeof cursor === "number") {
    strokeRing(pen, read("--game"), 2.5, ...middle(cursor), 1.05 * RADIUS);
  }
}
