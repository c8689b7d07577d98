/*
 * Draws the scene with a canvas pen: the sky, the clouds, the platforms and Hop. Positions are on
 * the canvas, where y grows downwards, while the heights in a climb grow upwards; drawClouds
 * converts them itself, the platforms and Hop come with x and y ready. The sky fills the whole
 * view, so it has to be painted first. Nothing is kept between calls except what stays set on the
 * pen.
 */
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { type Climb, type Platform, VIEW, W } from "./course";
import type { HopEngine } from "./engine";
import { CRACK, FLAG, type Palette } from "./palette";

const SHINE = "rgba(255,255,255,.28)";
const SHADE = "rgba(0,0,0,.16)";

export function paintSky(pen: Pen, colors: Palette): void {
  const sky = pen.createLinearGradient(0, 0, 0, VIEW);
  sky.addColorStop(0, colors.sky0);
  sky.addColorStop(1, colors.sky1);
  pen.fillStyle = sky;
  pen.fillRect(0, 0, W, VIEW);
}

/** Clouds scroll half as fast as the platforms, so they seem far away. */
export function drawClouds(pen: Pen, colors: Palette, cam: number): void {
  // Clouds are 220 apart, and the first is at or just below the lower edge. With cam at 1000 it is
  // cloud 2, at y 700, and the fifth is cloud 6, at y -180, so five fill the view.
  const first = Math.floor(cam / 2 / 220);
  pen.fillStyle = colors.cloud;
  for (let cloud = first; cloud < first + 5; cloud++) {
    // Depends on the cloud's number alone, so a cloud keeps its place while it scrolls. Clouds 0,
    // 1 and 2 are at 30, 167 and 304.
    const x = ((137 * cloud) % 300) + 30;
    const y = VIEW - (220 * cloud - cam / 2);
    pen.beginPath();
    pen.ellipse(x, y, 46, 14, 0, 0, TURN);
    pen.ellipse(x + 26, y - 8, 26, 12, 0, 0, TURN);
    pen.fill();
  }
}

/** Draws a platform. The middle of its top is at x, y. */
export function drawPlatform(
  pen: Pen,
  colors: Palette,
  { PH }: HopEngine,
  { w, kind, broken }: Platform,
  x: number,
  y: number,
): void {
  const left = x - w / 2;
  if (kind === "base") {
    fillRounded(pen, colors.normal, 0, y, W, 40, 0);
    return;
  }
  if (broken) {
    // Two sagging halves with a gap of 6 between them. The alpha must go back to 1, or whatever is
    // drawn next would be see-through as well.
    pen.globalAlpha = 0.5;
    fillRounded(pen, colors.crumble, left, y + 6, w / 2 - 3, PH, 5);
    fillRounded(pen, colors.crumble, x + 3, y + 10, w / 2 - 3, PH, 5);
    pen.globalAlpha = 1;
    return;
  }
  // The spring and the flagpole come before the slab, which then covers their feet.
  if (kind === "spring") drawSpring(pen, colors, x, y);
  if (kind === "summit") drawFlag(pen, colors, x, y);
  // The palette's spring colour is for the coil, so the slab under it looks like a normal one.
  const color = kind === "spring" ? colors.normal : colors[kind];
  fillRounded(pen, color, left, y, w, PH, 6);
  fillRounded(pen, SHINE, left + 6, y + 2, w - 12, 2.5, 1.25);
  fillRounded(pen, SHADE, left + 4, y + PH - 3, w - 8, 3, 1.5);
  if (kind !== "crumble") return;
  beginLine(pen, CRACK, 1.5);
  through(pen, x - 8, y + 1, x - 2, y + 7, x + 6, y + 3, x + 10, y + 11);
  pen.stroke();
}

function drawSpring(pen: Pen, colors: Palette, x: number, y: number): void {
  beginLine(pen, colors.spring, 3);
  through(pen, x - 7, y, x + 7, y - 4, x - 7, y - 8, x + 7, y - 12, x - 7, y - 16);
  pen.stroke();
  fillRounded(pen, colors.spring, x - 10, y - 19, 20, 4, 2);
}

function drawFlag(pen: Pen, colors: Palette, x: number, y: number): void {
  pen.fillStyle = FLAG;
  pen.beginPath();
  through(pen, x, y - 46, x + 26, y - 38, x, y - 30);
  pen.fill();
  beginLine(pen, colors.text, 2.5); // ink wouldn't show against the night sky
  through(pen, x, y, x, y - 46);
  pen.stroke();
}

/** Draws Hop with its feet at x, y. It looks the way it goes, and is flattened when it lands. */
export function drawHop(
  pen: Pen,
  colors: Palette,
  { R }: HopEngine,
  { squash, face, vy }: Climb,
  x: number,
  y: number,
): void {
  // At a landing, a radius of 14 becomes 17.5 wide and 10.5 high. The centre is `high` above y, so
  // the feet stay on the platform.
  const wide = R * (1 + 0.25 * squash);
  const high = R * (1 - 0.25 * squash);
  fillOval(pen, colors.hop, x, y - high, wide, high);
  fillOval(pen, SHINE, x + 2 * face, y - 0.52 * high, 0.55 * wide, 0.36 * high);
  const eyes = y - high - 3;
  for (let side = -1; side <= 1; side += 2) {
    fillOval(pen, colors.hopDk, x + 6 * side, y - 1, 5, 2.5);
    fillOval(pen, colors.eye, x + 5 * side + 3 * face, eyes, 4.2);
    // The pupils sit 1.7 further towards the face's side than the eyes, and look down while Hop
    // falls.
    fillOval(pen, colors.ink, x + 5 * side + 4.7 * face, eyes + (vy < 0 ? 1 : -1), 2);
  }
}
