import { type Fields, fieldsOf, isList, isWhole, oneOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";

/**
 * `fen` is the position before the opponent's move, without the move counters. `line` is in UCI and
 * starts with that move. `tag` is "m1" to "m4" if the line ends in mate, otherwise empty.
 */
export type PuzzleRow = [id: string, fen: string, line: string, rating: number, tag: string];

/** The puzzles of each tier, lowest rating first. Dailies and saved sets depend on this order. */
export type PuzzleList = Record<Level, PuzzleRow[]>;

export type PuzzleItem = [tier: Level, index: number];

export interface PuzzleSet {
  tier: Level;
  items: PuzzleItem[];
  k: number; // index of the current item
  results: number[]; // for each finished puzzle: 1 if it was solved, otherwise 0
  daily: string | null; // day key
}

/** By tier: the index of the row that its next set starts with. */
export type Progress = Record<Level, number>;

const SET_LENGTH = 5;

/** Prefix of the ids of all puzzles that our engine found. */
export const OWN_MARK = "TV";

export const isOwnList = (list: PuzzleList) =>
  LEVELS.every((tier) => list[tier].every(([id]) => id.startsWith(OWN_MARK)));

export function readProgress(stored: unknown): Progress {
  const { easy, medium, hard } = fieldsOf(stored) ?? {};
  const row = (index: unknown) => (isWhole(index, 0) ? index : 0);
  return { easy: row(easy), medium: row(medium), hard: row(hard) };
}

export function nextSet(list: PuzzleList, tier: Level, progress: Progress): PuzzleSet {
  const itemAt = (j: number): PuzzleItem => [tier, (progress[tier] + j) % list[tier].length];
  const items = Array.from({ length: SET_LENGTH }, (_, j) => itemAt(j));
  return { tier, items, k: 0, results: [], daily: null };
}

/** Returns a daily's set. Each tier takes one draw, easiest first. */
export function dailySet(list: PuzzleList, day: string, random: () => number): PuzzleSet {
  const draw = (tier: Level): PuzzleItem => [tier, Math.floor(random() * list[tier].length)];
  return { tier: "medium", items: LEVELS.map(draw), k: 0, results: [], daily: day };
}

/** Reads a saved set; null if it is damaged or refers to rows that the list doesn't have. */
export function readSet(list: PuzzleList, saved: Fields, daily: string | null): PuzzleSet | null {
  const { tier, items, k, results } = saved;
  const isItem = (item: unknown): item is PuzzleItem =>
    Array.isArray(item) &&
    LEVELS.some((known) => item[0] === known && isWhole(item[1], 0, list[known].length - 1));
  if (!isList(items, isItem) || !isWhole(k, 0, items.length - 1)) return null;
  if (!isList(results, (result): result is number => isWhole(result, 0, 1))) return null;
  if (results.length < k || results.length > k + 1) return null;
  return { tier: oneOf(LEVELS, tier, "easy"), items, k, results: results.slice(0, k), daily };
}
