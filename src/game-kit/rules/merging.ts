import { type Fields, isList, isWhole } from "./checks";

/** The tile that wins a game of merging numbers. */
export const GOAL = 2048;

/** What a move in such a game returns. */
export interface MergeTurn {
  gain: number;
  reached: boolean; // it made the game's first tile of `GOAL` or more
  over: boolean; // no move is left
}

/** The highest tile on a board; 0 on an empty one. */
export const maxTile = (board: readonly number[]): number => Math.max(...board);

/** Whether this is a power of two from 2 to `most`. */
export const isTile = (value: unknown, most: number): value is number =>
  isWhole(value, 2, most) && (value & (value - 1)) === 0;

/** Whether this is a board of `cells` cells, each with 0 or a valid tile. */
export const isTileBoard = (value: unknown, cells: number, most: number): value is number[] =>
  isList(value, (cell): cell is number => cell === 0 || isTile(cell, most)) &&
  value.length === cells;

/** Whether a stored game has a score, a seed, and a count of moves in the field named `moves`. */
export const hasCounts = (saved: Fields, moves: string): boolean =>
  isWhole(saved.score, 0) && isWhole(saved[moves], 0) && Number.isInteger(saved.seed);
