import { clamp } from "../../core/random";
import { height, type Level, PEAK, W, windAt } from "./ground";

export const DT = 1 / 60;
export const G = 1.62;
export const THRUST = 4;
export const TURN = 2.2; // rad/s
/** The ceiling, the ship's height at the start, and the lowest height shown. */
export const TOP = 44;
export const START_Y = 38;
export const FLOOR = -4;
/** The ship keeps this far from both edges. */
export const WALL = 1.6;
/** The limits for a safe landing: tilt in radians, downward speed and sideways speed in m/s. */
export const LIM = { a: (15 * Math.PI) / 180, vy: 2.5, vx: 1.5 };
/** How far the feet are below the ship's centre, and to each side of it. */
export const FOOT_HALF = 1.6;

/** A point of the ship: x to its right, y along its nose. */
type Spot = readonly [x: number, y: number];

export const FEET: Spot[] = [
  [-FOOT_HALF, -FOOT_HALF],
  [FOOT_HALF, -FOOT_HALF],
];
export const HULL: Spot[] = [
  [-1.2, -0.7],
  [1.2, -0.7],
  [0, -1.1],
  [-1, 1.1],
  [1, 1.1],
  [0, 1.7],
];
/** No point of the ship is further than this from its centre. */
const REACH = 2.3;

export type Cause = "rough" | "tilt" | "fast" | "drift";
export type FlightEvent = "empty" | "land" | "crash";

export interface Pose {
  x: number;
  y: number;
  a: number; // tilt, clockwise from upright
}

export interface Ship extends Pose {
  L: Level;
  vx: number;
  vy: number;
  fuel: number; // seconds of burn
  t: number;
  burn: boolean; // whether the engine burned in the last step
  empty: boolean; // the tank has run dry
  landed: boolean;
  over: boolean; // crashed
  cause: Cause | null;
  hit: { vx: number; vy: number; a: number } | null; // speed and tilt when it hit the ground
}

export interface Grade {
  points: number;
  off: number; // 0 at the pad's centre, 1 with a foot on its edge
  soft: number; // 0 for the fastest touchdown allowed, up to 1
  ace: boolean;
}

export const ship = (L: Level): Ship => ({
  L,
  x: L.startX,
  y: START_Y,
  vx: L.vx0,
  vy: 0,
  a: 0,
  fuel: L.fuel,
  t: 0,
  burn: false,
  empty: false,
  landed: false,
  over: false,
  cause: null,
  hit: null,
});

export function world({ x, y, a }: Pose, spot: Spot): [x: number, y: number] {
  const cos = Math.cos(a);
  const sin = Math.sin(a);
  return [x + spot[0] * cos + spot[1] * sin, y - spot[0] * sin + spot[1] * cos];
}

export function touches(S: Ship, spots: Spot[]): boolean {
  if (S.y - REACH > PEAK) return false;
  for (const spot of spots) {
    const place = world(S, spot);
    if (place[1] <= height(S.L, place[0])) return true;
  }
  return false;
}

/** Flies a step. A positive `turn` turns right, a negative one left. */
export function step(S: Ship, turn: number, thrust: boolean): FlightEvent[] {
  const events: FlightEvent[] = [];
  if (S.landed || S.over) return events;
  S.a = clamp(S.a + Math.sign(turn) * TURN * DT, -Math.PI / 2, Math.PI / 2);
  let ax = windAt(S.L, S.t);
  let ay = -G;
  S.burn = thrust && S.fuel > 0;
  if (S.burn) {
    ax += THRUST * Math.sin(S.a);
    ay += THRUST * Math.cos(S.a);
    S.fuel = Math.max(0, S.fuel - DT);
    if (S.fuel === 0 && !S.empty) events.push("empty");
    S.empty ||= S.fuel === 0;
  }
  S.vx += ax * DT;
  S.vy += ay * DT;
  S.x += S.vx * DT;
  S.y += S.vy * DT;
  S.t += DT;
  keepInside(S);
  if (touches(S, FEET) || touches(S, HULL)) events.push(meetGround(S));
  return events;
}

function keepInside(S: Ship): void {
  if (S.y > TOP) S.vy = Math.min(0, S.vy);
  if (S.x < WALL) S.vx = Math.max(0, S.vx);
  if (S.x > W - WALL) S.vx = Math.min(0, S.vx);
  S.y = Math.min(TOP, S.y);
  S.x = clamp(S.x, WALL, W - WALL);
}

function meetGround(S: Ship): FlightEvent {
  S.hit = { vx: S.vx, vy: S.vy, a: S.a };
  S.burn = false;
  S.cause = faultOf(S);
  S.over = S.cause !== null;
  if (S.over) return "crash";
  S.y += S.L.pad.y - Math.min(...FEET.map((foot) => world(S, foot)[1]));
  S.vx = 0;
  S.vy = 0;
  S.landed = true;
  return "land";
}

function faultOf(S: Ship): Cause | null {
  const { x0, x1 } = S.L.pad;
  const isBeside = FEET.map((foot) => world(S, foot)[0]).some((x) => x < x0 || x > x1);
  if (isBeside || touches(S, HULL)) return "rough";
  if (Math.abs(S.a) > LIM.a) return "tilt";
  if (S.vy < -LIM.vy) return "fast";
  return Math.abs(S.vx) > LIM.vx ? "drift" : null;
}

/** How good a landing was; null if the ship hasn't landed. */
export function grade({ L, x, fuel, landed, hit }: Ship): Grade | null {
  if (!landed || !hit) return null;
  const room = Math.max(0.01, L.pad.w / 2 - FOOT_HALF);
  const off = Math.min(1, Math.abs(x - L.pad.cx) / room);
  const soft = 1 - Math.min(1, Math.abs(hit.vy) / LIM.vy);
  return {
    points: Math.round(10 + 5 * L.level + 5 * fuel + 40 * (1 - off) + 40 * soft),
    off,
    soft,
    ace: off < 0.15 && Math.abs(hit.vy) < 1.2 && Math.abs(hit.a) < 0.05,
  };
}
