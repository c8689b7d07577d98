import { clamp } from "../../core/random";

/** The car's x at the start, where distances count from. Lengths are in metres, and y points up. */
export const START = 4;
/** There is a height for every metre; the first is this far before x = 0. */
const ORIGIN = 40;
const CAN_HEIGHT = 0.55; // above the ground
const ROW_GAP = 64; // between rows of coins
const ROW_COINS = 5;

/** Metres per bump, the steepest slope it can be on, and its least distance to a fuel can. */
export const BUMP_GAP = 150;
export const BUMP_FLAT = 0.3;
export const BUMP_CAN = 10;
const BUMP_SEARCH = 35; // how far it can be moved to find a suitable place

export interface Bump {
  x: number;
  kind: "rock" | "branch";
}

export interface Pickup {
  kind: "fuel" | "coin";
  id: string;
  x: number;
  y: number;
}

/** A road. It depends only on its seed, and is generated as far as it has been looked at. */
export interface Course {
  seed: number;
  ter: {
    c: number[]; // the height at every metre
    p: number[]; // the same, smoothed
  };
  fx: number[]; // positions of the fuel cans
  bx: (Bump | null)[]; // the bumps; null for one that found no place
  got: Record<string, 1>; // ids of the pickups that were taken
}

/** A point of the ground: its height, and its slope in metres of rise per metre. */
export interface Ground {
  h: number;
  s: number;
}

/** The random number from 0 to below 1 that a seed has for `i`. */
export function hash(seed: number, i: number): number {
  let x = seed ^ Math.imul(i, 0x9e3779b1);
  x = Math.imul(x, 0x85ebca6b);
  x = Math.imul(x ^ (x >>> 13), 0xc2b2ae35);
  return ((x ^ (x >>> 16)) >>> 0) / 2 ** 32;
}

const smooth = (t: number) => t * t * (3 - 2 * t);

/** How hard the road is at x, from 0 at the start to 1. */
export const hard = (x: number): number => clamp(x / 2000, 0, 1);

export const maxSlope = (x: number): number => 0.6 + 0.5 * hard(x);

function noise(seed: number, octave: number, t: number): number {
  const i = Math.floor(t);
  const a = 2 * hash(seed + 7919 * octave, i) - 1;
  const b = 2 * hash(seed + 7919 * octave, i + 1) - 1;
  return a + (b - a) * smooth(t - i);
}

/** Hills in three sizes, which grow with the distance. */
function rawHills(seed: number, x: number): number {
  const d = hard(x);
  const large = (4 + 12 * d) * noise(seed, 1, x / 46);
  const middling = (1.6 + 4.5 * d) * noise(seed, 2, x / 16);
  const small = (0.2 + 0.7 * d) * noise(seed, 3, x / 6);
  return smooth(clamp((x - 12) / 60, 0, 1)) * (large + middling + small);
}

/** Generates the heights up to an index. Smoothed ones average two metres on either side. */
function grow({ seed, ter: { c, p } }: Course, index: number): void {
  while (c.length <= index + 3) {
    const x = c.length - ORIGIN;
    if (x <= 0) c.push(x < -14 ? 0.35 * (-x - 14) ** 2 : 0);
    else {
      const last = c[c.length - 1];
      c.push(last + clamp(rawHills(seed, x) - last, -maxSlope(x), maxSlope(x)));
    }
  }
  while (p.length <= index + 1) {
    const from = Math.max(0, p.length - 2);
    let sum = 0;
    for (let i = from; i <= p.length + 2; i++) sum += c[i];
    p.push(sum / (p.length + 3 - from));
  }
}

function pointAt(S: Course, j: number): number {
  if (j < 0) return S.ter.c[0] + 0.35 * j * j; // the wall behind the start continues
  return S.ter.p[j];
}

