import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { type Bump, type Course, ground, hash, height, type Pickup, START } from "./course";
import type { Palette } from "./palette";
import type { Pose } from "./pose";

// Everything here is drawn in metres, with y upwards.

const POST_GAP = 100;
const PEBBLE_GAP = 1.4;
const SQUARE = 0.35; // side of a square on the flag

/** The stretch of road in view, and the lowest height in view. */
export interface Span {
  x0: number;
  x1: number;
  low: number;
}

/** The lowest ground in a span, or slightly below it. */
export function lowest(S: Course, { x0, x1 }: Span): number {
  let low = height(S, x1);
  for (let x = x0; x < x1; x += 0.5) low = Math.min(low, height(S, x));
  return low - 0.3;
}

export function drawGround(pen: Pen, colors: Palette, S: Course, { x0, x1, low }: Span): void {
  const surface = new Path2D();
  const earth = new Path2D();
  earth.moveTo(x0 - 0.5, low);
  // at the same points in every frame, or the road would shimmer
  for (let x = Math.floor(2 * x0) / 2; x <= x1 + 0.5; x += 0.5) {
    const y = height(S, x);
    surface.lineTo(x, y);
    earth.lineTo(x, y);
  }
  earth.lineTo(x1 + 0.5, low);
  pen.fillStyle = colors.dirt;
  pen.fill(earth);
  drawPebbles(pen, colors, S, { x0, x1, low });

  const line = (color: string, width: number) => {
    beginLine(pen, color, width);
    pen.stroke(surface);
  };
  pen.save();
  pen.translate(0, -0.55);
  line(colors.dirtDk, 0.5);
  pen.translate(0, 0.45);
  line(colors.grass, 0.32);
  line(colors.grassLt, 0.08);
  if (colors.sheen) {
    pen.setLineDash([0.9, 0.6]);
    line(colors.sheen, 0.05);
  }
  pen.restore();
}

/** Draws small stones in the earth, which show how fast the road goes by. */
function drawPebbles(pen: Pen, colors: Palette, S: Course, { x0, x1, low }: Span): void {
  pen.fillStyle = colors.dirtDk;
  pen.beginPath();
  for (let i = Math.floor(x0 / PEBBLE_GAP); i * PEBBLE_GAP <= x1; i++) {
    const x = (i + 0.8 * hash(S.seed + 121, i)) * PEBBLE_GAP;
    const y = height(S, x) - 1.5 - 6 * hash(S.seed + 122, i);
    if (y < low) continue;
    const half = 0.1 + 0.16 * hash(S.seed + 123, i);
    pen.moveTo(x + half, y);
    pen.ellipse(x, y, half, 0.6 * half, 0, 0, TURN);
  }
  pen.fill();
}

/** Draws the posts at every hundred metres, and the flag. */
export function drawMarks(
  pen: Pen,
  colors: Palette,
  S: Course & { finish: number },
  { x0, x1 }: Span,
): void {
  const first = Math.max(1, Math.ceil((x0 - START - 1) / POST_GAP));
  for (let mark = first * POST_GAP; mark + START <= x1 + 1; mark += POST_GAP) {
    if (S.finish === 0 || mark < S.finish) drawPost(pen, colors, S, mark + START);
  }
  const x = S.finish + START;
  if (S.finish > 0 && x >= x0 - 2 && x <= x1 + 2) drawFlag(pen, colors, x, height(S, x));
}

function drawPost(pen: Pen, colors: Palette, S: Course, x: number): void {
  const y = height(S, x);
  pen.fillStyle = colors.post;
  pen.fillRect(x - 0.05, y - 0.1, 0.1, 1.7);
  fillRounded(pen, colors.gauge, x - 0.6, y + 1.3, 1.2, 0.55, 0.08);
}

