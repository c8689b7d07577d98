import { clamp } from "../../core/random";
import { drawWind } from "../../game-kit/rules/ballistics";
import { fieldsOf, isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";

// Size of the world. y increases downwards, and the ground is at H.
export const W = 640;
export const H = 560;
// Width and height of the part of a gorilla that can be hit.
export const GW = 28;
export const GH = 30;
/** The strongest wind. */
export const WIND = 40;

const MIN_WIDTH = 56; // of a building

export interface Spot {
  x: number;
  y: number;
}

export interface Building {
  x: number; // left edge
  w: number;
  h: number;
  c: number; // index of its colour, 0 to 2
  s: number; // seed for its lit windows
}

export interface Hole extends Spot {
  r: number;
}

export interface City {
  b: Building[]; // from left to right, without gaps
  g: Spot[]; // the gorillas' feet
  wind: number; // positive to the right
  holes: Hole[];
}

export function city(random: Random): City {
  const below = (n: number) => Math.floor(random() * n);
  const b: Building[] = [];
  for (let x = 0; x < W; x += b[b.length - 1].w) {
    const drawn = MIN_WIDTH + below(40);
    const w = W - x - drawn < MIN_WIDTH ? W - x : drawn;
    b.push({ x, w, h: 110 + below(270), c: below(3), s: below(1e9) });
  }
  const homes = [b[1], b[b.length - 2]];
  for (const home of homes) home.h = clamp(home.h, 140, 300);

  // buildings between the gorillas must not block every throw
  const limitHeight = (building: Building, max: number) => {
    building.h = Math.min(building.h, max);
  };
  limitHeight(b[2], homes[0].h + 50);
  limitHeight(b[b.length - 3], homes[1].h + 50);
  for (const between of b.slice(3, -3)) {
    limitHeight(between, Math.max(homes[0].h, homes[1].h) + 120);
  }

  const g = homes.map(({ x, w, h }) => ({ x: x + w / 2, y: H - h }));
  return { b, g, wind: drawWind(random, WIND), holes: [] };
}

/** Whether a point is in a building or the ground. */
export function solid({ b, holes }: City, x: number, y: number): boolean {
  if (y >= H) return true;
  if (x < 0 || x >= W) return false;
  let i = 0;
  while (x >= b[i].x + b[i].w) i++;
  if (y < H - b[i].h) return false;
  return !holes.some((hole) => (x - hole.x) ** 2 + (y - hole.y) ** 2 < hole.r ** 2);
}

/** The seat of the gorilla at a point, or -1. */
export function gorillaAt({ g }: City, x: number, y: number): number {
  for (let seat = 0; seat < 2; seat++) {
    if (Math.abs(x - g[seat].x) <= GW / 2 && y >= g[seat].y - GH && y <= g[seat].y) return seat;
  }
  return -1;
}

function isSpot(stored: unknown): stored is Spot {
  const { x, y } = fieldsOf(stored) ?? {};
  return isNumber(x, -W, 2 * W) && isNumber(y, 0, H);
}

const isHole = (stored: unknown): stored is Hole =>
  isSpot(stored) && isNumber(fieldsOf(stored)?.r, 0, W);

function isBuilding(stored: unknown): stored is Building {
  const { x, w, h, c, s } = fieldsOf(stored) ?? {};
  return isWhole(x, 0) && isWhole(w, 1) && isWhole(h, 1, H) && isWhole(c, 0, 2) && isWhole(s, 0);
}

export function isCity(stored: unknown): stored is City {
  const { b, g, wind, holes } = fieldsOf(stored) ?? {};
  return (
    isList(b, isBuilding) &&
    b[0]?.x === 0 &&
    b.every(({ x, w }, i) => x + w === (b[i + 1]?.x ?? W)) &&
    isList(g, isSpot) &&
    g.length === 2 &&
    isNumber(wind, -WIND, WIND) &&
    isList(holes, isHole)
  );
}
