import { type Fields, isList, isWhole } from "./checks";

/** The number that wins a game of merging. */
export const GOAL = 2048;

/** What every move of such a game tells. */
export interface MergeTurn {
  gain: number;
  reached: boolean; // it has made the game's first number of `GOAL` or more
  over: boolean; // no move is left
}

/** The biggest number of a board; 0 on an empty one. */
export const maxTile = (board: readonly number[]): number => Math.max(...board);

/** A power of two from 2 to `most`. */
export const isTile = (value: unknown, most: number): value is number =>
  isWhole(value, 2, most) && (value & (value - 1)) === 0;

/** So many cells, each with 0 or such a number. */
export const isTileBoard = (value: unknown, cells: number, most: number): value is number[] =>
  isList(value, (cell): cell is number => cell === 0 || isTile(cell, most)) &&
  value.length === cells;

/** Whether a stored game has a score, a seed, and a count of its moves under that name. */
export const hasCounts = (saved: Fields, moves: string): boolean =>
  isWhole(saved.score, 0) && isWhole(saved[moves], 0) && Number.isInteger(saved.seed);