/** The ground at x. It is a smooth curve, so that wheels never hit a corner. */
export function ground(S: Course, x: number): Ground {
  const u = x + ORIGIN;
  const j = Math.floor(u);
  const t = u - j;
  if (S.ter.p.length < j + 3 || S.ter.p.length === 0) grow(S, Math.max(0, j + 2));
  const p0 = pointAt(S, j - 1);
  const p1 = pointAt(S, j);
  const p2 = pointAt(S, j + 1);
  const p3 = pointAt(S, j + 2);
  const a = -0.5 * p0 + 1.5 * p1 - 1.5 * p2 + 0.5 * p3;
  const b = p0 - 2.5 * p1 + 2 * p2 - 0.5 * p3;
  const c = -0.5 * p0 + 0.5 * p2;
  return { h: ((a * t + b) * t + c) * t + p1, s: (3 * a * t + 2 * b) * t + c };
}

export const height = (S: Course, x: number): number => ground(S, x).h;

/** The position of fuel can `n`. */
export function fuelAt({ seed, fx }: Course, n: number): number {
  while (fx.length <= n) {
    const i = fx.length;
    const shift = 40 * (hash(seed + 31, i) - 0.5);
    const from = i === 0 ? 110 : fx[i - 1] + 160 + 260 * hard(fx[i - 1]);
    fx.push(Math.round(from + shift));
  }
  return fx[n];
}

/** The position of the can nearest to x; the earlier one on a tie. */
function nearestFuel(S: Course, x: number): number {
  let n = 0;
  while (fuelAt(S, n + 1) < x) n++;
  const before = fuelAt(S, n);
  const after = fuelAt(S, n + 1);
  return Math.abs(after - x) < Math.abs(before - x) ? after : before;
}

const coinRow = (S: Course, n: number) => Math.round(45 + ROW_GAP * n + 24 * hash(S.seed + 57, n));

/** The pickups between two positions, and up to 2 m beyond them. */
export function pickups(S: Course, x0: number, x1: number): Pickup[] {
  const found: Pickup[] = [];
  for (let n = 0; fuelAt(S, n) < x1 + 2; n++) {
    const x = fuelAt(S, n);
    if (x < x0 - 2 || S.got[`f${n}`]) continue;
    found.push({ kind: "fuel", id: `f${n}`, x, y: height(S, x) + CAN_HEIGHT });
  }
  for (let row = Math.max(0, Math.floor((x0 - 70) / ROW_GAP)); coinRow(S, row) < x1 + 2; row++) {
    for (let column = 0; column < ROW_COINS; column++) {
      const x = coinRow(S, row) + 1.6 * column;
      if (x < x0 - 2 || x > x1 + 2) continue;
      const id = `c${ROW_COINS * row + column}`;
      if (S.got[id] || Math.abs(nearestFuel(S, x) - x) < 3) continue;
      const arch = 0.35 * Math.sin((column * Math.PI) / 4);
      found.push({ kind: "coin", id, x, y: height(S, x) + 0.9 + arch });
    }
  }
  return found;
}

function bumpFits(S: Course, x: number): boolean {
  for (let near = x - 3; near <= x + 3; near++) {
    if (Math.abs(ground(S, near).s) > BUMP_FLAT) return false;
  }
  return Math.abs(nearestFuel(S, x) - x) >= BUMP_CAN;
}

function bumpAt(S: Course, n: number): Bump | null {
  while (S.bx.length <= n) S.bx.push(placeBump(S, S.bx.length));
  return S.bx[n];
}

/** Finds the suitable place nearest to a random one; the one further along on a tie. */
function placeBump(S: Course, n: number): Bump | null {
  const middle = Math.round(80 + BUMP_GAP * n + 60 * (hash(S.seed + 91, n) - 0.5));
  const kind = hash(S.seed + 92, n) < 0.5 ? "rock" : "branch";
  for (let away = 0; away <= BUMP_SEARCH; away++) {
    for (const x of [middle + away, middle - away]) if (bumpFits(S, x)) return { x, kind };
  }
  return null;
}

/** The bumps between two positions, and up to 1 m beyond them. */
export function bumps(S: Course, x0: number, x1: number): Bump[] {
  const found: Bump[] = [];
  for (let n = Math.max(0, Math.floor((x0 - 120) / BUMP_GAP)); BUMP_GAP * n + 10 <= x1 + 1; n++) {
    const bump = bumpAt(S, n);
    if (bump && bump.x >= x0 - 1 && bump.x <= x1 + 1) found.push(bump);
  }
  return found;
}
