import { fieldsOf, isWhole } from "./checks";

/** Where a player stands on an endless ladder of levels, and the hints earned on the way. */
export interface Stock {
  level: number; // the next one to play
  hints: number;
  since: number; // levels counted since the last gift
  gap: number; // levels to count for the next one
  last: number; // the highest level counted
}

export const TOP_LEVEL = 1_000_000;

export const progress = (): Stock => ({ level: 1, hints: 3, since: 0, gap: 4, last: 0 });

/** Counts a cleared level, once, and gives the hints that it brings: 1 or 0. */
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

/** Reads a stored stock. `last` stays below the level, or clearing it would never open the next. */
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

/** A level is the same board for every player: never change it. `salt` tells the games apart. */
export const levelSeed = (level: number, salt: number): number =>
  (Math.imul(level, 2654435761) + salt) >>> 0;
