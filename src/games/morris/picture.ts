/*
 * Draws the board on a canvas from a plain description of the position, its marks and the running
 * animations. Everything is measured in the board's own units, which `at` derives from a point's
 * grid coordinates and `pointAt` turns back into a point. `paintBoard` works from back to front:
 * lines and mills, empty points, marks of the last move, targets, fading effects, pieces, and
 * finally the rings and the cursor. Callers scale the pen beforehand.
 */
import type { CardColors } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  type Pen,
  strokeCross,
  strokeRing,
  through,
} from "../../game-kit/boards/shapes";
import { type Board, closedMills, MILLS, type Move, POINTS, XY } from "./board";

/** The board's side in its own units. */
export const WIDTH = 360;
const PAD = 0.075 * WIDTH;
/**
 * Six steps between the paddings: 27 units on each side leave 306, so a step is 51.
 */
const STEP = (WIDTH - 2 * PAD) / 6;
const RADIUS = 0.33 * STEP; // of a piece

/** The animations that are playing; `k` goes from 0 to 1. */
export interface Effects {
  move?: { from: number; to: number; k: number };
  flash?: { mills: number[][]; k: number };
  gone?: { point: number; side: number; k: number };
}

export interface Picture extends Effects {
  board: Board;
  last?: Move | null;
  picked?: number | null;
  targets?: number[]; // where the picked piece can go
  prey?: number[]; // the pieces that a mill may take
  pulse?: number; // size of the rings around them, 0 to 1
  cursor?: number | null;
}

/** The page's colours. On a share card, the lines take the card's colours. */
export function readColors(card?: CardColors) {
  const read = colorReader();
  return {
    line: card?.faint ?? read("--c-text-faint"),
    point: card?.dim ?? read("--c-text-dim"),
    text: read("--c-text"),
    bad: read("--c-bad"),
    sides: ["", read("--game"), read("--c-accent")],
  };
}

type Colors = ReturnType<typeof readColors>;

const at = (point: number): [x: number, y: number] => [
  PAD + XY[point][0] * STEP,
  PAD + XY[point][1] * STEP,
];

/** The point within half a step; -1 for none. */
export const pointAt = ({ x, y }: Point): number =>
  POINTS.map(at).findIndex(([px, py]) => Math.hypot(px - x, py - y) <= STEP / 2);

function strokeMills(pen: Pen, color: string, width: number, mills: number[][]): void {
  beginLine(pen, color, width * STEP);
  // The middle point is skipped, as it lies on the line between the outer two.
  for (const [first, , last] of mills) through(pen, ...at(first), ...at(last));
  pen.stroke();
}

export function paintBoard(pen: Pen, picture: Picture, colors = readColors()): void {
  const { board, last, targets = [], move, flash, gone } = picture;
  // An empty point gives 0, which has no colour of its own, so side 1's is used.
  const veil = (side: number, opacity: number) => Tavrin.alpha(colors.sides[side || 1], opacity);

  strokeMills(pen, colors.line, 0.07, MILLS);
  for (const mill of closedMills(board)) {
    // While the closing piece moves, the band grows from clear to its full opacity of 0.55.
    const closed = move && mill.includes(move.to) ? move.k : 1; // its last piece is still arriving
    strokeMills(pen, veil(board[mill[0]], 0.55 * closed), 0.2, [mill]);
  }
  for (const point of POINTS) {
    if (board[point] === 0) fillOval(pen, colors.point, ...at(point), 0.1 * STEP);
  }
  // A placed piece has -1 as `from`, so there is no origin to mark.
  if (last && last.from >= 0) {
    pen.setLineDash([0.08 * STEP]);
    pen.lineCap = "butt";
    strokeRing(pen, veil(board[last.to], 0.8), 0.04 * STEP, ...at(last.from), 0.3 * STEP);
    pen.setLineDash([]);
  }
  if (last && last.remove >= 0) {
    strokeCross(pen, colors.bad, 0.06 * STEP, ...at(last.remove), 0.18 * STEP);
  }
  for (const point of targets) fillOval(pen, veil(1, 0.28), ...at(point), 0.26 * STEP);
  if (flash) {
    // The sine makes the flash rise from 0 to 0.9 at half time and fall back to 0.
    strokeMills(
      pen,
      veil(board[flash.mills[0][0]], 0.9 * Math.sin(Math.PI * flash.k)),
      0.34,
      flash.mills,
    );
  }
  // Skipped once a piece stands on the point again, for example after an undo.
  if (gone && board[gone.point] === 0) {
    const left = (1 - gone.k) ** 2;
    fillOval(pen, veil(gone.side, left), ...at(gone.point), RADIUS * (0.4 + 0.6 * left));
  }
  for (const point of POINTS) if (board[point] !== 0) paintPiece(pen, point, picture, colors);
  paintMarks(pen, picture, colors);
}

function paintPiece(pen: Pen, point: number, { board, last, move }: Picture, colors: Colors): void {
  let [x, y] = at(point);
  let radius = RADIUS;
  if (move?.to === point) {
    // The part of the way that is left. Halfway through the time it is 0.125, so the piece starts
    // fast and slows down at the end.
    const left = (1 - move.k) ** 3;
    if (move.from >= 0) {
      [x, y] = at(move.from).map((start, axis) => start * left + at(point)[axis] * (1 - left));
    } else {
      // A placed piece has no origin: it shrinks from 1.4 times its size and starts at an opacity
      // of 0.3.
      radius *= 1 + 0.4 * left;
      pen.globalAlpha = 1 - 0.7 * left;
    }
  }
  fillOval(pen, colors.sides[board[point]], x, y, radius);
  strokeRing(pen, "rgba(255,255,255,.45)", 0.045 * STEP, x, y, 0.62 * radius);
  if (last?.to === point) fillOval(pen, "rgba(255,255,255,.7)", x, y, 0.2 * RADIUS);
  // Without this, the pieces and marks drawn after a dropping piece would be faint too.
  pen.globalAlpha = 1;
}

function paintMarks(
  pen: Pen,
  { picked, prey = [], pulse = 1, cursor }: Picture,
  colors: Colors,
): void {
  // A check for truth would miss point 0, which is a valid point.
  if (typeof picked === "number") {
    strokeRing(pen, colors.text, 0.06 * STEP, ...at(picked), RADIUS + 0.08 * STEP);
  }
  for (const point of prey) {
    strokeRing(
      pen,
      colors.bad,
      (0.06 + 0.04 * pulse) * STEP,
      ...at(point),
      RADIUS + (0.08 + 0.06 * pulse) * STEP,
    );
  }
  if (typeof cursor !== "number") return;
  const [x, y] = at(cursor);
  beginLine(pen, colors.sides[1], 0.05 * STEP);
  pen.lineCap = "butt";
  pen.setLineDash([0.1 * STEP, 0.07 * STEP]);
  pen.strokeRect(x - 0.48 * STEP, y - 0.48 * STEP, 0.96 * STEP, 0.96 * STEP);
  // The dashes would otherwise stay on the pen for the next drawing.
  pen.setLineDash([]);
}
