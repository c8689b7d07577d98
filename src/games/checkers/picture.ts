/*
 * Draws a checkers match on a canvas from one Picture, and maps a point on the board back to a
 * square. paintBoard reads the colours and paints in layers: frame, squares, resting pieces,
 * captured pieces, the sliding piece and then the marks, so a later layer covers an earlier one.
 * Sizes derive from WIDTH by way of CELL and RADIUS, and the helpers turn square numbers into
 * points with middle. They share the pen's state, above all its global alpha, which each helper
 * that changes it must put back.
 */
import { Tavrin } from "../../core/tavrin";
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
import {
  type Board,
  columnOf,
  DARK_SQUARES,
  endOf,
  isEmpress,
  isKing,
  isRoyal,
  type Move,
  N,
  owner,
  rowOf,
} from "./board";
import { bounce, capFade, crownDrop, hopOf, type Motion, slideEnd } from "./motion";

/** Length of the board's side, in its own units. */
export const WIDTH = 360;
const PAD = 11;
/**
 * With N at 8 this is (360 - 22) / 8 = 42.25 units, and a piece's radius is about 16.
 */
const CELL = (WIDTH - 2 * PAD) / N;
const RADIUS = 0.38 * CELL; // of a piece

/** The choices shown to the person to move. */
export interface Marks {
  movable: number[];
  picked: number | null;
  targets: number[];
  /**
   * Independent of the pick: it gets its own outline, on whatever square it names.
   */
  cursor: number | null;
}

/**
 * The board must already hold the position after the last move. The motion only describes how the
 * pieces got there, so paintBoard hides or adds pieces while it runs. Without a motion the board
 * is painted at rest.
 */
export interface Picture {
  board: Board;
  last: Move | null;
  motion?: Motion | null;
  marks?: Marks | null;
}

/**
 * paintBoard calls this anew for each picture, so no colours are held between paints. The two
 * lists are indexed by owner, 1 or 2, which is why player 1's colour has to sit at index 1.
 */
function readColors() {
  const read = colorReader();
  return {
    light: read("--ck-light"),
    dark: read("--ck-dark"),
    frame: read("--ck-frame"),
    bodies: ["", read("--ck-p1"), read("--ck-p2")],
    rims: ["", read("--ck-p1-rim"), read("--ck-p2-rim")],
    mark: read("--c-gold"),
  };
}

type Colors = ReturnType<typeof readColors>;

/**
 * Adds half a cell to reach the centre: column 0 gives x = 11 + 0.5 * 42.25 = 32.125.
 */
const middle = (square: number): Point => ({
  x: PAD + (columnOf(square) + 0.5) * CELL,
  y: PAD + (rowOf(square) + 0.5) * CELL,
});

/** Returns the square at a point; -1 on the frame. */
export function squareAt({ x, y }: Point): number {
  // Rounding down, not towards zero, keeps the frame apart from the first cell: x = 10 gives -1,
  // while x = 11 gives 0. On the far side, x = 349 gives 338 / 42.25 = 8, which equals N and is
  // rejected below.
  const [column, row] = [x, y].map((at) => Math.floor((at - PAD) / CELL));
  return Math.min(column, row) < 0 || Math.max(column, row) >= N ? -1 : row * N + column;
}

export function paintBoard(pen: Pen, { board, last, motion, marks }: Picture): void {
  const colors = readColors();
  // Falsy without a motion. Once the slide is over, the same motion can still drive the crown's
  // drop and the fading of captured pieces.
  const isSliding = motion && motion.passed < slideEnd(motion);
  fillRounded(pen, colors.frame, 0, 0, WIDTH, WIDTH, PAD);
  pen.fillStyle = colors.light;
  pen.fillRect(PAD, PAD, N * CELL, N * CELL);
  fillSquares(pen, colors.dark, DARK_SQUARES);
  // Held back during the slide, so that the tint doesn't show the landing squares before the piece
  // reaches them.
  if (last && !isSliding) fillSquares(pen, "rgba(233,196,72,.35)", [last.from, ...last.path]);

  for (const square of DARK_SQUARES) {
    const isMover = motion && square === endOf(motion.m);
    // The mover already stands on its last square in the board, so it is skipped there while it
    // slides. Otherwise it would appear twice.
    if (board[square] === 0 || (isMover && isSliding)) continue;
    // 1 means that the crown is in place, which holds for all pieces but one that this very move
    // has crowned.
    const dropped = isMover && motion.m.crown ? crownDrop(motion) : 1;
    paintPiece(pen, colors, board[square], middle(square), RADIUS, dropped);
  }
  // The captured pieces are gone from the board, so they come from the motion. They go under the
  // mover, which passes over them.
  if (motion) paintTaken(pen, colors, motion);
  if (isSliding) paintPiece(pen, colors, motion.v, placeOfMover(motion));
  if (marks) paintMarks(pen, colors.mark, marks);
}

function fillSquares(pen: Pen, color: string, squares: number[]): void {
  pen.fillStyle = color;
  for (const square of squares) {
    pen.fillRect(PAD + columnOf(square) * CELL, PAD + rowOf(square) * CELL, CELL, CELL);
  }
}

