/*
 * Paints the parts of the scene on a canvas pen: sky, ground, pad, ship and wreck. The star list
 * and the ship paths are built once on loading and then only read, so a frame depends just on the
 * arguments. Line widths and small parts take the larger of a size in pixels and one in metres,
 * which keeps them visible when the board is small. The caller has to switch the pen from pixels
 * to metres after the stars.
 */
import type { Size } from "../../game-kit/boards/canvas";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { seeded } from "../../game-kit/rules/draws";
import { FLOOR, type Pose, type Ship, TOP } from "./flight";
import { height, type Level, W } from "./ground";
import type { Palette } from "./palette";
import { SHIP_FLAME, SHIPS } from "./ships";

/**
 * A fixed seed gives the same sky on every visit. Positions are shares of the sky, so the stars
 * spread out again when its size changes.
 */
const starDraws = seeded(887);
const STARS = Array.from({ length: 70 }, () => ({
  x: starDraws(),
  y: starDraws(),
  size: 0.4 + 1.2 * starDraws(),
  phase: starDraws(),
}));
const SHIP_PATHS = SHIPS.map((pieces) => pieces.map(({ path }) => new Path2D(path)));

/** Drawn in pixels. The stars twinkle with the `clock`, in seconds, unless it is null. */
export function drawStars(pen: Pen, colors: Palette, sky: Size, clock: number | null): void {
  pen.fillStyle = colors.star;
  for (const { x, y, size, phase } of STARS) {
    // Swings between 0.1 and 0.9, so a star never vanishes fully; `phase` keeps the stars out of
    // step.
    pen.globalAlpha = clock === null ? 0.7 : 0.5 + 0.4 * Math.sin(1.3 * clock + 20 * phase);
    pen.fillRect(x * sky.width, y * 0.7 * sky.height, size, size);
  }
  pen.globalAlpha = 1;
}

// Everything below is drawn in metres, with y upwards. `pixel` is the size of a page's pixel.

export function drawEarth(pen: Pen, colors: Palette, pixel: number): void {
  const x = 0.82 * W;
  const y = TOP - 2;
  const r = Math.max(8 * pixel, 2.2);
  fillOval(pen, colors.earth, x, y, r);
  fillOval(pen, colors.earthLand, x - 0.25 * r, y + 0.15 * r, 0.45 * r, 0.3 * r, -0.5);
}

/** The ground continues for `beyond` metres on both sides of the world. */
export function drawGround(
  pen: Pen,
  colors: Palette,
  L: Level,
  beyond: number,
  pixel: number,
): void {
  // One metre more than is needed on each side, which keeps the outline's upright ends out of
  // view.
  const left = -beyond - 1;
  const right = W + beyond + 1;
  beginLine(pen, colors.rim, Math.max(1.5 * pixel, 0.25));
  through(pen, left, FLOOR - 1, left, height(L, left));
  for (const { x, y } of L.pts) pen.lineTo(x, y);
  pen.lineTo(right, height(L, right));
  pen.lineTo(right, FLOOR - 1);
  pen.fillStyle = colors.ground;
  pen.fill();
  pen.stroke();

  // Seeded from the level, so the spots stay put from frame to frame. `>>> 0` is needed because
  // `^` can give a negative number.
  const random = seeded((L.seed ^ 0x5bd1e995) >>> 0);
  for (let i = 0; i < 6; i++) {
    const x = 2 + 44 * random();
    // From 1 m above the floor to 1.5 m below the surface: under ground 2 m high, between -3 and
    // 0.5.
    const y = FLOOR + 1 + random() * (height(L, x) - FLOOR - 2.5);
    if (x > L.pad.x0 - 2 && x < L.pad.x1 + 2) continue;
    fillOval(pen, colors.groundDk, x, y, 0.6 + random(), 0.25 + 0.3 * random());
  }
}

export function drawPad(
  pen: Pen,
  colors: Palette,
  { pad }: Level,
  isLit: boolean,
  pixel: number,
): void {
  const depth = Math.max(4 * pixel, 0.5);
  const lamp = isLit ? colors.lamp : colors.pad;
  const radius = Math.max(2.5 * pixel, 0.32);
  fillRounded(pen, colors.pad, pad.x0, pad.y - depth, pad.w, depth, Math.min(3 * pixel, depth / 2));
  fillOval(pen, lamp, pad.x0 + 0.25, pad.y + 0.35, radius);
  fillOval(pen, lamp, pad.x1 - 0.25, pad.y + 0.35, radius);
}

/** `flame` is the length of the engine's flame; 0 for none. */
export function drawShip(pen: Pen, colors: Palette, look: number, pose: Pose, flame: number): void {
  pen.save();
  pen.translate(pose.x, pose.y);
  // A positive tilt leans right, but with y upwards a positive canvas angle turns left, hence the
  // minus. This matches `world` in the flight rules.
  pen.rotate(-pose.a);
  if (flame > 0) {
    drawFlame(pen, colors.flame, SHIP_FLAME[look], 0.45, flame);
    drawFlame(pen, colors.flameIn, SHIP_FLAME[look], 0.22, 0.55 * flame);
  }
  // The index ties each piece to its path in SHIP_PATHS, so both lists must keep the same order.
  SHIPS[look].forEach(({ fill, stroke, width }, i) => {
    if (fill) {
      pen.fillStyle = colors[fill];
      pen.fill(SHIP_PATHS[look][i]);
    }
    if (stroke) {
      beginLine(pen, colors[stroke], width);
      pen.stroke(SHIP_PATHS[look][i]);
    }
  });
  pen.restore();
}

function drawFlame(pen: Pen, color: string, from: number, half: number, length: number): void {
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, -half, from, half, from, 0, from - length);
  pen.fill();
}

export function drawWreck(pen: Pen, colors: Palette, { L, x }: Ship): void {
  const y = height(L, x);
  fillOval(pen, colors.foilDk, x, y, 1.6, 0.5);
  pen.fillStyle = colors.bit;
  pen.fillRect(x - 1.2, y + 0.2, 0.9, 0.4);
  pen.fillRect(x + 0.3, y + 0.1, 0.7, 0.35);
}
