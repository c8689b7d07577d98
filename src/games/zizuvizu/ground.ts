import type { Pen } from "../../game-kit/boards/shapes";
import {
  addFlat,
  BACK,
  type Camera,
  EDGE,
  fillFlat,
  HORIZON,
  laneX,
  type Span,
  scaleAt,
  screenX,
  screenY,
  VIEW,
} from "./camera";
import type { Palette } from "./colors";
import { SCENES } from "./road";

const NEAR = -1.4; // metres ahead, where the road enters the view
const DEPTH: Span = [NEAR, 4000]; // up to the horizon, more or less
const FINISH_SEEN = 400;
const DASHES = [0.5, 1.5, 2.5].map(laneX);
const POST_X = 7.6;
const CHECKS = 16; // number of squares across the finish line
const CHECK = 0.8; // m
const HAZE = 22; // pixels of darkness above the horizon
const DARK_CHECK = "#1F1D24";

/** Draws the ground, which moves past with `d`, the metres ridden. */
export function drawGround(pen: Pen, colors: Palette, camera: Camera, d: number): void {
  pen.fillStyle = colors.grass;
  pen.fillRect(0, HORIZON, VIEW.width, VIEW.height - HORIZON);
  pen.fillStyle = colors.grass2;
  for (let a = -(d % 8); a < 312; a += 8) {
    const top = screenY(a + 4);
    const high = screenY(a) - top;
    if (high >= 0.4) pen.fillRect(0, top, VIEW.width, high);
  }

  fillFlat(pen, camera, colors.road, [-EDGE - 0.5, EDGE + 0.5], DEPTH);
  pen.fillStyle = colors.edge;
  pen.beginPath();
  addFlat(pen, camera, [-EDGE, 0.2 - EDGE], DEPTH);
  addFlat(pen, camera, [EDGE - 0.2, EDGE], DEPTH);
  pen.fill();
  pen.fillStyle = colors.dash;
  pen.beginPath();
  for (let a = -(d % 12); a <= 360; a += 12) {
    if (a < NEAR - 4) continue;
    for (const X of DASHES) {
      addFlat(pen, camera, [X - 0.09, X + 0.09], [Math.max(NEAR, a), a + 4]);
    }
  }
  pen.fill();
  for (let a = 340 - (d % 20); a >= -2; a -= 20) {
    drawPost(pen, colors, screenX(camera, -POST_X, a), a);
    drawPost(pen, colors, screenX(camera, POST_X, a), a);
  }
}

function drawPost(pen: Pen, colors: Palette, x: number, a: number): void {
  const scale = scaleAt(a);
  const high = 1.1 * scale;
  const wide = Math.max(1, 0.16 * scale);
  const top = screenY(a) - high;
  pen.fillStyle = colors.post;
  pen.fillRect(x - wide / 2, top, wide, high);
  pen.fillStyle = colors.reflector;
  pen.fillRect(x - wide / 2, top + 0.12 * high, wide, Math.max(1, 0.18 * high));
}

/** Draws the chequered finish line. */
export function drawFinish(pen: Pen, camera: Camera, a: number): void {
  if (a > FINISH_SEEN || a < 1 - BACK) return;
  const left = (-CHECKS / 2) * CHECK;
  fillFlat(pen, camera, "#FFFFFF", [left, -left], [a, a + 2 * CHECK]);
  pen.fillStyle = DARK_CHECK;
  pen.beginPath();
  for (let i = 0; i < CHECKS; i++) {
    const X = left + i * CHECK;
    const near = i % 2 === 0 ? a : a + CHECK;
    addFlat(pen, camera, [X, X + CHECK], [near, near + CHECK]);
  }
  pen.fill();
}

/** Darkens the land at night, from where the headlight ends to the foot of the hills. */
export function drawDarkness(pen: Pen): void {
  const high = screenY(SCENES.night.view + 2) + 6 - HORIZON;
  const top = HORIZON - HAZE;
  const dark = pen.createLinearGradient(0, top, 0, HORIZON + high);
  const stop = (y: number, opacity: number) =>
    dark.addColorStop((HAZE + y) / (HAZE + high), `rgba(4,6,14,${opacity})`);
  stop(-HAZE, 0);
  stop(0, 0.97);
  stop(0.7 * high, 0.85);
  stop(high, 0);
  pen.fillStyle = dark;
  pen.fillRect(0, top, VIEW.width, HAZE + high);
}