function drawFlag(pen: Pen, colors: Palette, x: number, y: number): void {
  pen.fillStyle = colors.post;
  pen.fillRect(x - 0.06, y - 0.1, 0.12, 3.3);
  for (let row = 0; row < 3; row++) {
    for (let column = 0; column < 4; column++) {
      pen.fillStyle = (row + column) % 2 === 1 ? "#FFFFFF" : "#1A1A1A";
      pen.fillRect(x + 0.06 + column * SQUARE, y + 2.15 + row * SQUARE, SQUARE, SQUARE);
    }
  }
}

/** Draws a rock or a branch, tilted with the road. */
export function drawBump(pen: Pen, colors: Palette, S: Course, { x, kind }: Bump): void {
  const { h, s } = ground(S, x);
  pen.save();
  pen.translate(x, h);
  pen.rotate(Math.atan(s));
  if (kind === "rock") drawRock(pen, colors);
  else drawBranch(pen, colors);
  pen.restore();
}

function drawRock(pen: Pen, colors: Palette): void {
  fillDome(pen, colors.rockDk, 0, 0.36, 0.26);
  fillDome(pen, colors.rock, -0.03, 0.28, 0.2);
  if (colors.flake) fillDome(pen, colors.grass, 0, 0.2, 0.09, 0.18);
  if (!colors.sheen) return;
  beginLine(pen, colors.sheen, 0.04);
  pen.arc(-0.05, 0, 0.17, 1.7, 2.6);
  pen.stroke();
}

/** Fills the upper half of an oval whose base is centred at x, `up`. */
function fillDome(pen: Pen, color: string, x: number, half: number, high: number, up = 0): void {
  pen.fillStyle = color;
  pen.beginPath();
  pen.ellipse(x, up, half, high, 0, 0, Math.PI);
  pen.fill();
}

function drawBranch(pen: Pen, colors: Palette): void {
  beginLine(pen, colors.branch, 0.13);
  through(pen, -0.6, 0.05, 0.6, 0.08);
  pen.stroke();
  beginLine(pen, colors.branch, 0.06);
  through(pen, -0.2, 0.06, -0.02, 0.27);
  through(pen, 0.18, 0.07, 0.42, 0.22);
  pen.stroke();
  if (!colors.flake) return;
  beginLine(pen, colors.grass, 0.05);
  through(pen, -0.5, 0.12, 0.1, 0.135);
  pen.stroke();
}

export function drawPickup(pen: Pen, colors: Palette, { kind, x, y }: Pickup): void {
  if (kind === "fuel") drawCan(pen, colors, x, y, 1, 1);
  else drawCoin(pen, colors, x, y, 1);
}

export function drawCoin(pen: Pen, colors: Palette, x: number, y: number, size: number): void {
  fillOval(pen, colors.coinDk, x, y, 0.26 * size);
  fillOval(pen, colors.coin, x, y, 0.2 * size);
}

/** Draws a fuel can centred at x, y; `up` is -1 if y points down. */
export function drawCan(
  pen: Pen,
  colors: Palette,
  x: number,
  y: number,
  size: number,
  up: 1 | -1,
): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(size, size * up);
  fillRounded(pen, colors.canDk, 0.05, 0.36, 0.2, 0.2, 0.04);
  fillRounded(pen, colors.canDk, -0.33, -0.42, 0.66, 0.84, 0.1);
  fillRounded(pen, colors.can, -0.27, -0.36, 0.54, 0.7, 0.08);
  beginLine(pen, "#FFFFFF", 0.07);
  through(pen, -0.15, -0.21, 0.15, 0.19);
  through(pen, -0.15, 0.19, 0.15, -0.21);
  pen.stroke();
  pen.restore();
}

/** Draws the light of a car's headlamp. */
export function drawBeam(pen: Pen, beam: string, { x, y, a }: Pose): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(a);
  const light = pen.createLinearGradient(1.3, 0, 8.5, 0);
  light.addColorStop(0, `${beam}0.5)`);
  light.addColorStop(1, `${beam}0)`);
  pen.fillStyle = light;
  pen.beginPath();
  through(pen, 1.3, 0.2, 8.5, 1.6, 8.5, -2.4, 1.3, 0.05);
  pen.fill();
  pen.restore();
}
