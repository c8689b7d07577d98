import { clamp } from "../../core/random";
import { FOOT_HALF, G, type Ship, ship, step, THRUST } from "./flight";
import { highest, type Level, params, terrain, windAt } from "./ground";

/** The longest test flight, in seconds. */
export const MAX_T = 45;
const TRIES = 80;
const TEST_TANK = 1e6;

/** The speeds that the test pilot aims for: first over the hills to the pad, then down onto it. */
function wantedSpeeds({ L, x, y, vx }: Ship): { vx: number; vy: number } {
  const dx = L.pad.cx - x;
  const altitude = y - FOOT_HALF - L.pad.y;
  const isCruising = altitude < 6 ? Math.abs(dx) > 1 : Math.abs(dx) > 0.5 || Math.abs(vx) > 0.8;
  if (!isCruising) {
    const sink = altitude < 2.5 ? 0.8 : clamp(0.6 + 0.3 * altitude, 0.6, 4);
    return { vx: clamp(0.45 * dx, -1, 1), vy: -sink };
  }
  const clear = highest(L, x, L.pad.cx) + FOOT_HALF + 4;
  return {
    vx: clamp(0.45 * dx, -4, 4) * (y < clear - 1 ? 0.4 : 1),
    vy: clamp(0.8 * (clear + 1 - y), -2.5, 2),
  };
}

/** Limits the tilt. Near the ground, the pilot only leans into the wind, and little enough to land. */
function safeTilt({ L, x, y }: Ship, tilt: number, wind: number): number {
  if (y - FOOT_HALF - highest(L, x, x) >= 4) return clamp(tilt, -0.6, 0.6);
  const lean = Math.atan2(-wind, G);
  return clamp(clamp(tilt, lean - 0.1, lean + 0.1), -0.22, 0.22);
}

/** The test pilot's input for the next step. It has the same controls as a player. */
export function bot(S: Ship): { turn: number; thrust: boolean } {
  const wanted = wantedSpeeds(S);
  const wind = windAt(S.L, S.t);
  const ax = 1.4 * (wanted.vx - S.vx) - wind;
  const ay = 1.6 * (wanted.vy - S.vy) + G;
  const toTurn = safeTilt(S, Math.atan2(ax, Math.max(ay, 0.4)), wind) - S.a;
  return {
    turn: Math.abs(toTurn) > 0.02 ? Math.sign(toTurn) : 0,
    thrust: ax * Math.sin(S.a) + ay * Math.cos(S.a) > 0.5 * THRUST,
  };
}

export function fly(S: Ship, maxT: number): Ship {
  while (!S.landed && !S.over && S.t < maxT) {
    const { turn, thrust } = bot(S);
    step(S, turn, thrust);
  }
  return S;
}

const nextSeed = (seed: number, i: number) =>
  (Math.imul(seed ^ 0x9e3779b9, 2654435761) + i + 1) >>> 0;

/**
 * The first level, starting from a seed, on which the test pilot can land. Its tank holds more than
 * the pilot burned.
 */
export function newLevel(seed: number, level: number): Level {
  let L = terrain(seed, level);
  for (let i = 0; i < TRIES; i++) {
    if (i > 0) L = terrain(nextSeed(L.seed, i - 1), level);
    const test = ship(L);
    test.fuel = TEST_TANK;
    if (!fly(test, MAX_T).landed) continue;
    const used = TEST_TANK - test.fuel; // counting steps instead would round some tanks differently
    L.fuel = Math.ceil(Math.max(used * params(level).margin, used + 4) * 10) / 10;
    break;
  }
  return L;
}