function placeOfMover(motion: Motion): Point {
  const { from, to, done } = hopOf(motion);
  const a = middle(from);
  const b = middle(to);
  // A capturing piece rises in an arc: no lift at the start and end of a hop, and 0.25 * 42.25,
  // about 10.6 units, halfway. A move without captures stays flat. The lift is subtracted below
  // because y grows downwards.
  const lift = motion.took.length > 0 ? Math.sin(Math.PI * done) * 0.25 * CELL : 0;
  return { x: a.x + (b.x - a.x) * done, y: a.y + (b.y - a.y) * done - lift };
}

function paintTaken(pen: Pen, colors: Colors, motion: Motion): void {
  // Relies on `took` and `caps` having the same order: entry k of one is the piece that stood on
  // square k of the other.
  motion.m.caps.forEach((square, k) => {
    const faded = capFade(motion, k);
    // Goes from 0.85 down to 0 as `faded` goes from 0 to 1, while the radius shrinks to 55% of its
    // full size.
    pen.globalAlpha = 0.85 * (1 - faded);
    paintPiece(pen, colors, motion.took[k], middle(square), RADIUS * (1 - 0.45 * faded));
  });
  // The mover and the marks are painted next and would otherwise keep the last piece's faint
  // alpha.
  pen.globalAlpha = 1;
}

/** Paints a piece. `dropped` is how much of its drop the crown has done, from 0 to 1. */
function paintPiece(
  pen: Pen,
  colors: Colors,
  code: number,
  { x, y }: Point,
  r = RADIUS,
  dropped = 1,
): void {
  fillOval(pen, "rgba(0,0,0,.35)", x, y + 0.12 * r, r);
  fillOval(pen, colors.bodies[owner(code)], x, y, r);
  strokeRing(pen, colors.rims[owner(code)], 0.14 * r, x, y, 0.66 * r);
  // A pale film over the body and rim sets a royal piece apart from its side's other pieces.
  if (isRoyal(code)) fillOval(pen, "rgba(255,255,255,.32)", x, y, 0.98 * r);
  if (isKing(code) || isEmpress(code)) {
    // Saved so that the crown's alpha doesn't carry over to the gem or to the next piece.
    pen.save();
    // The crown is fully opaque after a quarter of its drop; at 0.1 it has 0.4 of the alpha.
    // Multiplying, not assigning, lets the crown of a captured piece fade along with its body.
    pen.globalAlpha *= Math.min(1, 4 * dropped);
    // A bounce value of 0 puts the crown 1.6 radii above its seat, and 1 puts it right on the
    // seat.
    paintCrown(pen, colors.mark, x, y - (1 - bounce(dropped)) * 1.6 * r, r);
    pen.restore();
  }
  // on top of the crown, which would hide an Empress's gem
  if (isRoyal(code)) paintGem(pen, x, isEmpress(code) ? y + 0.22 * r : y, r);
}

/**
 * Takes the corners as alternating x and y. The path is closed here, so callers don't repeat the
 * first corner. The stroke follows the fill, which would otherwise cover the inner half of the
 * outline.
 */
function fillOutlined(pen: Pen, color: string, r: number, ...points: number[]): void {
  beginLine(pen, "rgba(0,0,0,.48)", 0.06 * r);
  through(pen, ...points);
  pen.closePath();
  pen.fillStyle = color;
  pen.fill();
  pen.stroke();
}

function paintGem(pen: Pen, x: number, y: number, r: number): void {
  // Half the gem's height; `wide` is half its width, 0.24 of the radius. The corners run clockwise
  // from the top.
  const high = 0.3 * r;
  const wide = 0.8 * high;
  fillOutlined(pen, "#7FD3F0", r, x, y - high, x + wide, y, x, y + high, x - wide, y);
}

/** The crown's outline as pairs of x and y, in fractions of its width and height. */
const CROWN = [-0.5, 0, -0.5, 0.75, -0.25, 0.35, 0, 1, 0.25, 0.35, 0.5, 0.75, 0.5, 0];

function paintCrown(pen: Pen, color: string, x: number, y: number, r: number): void {
  // Even entries are x and odd ones y. The crown's y grows upwards and the canvas's downwards, so
  // `at` is subtracted: the base, 0, lands 0.27 radii below the centre and the middle tip, 1,
  // lands 0.33 above it.
  const points = CROWN.map((at, k) =>
    k % 2 === 0 ? x + at * 0.95 * r : y + (0.45 - at) * 0.6 * r,
  );
  fillOutlined(pen, color, r, ...points);
}

function paintMarks(pen: Pen, color: string, { movable, picked, targets, cursor }: Marks): void {
  for (const { x, y } of movable.map(middle)) {
    strokeRing(pen, "rgba(255,255,255,.55)", 0.05 * CELL, x, y, 1.12 * RADIUS);
  }
  // Compared with null because 0 is a square number too, and a plain truth test would drop it.
  if (picked !== null) {
    const { x, y } = middle(picked);
    strokeRing(pen, color, 0.08 * CELL, x, y, 1.15 * RADIUS);
  }
  // Small dots, about 6 units in radius, painted after the rings.
  for (const { x, y } of targets.map(middle)) fillOval(pen, color, x, y, 0.14 * CELL);
  if (cursor === null) return;
  const { x, y } = middle(cursor);
  // Leaves 2 units free on each side, so the outline stays inside its own square.
  const side = CELL - 4;
  beginLine(pen, color, 0.06 * CELL);
  Tavrin.rrect(pen, x - side / 2, y - side / 2, side, side, 0.12 * CELL);
  pen.stroke();
}
