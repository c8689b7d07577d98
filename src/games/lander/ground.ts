import { clamp } from "../../core/random";
import type { Point } from "../../game-kit/boards/canvas";
import { type Random, seeded } from "../../game-kit/rules/draws";

/** The world's width. Lengths are in metres, and y points upwards. */
export const W = 48;
/** The highest that the ground can be. */
export const PEAK = 26;
const SPANS = 16;

export interface Pad {
  x0: number;
  x1: number;
  y: number;
  cx: number;
  w: number;
}

export interface Level {
  seed: number;
  level: number;
  pts: Point[]; // the ground, from left to right
  pad: Pad;
  startX: number;
  vx0: number; // the ship's drift at the start
  wind: number; // m/s², to the right
  windPh: number; // initial phase of its swings in strength
  fuel: number; // the full tank, in seconds of burn
}

const wholeLevel = (level: number) => Math.max(1, Math.trunc(level));
const toSixPlaces = (x: number) => Math.round(x * 1e6) / 1e6;

/** The difficulty of a level. From the fifteenth on, it stays the same. */
export function params(level: number) {
  const k = Math.min(wholeLevel(level) - 1, 14);
  return {
    padW: Math.max(5.5, 10 - 0.33 * k),
    margin: Math.max(1.35, 2.2 - 0.06 * k), // factor on the fuel that the test pilot burns
    rough: Math.min(1, 0.25 + 0.06 * k),
    dist: Math.min(24, 4 + 1.8 * k), // least distance from the start to the pad
    wind: level < 4 ? 0 : Math.min(0.35, 0.1 + 0.025 * (level - 4)),
    vx: Math.min(3, 0.25 * k),
  };
}

/** The ground's height at x. Point `i` has to be the first that isn't to the left of x. */
function heightBefore(pts: Point[], i: number, x: number): number {
  if (i === 0) return pts[0].y;
  const from = pts[i - 1];
  if (i === pts.length) return from.y;
  return from.y + ((pts[i].y - from.y) * (x - from.x)) / (pts[i].x - from.x || 1);
}

export function height({ pts }: Pick<Level, "pts">, x: number): number {
  let i = 0;
  while (i < pts.length && pts[i].x < x) i++;
  return heightBefore(pts, i, x);
}

/** The highest ground between two places and 2.5 m beyond them, measured every half metre. */
export function highest({ pts }: Level, xa: number, xb: number): number {
  const end = Math.max(xa, xb) + 2.5;
  let most = 0;
  let i = 0;
  for (let x = Math.min(xa, xb) - 2.5; x <= end; x += 0.5) {
    while (i < pts.length && pts[i].x < x) i++;
    most = Math.max(most, heightBefore(pts, i, x));
  }
  return most;
}

export const windAt = ({ wind, windPh }: Level, t: number): number =>
  wind === 0 ? 0 : wind * (1 + 0.4 * Math.sin(0.9 * t + windPh));

/** A seed's level, with an empty tank. Dailies and saved flights depend on the order of the draws. */
export function terrain(seed: number, level: number): Level {
  const random = seeded(seed >>> 0);
  const { padW, rough, dist, wind, vx } = params(level);
  const hills = drawHills(random, rough);
  const startX = 6 + 36 * random();
  const middle = drawPadMiddle(random, startX, dist, padW / 2);
  const y = clamp(height({ pts: hills }, middle), 3, 6 + 12 * rough);
  const x0 = toSixPlaces(middle - padW / 2);
  const x1 = toSixPlaces(x0 + padW);
  const way = () => (random() < 0.5 ? -1 : 1);
  return {
    seed: seed >>> 0,
    level: wholeLevel(level),
    pts: [
      ...hills.filter(({ x }) => x < x0 - 1.2),
      { x: x0, y },
      { x: x1, y },
      ...hills.filter(({ x }) => x > x1 + 1.2),
    ],
    pad: { x0, x1, y, cx: (x0 + x1) / 2, w: padW },
    startX,
    vx0: vx * way(),
    wind: wind * way(),
    windPh: 6.283 * random(),
    fuel: 0,
  };
}

function drawHills(random: Random, rough: number): Point[] {
  const base = 5 + 4 * random();
  const slow = 0.12 + 0.1 * random();
  const quick = 0.3 + 0.2 * random();
  const slowPhase = 6.283 * random();
  const quickPhase = 6.283 * random();
  return Array.from({ length: SPANS + 1 }, (_, i) => {
    const x = (i * W) / SPANS;
    const waves = 8 * (1 + Math.sin(slow * x + slowPhase)) + 4 * Math.sin(quick * x + quickPhase);
    return { x, y: clamp(base + rough * (waves + 5 * (random() - 0.5)), 2, PEAK) };
  });
}

/** At least `dist` away from the start or, if there is no room for that, as far away as possible. */
function drawPadMiddle(random: Random, startX: number, dist: number, half: number): number {
  const left = 2 + half;
  const right = W - 2 - half;
  const stretches = [
    [left, startX - dist],
    [startX + dist, right],
  ].filter(([from, to]) => from <= to);
  if (stretches.length === 0) return startX - left > right - startX ? left : right;
  const [from, to] = stretches[Math.floor(random() * stretches.length)];
  return from + random() * (to - from);
}
