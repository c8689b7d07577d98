/*
 * Paints the backdrop of the road and the rain or snow in front of it, keeping nothing between
 * frames: positions follow from the camera, the time and an item's index. The backdrop is painted
 * from back to front, so the order of the calls decides what covers what, and nearer layers slide
 * faster to give depth. Stars, moon, rain and snow appear only if the palette has a colour for
 * them. Scattered items take their places from fractions of multiples of their index, which look
 * random but don't jump from one frame to the next.
 */
import type { Point, Size } from "../../game-kit/boards/canvas";
import { mixColors } from "../../game-kit/boards/mix";
import { beginLine, fillOval, type Pen, TURN } from "../../game-kit/boards/shapes";
import type { Palette } from "./palette";

/** The ranges of mountains, back to front. */
const RANGES = [
  { speed: 0.04, base: 0.5, amplitude: 0.3, frequency: 0.0042, haze: 0.62, offset: 0 },
  { speed: 0.08, base: 0.58, amplitude: 0.24, frequency: 0.0065, haze: 0.4, offset: 2.1 },
  { speed: 0.16, base: 0.66, amplitude: 0.17, frequency: 0.0105, haze: 0.18, offset: 4.7 },
];
/** Pixels that a layer slides per metre of camera movement, before its own `speed` scales them. */
const PX_PER_METRE = 30;

/**
 * The part after the point, at least 0 and below 1 for negative numbers too: -0.25 gives 0.75,
 * where `% 1` would give -0.25. Rain and snow need this to wrap round, as their horizontal
 * argument keeps falling while the camera moves forwards.
 */
const frac = (v: number) => v - Math.floor(v);

/**
 * Draws what is behind the road, in pixels, down to `floor`, as the ground hides the rest. It shifts
 * with the camera.
 */
export function drawSky(pen: Pen, colors: Palette, size: Size, floor: number, camera: Point): void {
  // The gradient spans the full height although the fill stops at `floor`, so the colours stay in
  // place when the floor moves.
  const sky = pen.createLinearGradient(0, 0, 0, size.height);
  sky.addColorStop(0, colors.sky0);
  sky.addColorStop(1, colors.sky1);
  pen.fillStyle = sky;
  pen.fillRect(0, 0, size.width, floor);
  if (colors.star) drawStars(pen, colors.star, size);
  if (colors.moon) drawMoon(pen, colors.moon, size);
  drawMountains(pen, colors, size, floor, camera);
  drawNearHills(pen, colors.near, size, floor, camera);
}

function drawStars(pen: Pen, color: string, { width, height }: Size): void {
  for (let i = 0; i < 46; i++) {
    pen.globalAlpha = 0.45 + 0.5 * frac(0.271 * i);
    const x = frac(0.7548 * i + 0.13) * width;
    const y = frac(0.5698 * i + 0.31) * 0.55 * height;
    fillOval(pen, color, x, y, 0.6 + 1.1 * frac(0.381 * i));
  }
  // Alpha is part of the pen's state, so without this the moon and the mountains would be as faint
  // as the last star.
  pen.globalAlpha = 1;
}

/** Draws a crescent: a disc with a smaller one cut out of it. */
function drawMoon(pen: Pen, color: string, { width, height }: Size): void {
  const r = 0.05 * Math.min(width, height);
  const x = 0.75 * width;
  const y = 0.25 * height;
  pen.save();
  pen.beginPath();
  pen.rect(0, 0, width, height);
  // Under the even-odd rule, what lies in both the rectangle and this disc is outside the clip, so
  // the moon is painted everywhere but there. With `r` = 40, the disc cut out has a radius of 34
  // and its centre is 18 pixels to the right and 8 up.
  pen.arc(x + 0.45 * r, y - 0.2 * r, 0.85 * r, 0, TURN);
  pen.clip("evenodd");
  fillOval(pen, color, x, y, r);
  pen.restore();
}

