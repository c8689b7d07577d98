import { beginLine, fillOval, type Pen, TURN, through } from "../../game-kit/boards/shapes";
import type { Cause } from "./engine";
import { GLOW, type Palette, SHADOW } from "./palette";

// The hedgehog is seen from above and drawn around (0, 0), facing up.

const R = 13;

/** Draws `count` spines, starting at the angle `first` and `apart` radians from each other. */
function drawSpines(pen: Pen, colors: Palette, count: number, first: number, apart: number): void {
  pen.fillStyle = colors.spike;
  pen.beginPath();
  for (let i = 0; i < count; i++) {
    const angle = first + i * apart;
    pen.moveTo(0.8 * R * Math.cos(angle - 0.22), 0.8 * R * Math.sin(angle - 0.22));
    pen.lineTo(1.32 * R * Math.cos(angle), 1.32 * R * Math.sin(angle));
    pen.lineTo(0.8 * R * Math.cos(angle + 0.22), 0.8 * R * Math.sin(angle + 0.22));
  }
  pen.fill();
}

function drawAwake(pen: Pen, colors: Palette): void {
  const fan = 0.44 * TURN;
  drawSpines(pen, colors, 14, TURN / 4 - fan / 2, fan / 13);
  fillOval(pen, colors.hog, 0, 0, 0.95 * R, R);
  beginLine(pen, colors.spike, 1.3);
  for (const [x, y] of TUFTS) through(pen, x - 1.8, y - 2, 1.08 * x, y + 1.6, x + 1.8, y - 2);
  pen.stroke();

  for (let side = -1; side <= 1; side += 2) fillOval(pen, colors.face, 7.4 * side, -4.6, 2.5);
  fillOval(pen, colors.face, 0, -0.55 * R, 0.58 * R, 0.6 * R);
  pen.beginPath();
  through(pen, -0.42 * R, -0.92 * R, 0, -1.36 * R, 0.42 * R, -0.92 * R);
  pen.fill();
  fillOval(pen, colors.eye, 0, -1.32 * R, 0.15 * R);
  fillOval(pen, colors.eye, -0.27 * R, -0.68 * R, 0.1 * R);
  fillOval(pen, colors.eye, 0.27 * R, -0.68 * R, 0.1 * R);
}

/** Positions of the spines on its back. */
const TUFTS = [
  [-7.5, 3],
  [-2.6, 4.5],
  [2.6, 4.5],
  [7.5, 3],
  [-4.6, 9],
  [0, 10],
  [4.6, 9],
];

/** Draws the hedgehog curled up in its burrow. */
export function drawSleeper(pen: Pen, colors: Palette): void {
  pen.scale(0.85, 0.85);
  drawSpines(pen, colors, 16, 0, TURN / 16);
  fillOval(pen, colors.hog, 0, 0, 0.95 * R, R);
  fillOval(pen, colors.face, 0, 0.2 * R, 0.56 * R, 0.46 * R);
  fillOval(pen, colors.eye, 0, 0.5 * R, 1.2);
  for (const side of [-1, 1]) {
    beginLine(pen, colors.eye, 1.1);
    pen.arc(3.2 * side, 0.08 * R, 1.8, 0.2, Math.PI - 0.2);
    pen.stroke();
  }
}

/** Draws the hedgehog on the ground (`lift` 0) or in a hop, up to its highest point (`lift` 1). */
export function drawHopping(pen: Pen, colors: Palette, angle: number, lift: number): void {
  fillOval(pen, SHADOW, 0, 4, 12, 7);
  pen.translate(0, -5 * lift);
  pen.rotate(angle);
  pen.scale(1 + 0.15 * lift, 1 + 0.15 * lift);
  drawAwake(pen, colors);
}

/** Animates a lost life. `past` is the animation's progress, from 0 to 1. */
export function drawMishap(
  pen: Pen,
  colors: Palette,
  { cause, angle, past }: { cause: Cause | null; angle: number; past: number },
  seconds: number,
): void {
  const isWet = cause === "water" || cause === "swept";
  if (isWet) drawSplash(pen, colors, past);
  pen.save();
  if (isWet) {
    pen.globalAlpha = Math.max(0, 1 - past / 0.4);
    pen.scale(1 - past, 1 - past);
  }
  pen.rotate(angle);
  if (cause === "car") pen.scale(1.25, 0.55);
  drawAwake(pen, colors);
  pen.restore();
  for (let dot = 0; dot < 3 && !isWet; dot++) {
    const around = 5 * seconds + 2.1 * dot;
    fillOval(pen, GLOW, 14 * Math.cos(around), 5 * Math.sin(around) - 12, 2.6);
  }
}

function drawSplash(pen: Pen, colors: Palette, past: number): void {
  for (let ring = 0; ring < 3; ring++) {
    const radius = 6 + 22 * past - 7 * ring;
    if (radius <= 0) return;
    beginLine(pen, colors.wave, 3);
    pen.ellipse(0, 0, radius, 0.7 * radius, 0, 0, TURN);
    pen.stroke();
  }
}
