import { fieldsOf, isWhole } from "./checks";

/** A player's progress through endless levels, and the hints earned on the way. */
export interface Stock {
  level: number; // the next one to play
  hints: number;
  since: number; // levels cleared since the last earned hint
  gap: number; // levels to clear for the next hint
  last: number; // the highest level cleared
}

export const TOP_LEVEL = 1_000_000;

export const progress = (): Stock => ({ level: 1, hints: 3, since: 0, gap: 4, last: 0 });

/** Counts a cleared level, once. Returns how many hints that earns: 0 or 1. */
export function levelDone(stock: Stock, level: number): number {
  if (level <= stock.last) return 0;
  stock.last = level;
  stock.level = Math.max(stock.level, level + 1);
  if (++stock.since < stock.gap) return 0;
  stock.since = 0;
  stock.gap = 5;
  stock.hints++;
  return 1;
}

/**
 * Reads a stored stock. `last` must stay below `level`, or clearing that level would never open the
 * next.
 */
export function readStock(stored: unknown): Stock {
  const { level, hints, since, gap, last } = fieldsOf(stored) ?? {};
  const fresh = progress();
  if (!isWhole(level, 1, TOP_LEVEL) || !isWhole(hints, 0)) return fresh;
  return {
    level,
    hints,
    since: isWhole(since, 0, 4) ? since : fresh.since,
    gap: isWhole(gap, 4, 5) ? gap : fresh.gap,
    last: isWhole(last, 0) ? Math.min(last, level - 1) : fresh.last,
  };
}

/**
 * The seed of a level's board, which is the same for every player: never change the formula. `salt`
 * gives each game its own boards.
 */
export const levelSeed = (level: number, salt: number): number =>
  (Math.imul(level, 2654435761) + salt) >>> 0;
