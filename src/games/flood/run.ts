import { Tavrin } from "../../core/tavrin";
import { type Fields, fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import { drawSeed } from "../../game-kit/rules/draws";
import { about } from "./about";
import type { FloodEngine } from "./engine";
import { type Level, SPEED_NAMES, type Speed } from "./level";

/** The levels that win a daily. */
export const DAILY_WIN = 3;

/** What a run keeps from level to level, besides the score. */
export interface RunRecord {
  daily: string | null; // its day
  speed: Speed;
  cleared: number; // levels
  bestFill: number; // the most cells filled in one of them
}

export interface Flood {
  run: RunRecord;
  level: Level;
}

/** A level waits for its first tap in `ready`, and the next one in `between`. */
export type Mode = "ready" | "play" | "paused" | "between" | "end";

export function modeOf({ over, passed, cd, cd0, placed }: Level, isWaiting: boolean): Mode {
  if (over) return passed ? "between" : "end";
  if (!isWaiting) return "play";
  return cd < cd0 || placed > 0 ? "paused" : "ready";
}

/** A daily's level takes the day's draw of its own number. */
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

/** Reads the saved run of a page's day; null when it is damaged. */
export function readRun(engine: FloodEngine, saved: Fields, daily: string | null): Flood | null {
  const { speed: storedSpeed, cleared, bestFill } = fieldsOf(saved.run) ?? {};
  const speed = SPEED_NAMES.find((name) => name === storedSpeed);
  const level = engine.restore(saved.S);
  if (!level || !speed || !isWhole(cleared, 0) || level.over !== (saved.between === true)) {
    return null;
  }
  const { head, spill, over, crosses, replaced, placed, t } = level;
  const flows = (!head || engine.DIRS.includes(head.to)) && (over || spill === null);
  if (!flows || ![crosses, replaced, placed, t].every((count) => isNumber(count))) return null;
  return { run: { daily, speed, cleared, bestFill: isWhole(bestFill, 0) ? bestFill : 0 }, level };
}
