import { fieldsOf, isWhole } from "../../game-kit/rules/checks";
import { LEVELS } from "./levels";

export interface Progress {
  unlocked: number; // number of levels that can be played
  best: Record<number, { stars: number; score: number }>; // by level, each the best of any run
  complete: boolean; // whether the last level has been cleared
}

/** Reads a stored record, keeping whatever is usable. */
export function readProgress(stored: unknown): Progress {
  const { unlocked, best, complete } = fieldsOf(stored) ?? {};
  const progress: Progress = {
    unlocked: isWhole(unlocked, 1, LEVELS.length) ? unlocked : 1,
    best: {},
    complete: complete === true,
  };
  LEVELS.forEach((_, level) => {
    const entry = fieldsOf(fieldsOf(best)?.[level]);
    if (!entry) return;
    progress.best[level] = {
      stars: isWhole(entry.stars, 0, 3) ? entry.stars : 0,
      score: isWhole(entry.score, 0) ? entry.score : 0,
    };
  });
  return progress;
}

/** Returns the new record after a level was cleared. */
export function recordClear(
  before: unknown,
  level: number,
  stars: number,
  score: number,
): Progress {
  const { unlocked, best, complete } = readProgress(before);
  best[level] = {
    stars: Math.max(best[level]?.stars ?? 0, stars),
    score: Math.max(best[level]?.score ?? 0, score),
  };
  return {
    unlocked: Math.min(LEVELS.length, Math.max(unlocked, level + 2)),
    best,
    complete: complete || level === LEVELS.length - 1,
  };
}
