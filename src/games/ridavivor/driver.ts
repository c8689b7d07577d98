import { type Level, readLevel } from "../../game-kit/rules/levels";
import { ground } from "./course";
import { newGame, type Run, step } from "./drive";
import { angleOf } from "./exact-angles";

/** The distance to the flag in a race. */
export const RACE = 1500;
const RACE_TIME_LIMIT = 600; // seconds; after that, a bot gives up
const MAX_TRIES = 12;

/** How fast the bot of a race may enter a steep drop, and its top speed, in m/s. */
const PACE = {
  easy: { down: 8, cap: 9 },
  medium: { down: 11, cap: 12 },
  hard: { down: 14, cap: 99 },
};
/** The driver without a level, which tests the daily roads. */
const STEADY = { down: 11, cap: Number.POSITIVE_INFINITY };

/** The bot's pedal: 1 for gas, -1 for brake, 0 for neither. No level means the steady driver. */
export function botControl(S: Run, level?: unknown): number {
  if (!S.touch[0] && !S.touch[1]) return steerInAir(S, Boolean(level));
  const { down, cap } = level ? PACE[readLevel(level)] : STEADY;
  const slope = ground(S, S.x + 1.5).s;
  const lift = S.a - angleOf(slope); // angle of the nose above the ground ahead
  if (lift > 0.55) return S.w > 0 ? -1 : 0;
  if (lift > 0.4 && S.w > 0.6) return 0;
  const speed = Math.sqrt(S.vx * S.vx + S.vy * S.vy);
  return (slope < -0.45 && speed > down) || speed > cap ? 0 : 1;
}

/** Turns the car to match the ground where it will land. */
function steerInAir(S: Run, isRacing: boolean): number {
  const landing = angleOf(ground(S, S.x + 0.4 * S.vx).s);
  // the buggy's steady driver ignores how fast it is turning: the daily roads depend on that
  const isAhead = isRacing || S.cp.vmax > 15;
  const lift = S.a + (isAhead ? 0.15 * S.w : 0) - landing;
  if (lift > 0.2) return -1;
  return lift < -0.25 ? 1 : 0;
}

/** How a road will be driven, and how far. Without a level, the steady driver tests it. */
export interface Plan {
  finish: number;
  scene?: unknown;
  car?: unknown;
  level?: unknown;
  tries?: number;
}

/**
 * Searches for a road on which the bot reaches the flag, beginning with the one for `seed`. Call
 * `drive` until it returns the seed of a road; each call plays up to `steps` steps. If every try
 * fails, it returns the first road.
 */
export function searchRoad(seed: number, { finish, scene, car, level, tries }: Plan) {
  const longest = level ? RACE_TIME_LIMIT : 300;
  let left = tries || MAX_TRIES;
  let S = newGame(seed, finish, scene, car);

  function drive(steps: number): number | null {
    for (let i = 0; i < steps; i++) {
      if (S.won) return S.seed;
      if (!S.over && S.t < longest) step(S, botControl(S, level));
      else if (--left > 0) S = newGame(S.seed + 7919, finish, scene, car);
      else return seed >>> 0;
    }
    return null;
  }

  return { drive };
}

export const courseSeed = (
  seed: number,
  finish: number,
  tries?: number,
  scene?: unknown,
  car?: unknown,
  level?: unknown,
): number =>
  searchRoad(seed, { finish, tries, scene, car, level }).drive(Number.POSITIVE_INFINITY) ?? seed;

/** Plays a bot's race to its end. */
export function driveOn(S: Run, level: Level): void {
  while (!S.over && !S.won && S.t < RACE_TIME_LIMIT) step(S, botControl(S, level));
}
