/*
 * Draws the muncher and the beetles from ovals and lines, in their present state and without
 * keeping any. Later shapes cover earlier ones, so shadows and legs come first and eyes last. The
 * caller moves the origin to the figure beforehand and has to restore the pen afterwards, as
 * drawBeetle leaves it shifted.
 */
import { beginLine, fillOval, type Pen, TURN, through } from "../../game-kit/boards/shapes";
import { DIRS, UP } from "./maze";
import type { Palette } from "./palette";
import type { Beetle } from "./run";

// Both figures are drawn around the origin.

const R = 7.4; // the muncher's radius
const SHINE = "rgba(255,255,255,.35)";

/** `chomp` is how far the mouth is open, 0 to 1. */
export function drawMuncher(pen: Pen, colors: Palette, face: number, chomp: number): void {
  const [dx, dy] = DIRS[face];
  fillOval(pen, "rgba(0,0,0,.16)", 0, 0.9 * R, 0.85 * R, 0.35 * R);
  beginLine(pen, colors.sprout, 1.6);
  pen.moveTo(0, -0.85 * R);
  pen.quadraticCurveTo(-0.5, -1.25 * R, 0.5, -1.45 * R);
  pen.stroke();
  fillOval(pen, colors.sprout, 0.32 * R, -1.42 * R, 0.32 * R, 0.15 * R, -0.5);
  fillOval(pen, colors.me2, 0, 0.6, R);
  fillOval(pen, colors.me, 0, 0, R);

  // The mouth never closes fully: its depth runs from 0.244 to 0.42 of the radius.
  const open = Math.max(0.12, chomp);
  const deep = (0.22 + 0.2 * open) * R;
  if (dx) fillOval(pen, colors.mouth, 0.48 * R * dx, 0.18 * R, deep, (0.18 + 0.28 * open) * R);
  else fillOval(pen, colors.mouth, 0, 0.48 * R * dy, 0.42 * R, deep);

  for (let side = -1; side <= 1; side += 2) {
    // Facing sideways, both eyes shift a little towards the heading. Facing up or down, they sit
    // evenly on the side away from the mouth.
    const x = (dx ? 0.07 * dx + 0.28 * side : 0.36 * side) * R;
    const y = (dx ? -0.32 : -0.38 * dy) * R;
    fillOval(pen, colors.eyeW, x, y, 0.22 * R);
    fillOval(pen, colors.eye, x + 0.07 * R * dx, y + 0.07 * R * dy, 0.12 * R);
  }
}

/** `fright` is how many steps the beetle stays frightened: it flashes near the end. */
export function drawBeetle(
  pen: Pen,
  colors: Palette,
  { i, d, st, fr }: Beetle,
  fright: number,
  seconds: number,
): void {
  const heading = st === "home" ? UP : d;
  // Adding the beetle's number keeps those in the den from bobbing in unison.
  if (st === "home") pen.translate(0, 2 * Math.sin(5 * seconds + i));
  if (st !== "eyes") {
    // In the last 120 steps the colour changes every 10: steps 119 to 110 give 11, which is odd
    // and stays pale, and 109 to 100 give 10, which flashes.
    const isFlashing = fright > 0 && fright < 120 && Math.floor(fright / 10) % 2 === 0;
    const pale = isFlashing ? colors.pale2 : colors.pale;
    pen.save();
    // The body is drawn head up and turned by quarters. The turn is undone before the eyes, which
    // work out their own place from the heading, and the origin then moves 6.5 units to the head.
    pen.rotate((heading * TURN) / 4);
    drawBody(pen, colors, fr ? pale : colors.bugs[i], 1.6 * Math.sin(18 * seconds + i));
    pen.restore();
    pen.translate(6.5 * DIRS[heading][0], 6.5 * DIRS[heading][1]);
  }
  if (fr) drawDizzyEyes(pen, colors, seconds);
  else drawEyes(pen, colors, heading, st);
}

/** Draws the body with its head up. `stride` swings the middle legs against the outer ones. */
function drawBody(pen: Pen, colors: Palette, color: string, stride: number): void {
  beginLine(pen, colors.leg, 1.4);
  for (let side = -1; side <= 1; side += 2) {
    for (let y = -4; y <= 4; y += 4) {
      // The sign of side makes the left legs swing against the right ones as well.
      through(pen, 5 * side, y, 9 * side, y + side * (y === 0 ? -stride : stride));
    }
    pen.moveTo(1.5 * side, -9);
    pen.quadraticCurveTo(4 * side, -12, 5.5 * side, -12.5);
  }
  pen.stroke();
  fillOval(pen, colors.leg, 0, -6.5, 3.4);
  fillOval(pen, color, 0, 1.5, 6.6, 7.8);
  beginLine(pen, "rgba(0,0,0,.35)", 1);
  through(pen, 0, -5.5, 0, 9);
  pen.stroke();
  fillOval(pen, SHINE, -2.8, -1, 1.3);
  fillOval(pen, SHINE, 2.8, 3, 1.1);
}

function drawDizzyEyes(pen: Pen, colors: Palette, seconds: number): void {
  for (let side = -1; side <= 1; side += 2) {
    fillOval(pen, colors.eyeW, 2.4 * side, 0, 2.4);
    beginLine(pen, colors.eye, 1.2);
    // The arc covers 4.5 radians of a circle, and its gap makes the spinning visible.
    pen.arc(2.4 * side, 0, 1.4, 8 * seconds, 8 * seconds + 4.5);
    pen.stroke();
  }
}

/** Draws the eyes side by side, across the heading. A caught beetle is only a pair of larger eyes. */
function drawEyes(pen: Pen, colors: Palette, heading: number, st: Beetle["st"]): void {
  const [dx, dy] = DIRS[heading];
  const isAlone = st === "eyes";
  // Pupils are centred in the den, and shift furthest when the eyes are alone and larger.
  const look = st === "home" ? 0 : isAlone ? 1.3 : 0.65;
  // Runs exactly twice, at -2.4 and 2.4.
  for (let side = -2.4; side < 3; side += 4.8) {
    const x = dx ? 0 : side;
    const y = dx ? side : 0;
    fillOval(pen, colors.eyeW, x, y, isAlone ? 3 : 1.8);
    fillOval(pen, colors.eye, x + look * dx, y + look * dy, isAlone ? 1.5 : 1);
  }
}
