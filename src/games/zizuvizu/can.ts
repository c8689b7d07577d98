/*
 * Draws the cans to be collected and the lightning bolt on them. drawCan projects a can's place on
 * the road through the camera and sizes each part by the scale there; fillBolt works in any box
 * and is exported for use elsewhere.
 */
import { fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { BACK, type Camera, laneX, scaleAt, screenX, screenY } from "./camera";
import { type Palette, shade } from "./colors";
import { fillShape } from "./fills";
import type { Can } from "./ride";

/** Fills a lightning bolt in a box of w x h. */
export function fillBolt(
  pen: Pen,
  color: string,
  x: number,
  y: number,
  w: number,
  h: number,
): void {
  // Shares of the box, x and y in turn: the even indexes are widths and the odd ones heights.
  const points = [0.62, 0, 0, 0.56, 0.42, 0.56, 0.3, 1, 1, 0.4, 0.56, 0.4];
  fillShape(pen, color, ...points.map((share, i) => (i % 2 ? y + share * h : x + share * w)));
}

/** Draws a can, which floats above its lane. `t` is the ride's time in seconds. */
export function drawCan(
  pen: Pen,
  colors: Palette,
  camera: Camera,
  { lane, y }: Can,
  t: number,
): void {
  const a = y - camera.rear;
  if (a > 300 || a < 1 - BACK) return;
  const scale = scaleAt(a);
  const x = screenX(camera, laneX(lane), a);
  // The can floats between 0.23 and 0.47 m above the road. Adding its place to the phase keeps
  // cans at different places from bobbing in step.
  const foot = screenY(a, 0.35 + 0.12 * Math.sin(5 * t + y));
  const wide = 0.62 * scale;
  const high = 0.78 * scale;
  // Uses height 0, so the shadow stays on the road while the can bobs.
  fillOval(pen, colors.shadow, x, screenY(a), 0.4 * scale, 0.12 * scale);
  pen.globalAlpha = 0.22 + 0.1 * Math.sin(5 * t);
  fillOval(pen, "#F6B93B", x, foot - high / 2, 0.95 * wide);
  pen.globalAlpha = 1;
  const cap = shade("#F6B93B", -0.35);
  fillRounded(pen, cap, x - 0.18 * wide, foot - high - 0.16 * wide, 0.36 * wide, 0.3 * wide, 1);
  fillRounded(pen, colors.can, x - wide / 2, foot - high, wide, high, 0.18 * wide);
  fillBolt(pen, "#FFFFFF", x - 0.22 * wide, foot - 0.86 * high, 0.44 * wide, 0.74 * high);
}
