import {
  type Aim,
  type AimGrid,
  facing,
  flyStep,
  launched,
  type Path,
  scatter,
  searchAim,
} from "../../game-kit/rules/ballistics";
import type { Random } from "../../game-kit/rules/draws";
import { readLevel } from "../../game-kit/rules/levels";
import { type City, GH, gorillaAt, H, type Spot, solid, W } from "./city";

const SPEED_PER_POWER = 4.6;
const MAX_STEPS = 600;
const MARGIN = 60; // how far beside the world a banana can go, as the wind may blow it back
const SAFE_STEPS = 9; // for this many steps it can't hit its thrower
const HOLE_RADIUS = 22;
const GORILLA_HOLE_RADIUS = 42; // if a gorilla is hit

const GRID: AimGrid = {
  angles: [20, 80, 4],
  powers: [20, 98, 3],
  fine: { angle: 4, power: 3, powerStep: 0.5 },
};

/** How much the bot's angle and power scatter. */
export const SPREAD = {
  easy: { a: 7, p: 9 },
  medium: { a: 3.6, p: 4.4 },
  hard: { a: 2.2, p: 2.6 },
};

export interface End extends Spot {
  kind: "building" | "gorilla" | "out";
  who?: number; // the gorilla that was hit
}

export interface Shot {
  path: Path;
  end: End;
}

export const hand = ({ g }: City, seat: number): Spot => ({
  x: g[seat].x + 8 * facing(seat),
  y: g[seat].y - 36,
});

/** Simulates a throw. Records the positions in `path`, if given; the bot's search doesn't need them. */
function fly(city: City, seat: number, angle: number, power: number, path?: Path): End {
  const banana = launched(hand(city, seat), seat, angle, power * SPEED_PER_POWER);
  path?.push([banana.x, banana.y]);
  for (let step = 0; step < MAX_STEPS; step++) {
    flyStep(banana, city.wind);
    const { x, y } = banana;
    path?.push([x, y]);
    if (x < -MARGIN || x > W + MARGIN || y > H) break;
    if (y < 0) continue;
    const who = gorillaAt(city, x, y);
    if (who >= 0 && (who !== seat || step >= SAFE_STEPS)) return { kind: "gorilla", x, y, who };
    if (solid(city, x, y)) return { kind: "building", x, y };
  }
  return { kind: "out", x: banana.x, y: banana.y };
}

export function shoot(city: City, seat: number, angle: number, power: number): Shot {
  const path: Path = [];
  return { path, end: fly(city, seat, angle, power, path) };
}

/** Adds the hole that a throw makes. */
export function apply(city: City, { kind, x, y }: End): void {
  if (kind === "out") return;
  city.holes.push({
    x: Math.round(x),
    y: Math.round(y),
    r: kind === "gorilla" ? GORILLA_HOLE_RADIUS : HOLE_RADIUS,
  });
}

/** The aim that comes closest to the other gorilla, at a distance of `d`. */
export function best(city: City, seat: number) {
  const target = city.g[1 - seat];
  const { angle, power, score, hit } = searchAim(GRID, (...aim) => {
    const { x, y, who } = fly(city, seat, ...aim);
    if (who === seat) return { score: -1e6, hit: false };
    if (who !== undefined) return { score: -0.01 * Math.abs(x - target.x), hit: true };
    return { score: -Math.hypot(x - target.x, y - (target.y - GH / 2)), hit: false };
  });
  return { angle, power, d: -score, hit };
}

const HIGH_THROWS = [64, 56, 48]; // some of the angles that `best` tries

/** Whether `best` finds a hit. Tries high throws first, which usually saves the full search. */
export function canHit(city: City, seat: number): boolean {
  const [weakest, strongest, step] = GRID.powers;
  for (const angle of HIGH_THROWS) {
    for (let power = strongest; power >= weakest; power -= step) {
      if (fly(city, seat, angle, power).who === 1 - seat) return true;
    }
  }
  return best(city, seat).hit;
}

/** The bot's aim. It gets more accurate with every miss in a round. */
export const botAim = (
  city: City,
  seat: number,
  level: string,
  misses: number,
  random: Random,
): Aim =>
  scatter(
    best(city, seat),
    SPREAD[readLevel(level)],
    random,
    Math.max(0.35, 0.75 ** (misses || 0)),
  );
