import { Tavrin } from "../../core/tavrin";
import { type Fields, fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import { drawSeed } from "../../game-kit/rules/draws";
import { about } from "./about";
import type { FloodEngine } from "./engine";
import { type Level, SPEED_NAMES, type Speed } from "./level";

/** Cleared levels needed to win a daily. */
export const DAILY_WIN = 3;

/** What a run carries over from level to level, besides the score. */
export interface RunRecord {
  daily: string | null; // the day, if the run is a daily
  speed: Speed;
  cleared: number; // levels cleared
  bestFill: number; // the most cells filled in a single level
}

export interface Flood {
  run: RunRecord;
  level: Level;
}

/** `ready`: the level starts with the first tap. `between`: the next tap brings the next level. */
export type Mode = "ready" | "play" | "paused" | "between" | "end";

export function modeOf({ over, passed, cd, cd0, placed }: Level, isWaiting: boolean): Mode {
  if (over) return passed ? "between" : "end";
  if (!isWaiting) return "play";
  return cd < cd0 || placed > 0 ? "paused" : "ready";
}

/** The seed of a level. In a daily, level n uses the nth random number of the day. */
function seedFor(day: string | null, number: number): number {
  if (day === null) return drawSeed();
  const { rng } = Tavrin.daily(about.id, day);
  for (let passed = 1; passed < number; passed++) rng();
  return drawSeed(rng);
}

export function buildLevel(
  engine: FloodEngine,
  run: RunRecord,
  number: number,
  score: number,
): Level {
  for (let seed = seedFor(run.daily, number); ; seed++) {
    const level = engine.level(number, seed, run.speed, score);
    if (level) return level;
  }
}

/** Reads the saved run of the page's day, or returns null if it is damaged. */
export function readRun(engine: FloodEngine, saved: Fields, daily: string | null): Flood | null {
  const { speed: storedSpeed, cleared, bestFill } = fieldsOf(saved.run) ?? {};
  const speed = SPEED_NAMES.find((name) => name === storedSpeed);
  const level = engine.restore(saved.S);
  if (!level || !speed || !isWhole(cleared, 0) || level.over !== (saved.between === true)) {
    return null;
  }
  const { head, spill, over, crosses, replaced, placed, t } = level;
  const hasValidWater = (!head || engine.DIRS.includes(head.to)) && (over || spill === null);
  if (!hasValidWater || ![crosses, replaced, placed, t].every((count) => isNumber(count))) {
    return null;
  }
  return { run: { daily, speed, cleared, bestFill: isWhole(bestFill, 0) ? bestFill : 0 }, level };
}
