/*
 * Gathers the rules of flight, ground and pilot into one object, and adds saving and restoring. A
 * snapshot holds only the seed, the level, the tank and the ship's motion; `restore` checks these
 * before it builds the terrain again and lays the saved values over a new ship.
 */
import { fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import { seeded } from "../../game-kit/rules/draws";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";
import {
  DT,
  FEET,
  FLOOR,
  G,
  grade,
  HULL,
  LIM,
  type Ship,
  START_Y,
  ship,
  step,
  THRUST,
  TOP,
  TURN,
  touches,
  WALL,
  world,
} from "./flight";
import { height, params, terrain, W, windAt } from "./ground";
import { bot, fly, MAX_T, newLevel } from "./pilot";

/** The levels of a daily's pads. */
const DAILY = [3, 5, 7];
/**
 * `burn` isn't needed here, as each step sets it anew.
 */
const KEPT = ["x", "y", "vx", "vy", "a", "fuel", "t"] as const;

export function LanderEngineFactory() {
  /** The part of a flight that is saved. The ground is rebuilt from its seed. */
  const snapshot = (S: Ship) => ({
    seed: S.L.seed,
    level: S.L.level,
    fuel0: S.L.fuel,
    ...pickNumbers(S, KEPT),
    empty: S.empty,
  });

  /** The flight of a snapshot; null if that is damaged. */
  function restore(saved: unknown): Ship | null {
    const { seed, level, fuel0, empty } = fieldsOf(saved) ?? {};
    const kept = readNumbers(saved, KEPT);
    if (!kept || !isWhole(seed, 0, 2 ** 32 - 1) || !isWhole(level, 1, 9999)) return null;
    // A full tank must hold more than nothing, and the fuel left can't exceed it.
    if (!isNumber(fuel0, Number.MIN_VALUE, 1000) || !isNumber(kept.fuel, 0, fuel0)) return null;
    const { x, y, vx, vy, a, t } = kept;
    if (t < 0 || !isNumber(x, WALL, W - WALL) || y > TOP || Math.abs(a) > Math.PI / 2) return null;
    if (Math.abs(vx) > 100 || Math.abs(vy) > 100) return null;
    // `terrain` returns an empty tank, so the saved size has to replace it. `landed`, `over`,
    // `cause` and `hit` keep a new ship's values.
    const S = { ...ship({ ...terrain(seed, level), fuel: fuel0 }), ...kept, empty: Boolean(empty) };
    // Needs the rebuilt ground, so it comes last: a hull in the ground can't be a flight under
    // way.
    return touches(S, HULL) ? null : S;
  }

  return {
    DT,
    G,
    THRUST,
    TURN,
    W,
    TOP,
    START_Y,
    WALL,
    FLOOR,
    LIM,
    FEET,
    HULL,
    DAILY,
    MAX_T,
    rng: seeded,
    params,
    terrain,
    height,
    windAt,
    ship,
    world,
    step,
    bot,
    fly,
    newLevel,
    grade,
    snapshot,
    restore,
  };
}

export type LanderEngine = ReturnType<typeof LanderEngineFactory>;
