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

const SPEED = 4.6; // for a point of power
const MAX_STEPS = 600;
const MARGIN = 60; // beside the world, from where the wind may still bring it back
const OWN_STEPS = 9; // in which it passes through its thrower
const HOLE = 22;
const BIG = 42; // the hole of a gorilla that is hit

const GRID: AimGrid = {
  angles: [20, 80, 4],
  powers: [20, 98, 3],
  fine: { angle: 4, power: 3, powerStep: 0.5 },
};

/** The bot's scatter of angle and power. */
export const SPREAD = {
  easy: { a: 7, p: 9 },
  medium: { a: 3.6, p: 4.4 },
  hard: { a: 2.2, p: 2.6 },
};

export interface End extends Spot {
  kind: "building" | "gorilla" | "out";
  who?: number; // the gorilla
}

export interface Shot {
  path: Path;
  end: End;
}

export const hand = ({ g }: City, seat: number): Spot => ({
  x: g[seat].x + 8 * facing(seat),
  y: g[seat].y - 36,
});

/** Notes its places in `path`; the bot's search does without. */
function fly(c: City, seat: number, angle: number, power: number, path?: Path): End {
  const banana = launched(hand(c, seat), seat, angle, power * SPEED);
  path?.push([banana.x, banana.y]);
  for (let step = 0; step < MAX_STEPS; step++) {
    flyStep(banana, c.wind);
    const { x, y } = banana;
    path?.push([x, y]);
    if (x < -MARGIN || x > W + MARGIN || y > H) break;
    if (y < 0) continue;
    const who = gorillaAt(c, x, y);
    if (who >= 0 && (who !== seat || step >= OWN_STEPS)) return { kind: "gorilla", x, y, who };
    if (solid(c, x, y)) return { kind: "building", x, y };
  }
  return { kind: "out", x: banana.x, y: banana.y };
}

export function shoot(c: City, seat: number, angle: number, power: number): Shot {
  const path: Path = [];
  return { path, end: fly(c, seat, angle, power, path) };
}

/** Makes the hole of a throw. */
export function apply(c: City, { kind, x, y }: End): void {
  if (kind === "out") return;
  c.holes.push({ x: Math.round(x), y: Math.round(y), r: kind === "gorilla" ? BIG : HOLE });
}

/** The aim that comes nearest to the other gorilla; `d` is how near. */
export function best(c: City, seat: number) {
  const target = c.g[1 - seat];
  const { angle, power, score, hit } = searchAim(GRID, (...aim) => {
    const { x, y, who } = fly(c, seat, ...aim);
    if (who === seat) return { score: -1e6, hit: false };
    if (who !== undefined) return { score: -0.01 * Math.abs(x - target.x), hit: true };
    return { score: -Math.hypot(x - target.x, y - (target.y - GH / 2)), hit: false };
  });
  return { angle, power, d: -score, hit };
}

const HIGH_THROWS = [64, 56, 48]; // of the angles that `best` tries

/** Whether `best` finds a hit. One of its high throws mostly shows that without a whole search. */
export function canHit(c: City, seat: number): boolean {
  const [weakest, strongest, step] = GRID.powers;
  for (const angle of HIGH_THROWS) {
    for (let power = strongest; power >= weakest; power -= step) {
      if (fly(c, seat, angle, power).who === 1 - seat) return true;
    }
  }
  return best(c, seat).hit;
}

/** Every miss of a round steadies the bot's hand. */
export const botAim = (c: City, seat: number, level: string, misses: number, random: Random): Aim =>
  scatter(best(c, seat), SPREAD[readLevel(level)], random, Math.max(0.35, 0.75 ** (misses || 0)));