function drawMountains(
  pen: Pen,
  colors: Palette,
  { width, height }: Size,
  floor: number,
  camera: Point,
): void {
  for (const { speed, base, amplitude, frequency, haze, offset } of RANGES) {
    pen.beginPath();
    pen.moveTo(0, floor);
    // The outline runs up to one step past the right edge, so no gap is left there when the width
    // isn't a multiple of 6.
    for (let p = 0; p <= width + 6; p += 6) {
      const t = (p + PX_PER_METRE * speed * camera.x) * frequency + offset;
      // `1 - |sin|` has a sharp tip where the sine is zero and a round valley between tips, which
      // gives pointed mountains.
      const peaks = 0.55 * (1 - Math.abs(Math.sin(t)));
      const ridges = 0.3 * (1 - Math.abs(Math.sin(2.3 * t + 1.1)));
      const share = peaks + ridges + 0.15 * Math.sin(0.37 * t + 0.5);
      // The weights 0.55, 0.3 and 0.15 add up to 1, so `share` is at most 1: the range at the
      // back, with base 0.5 and amplitude 0.3, reaches no higher than 0.2 of the height from the
      // top, before the camera's shift. That shift moves the range down as the camera climbs.
      pen.lineTo(p, height * (base - amplitude * share) + 2 * speed * camera.y);
    }
    pen.lineTo(width + 6, floor);
    pen.fillStyle = mixColors(colors.mtn, colors.sky1, haze);
    pen.fill();
  }
}

function drawNearHills(
  pen: Pen,
  color: string,
  { width, height }: Size,
  floor: number,
  camera: Point,
): void {
  const speed = 0.35;
  pen.beginPath();
  pen.moveTo(0, floor);
  for (let p = 0; p <= width + 8; p += 8) {
    const t = (p + PX_PER_METRE * speed * camera.x) * 0.019;
    // The weights add up to 1, so the hills stay between 0.66 and 0.86 of the height before the
    // camera's shift.
    const wave = 0.6 * Math.sin(t) + 0.4 * Math.sin(2.3 * t + 1.7);
    pen.lineTo(p, height * (0.76 - 0.1 * wave) + 2 * speed * camera.y);
  }
  pen.lineTo(width + 8, floor);
  pen.fillStyle = color;
  pen.fill();
}

/**
 * Draws rain or snow at time `t`, in seconds, in front of everything except the dials. `travel` is
 * how far the camera has moved, in pixels: what falls is left behind.
 */
export function drawWeather(pen: Pen, colors: Palette, size: Size, travel: number, t: number) {
  if (colors.drop) drawRain(pen, colors.drop, size, travel, t);
  if (colors.flake) drawSnow(pen, colors.flake, size, travel, t);
}

function drawRain(pen: Pen, color: string, size: Size, travel: number, t: number): void {
  const { width, height } = size;
  // The number follows the area to keep the density equal: 840 by 500 pixels gives 100 drops.
  const count = Math.round((width * height) / 4200);
  beginLine(pen, color, 1.4);
  for (let i = 0; i < count; i++) {
    const speed = 0.9 + 0.5 * frac(0.618 * i);
    // Drops wrap over a span 20 pixels wider on either side, so they jump back out of sight.
    const x = frac(0.7548 * i - (0.9 * travel + 120 * t) / width) * (width + 40) - 20;
    const y = frac(0.5698 * i + 1.6 * speed * t) * (height + 40) - 20;
    pen.moveTo(x, y);
    pen.lineTo(x - 5, y + 16);
  }
  pen.stroke();
}

function drawSnow(pen: Pen, color: string, size: Size, travel: number, t: number): void {
  const { width, height } = size;
  const count = Math.round((width * height) / 5200);
  pen.fillStyle = color;
  pen.beginPath();
  for (let i = 0; i < count; i++) {
    const rate = 0.12 + 0.1 * frac(0.271 * i);
    const sway = 0.02 * Math.sin(1.3 * t + i);
    const x = frac(0.7548 * i - (0.6 * travel) / width + sway) * (width + 20) - 10;
    const y = frac(0.5698 * i + rate * t) * (height + 20) - 10;
    const radius = 1.2 + 1.8 * frac(0.381 * i);
    // Moves to where the arc starts; otherwise a line would join it to the previous flake and be
    // filled as well.
    pen.moveTo(x + radius, y);
    pen.arc(x, y, radius, 0, TURN);
  }
  pen.fill();
}
