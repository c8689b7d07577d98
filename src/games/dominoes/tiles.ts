import { fieldsOf, isWhole } from "../../game-kit/rules/checks";

/** A domino, with the lower number first. */
export type Tile = [low: number, high: number];

/** The double-six set: 28 tiles, 0-0, 0-1 … 6-6. Every deal depends on this order. */
export function set(): Tile[] {
  const tiles: Tile[] = [];
  for (let low = 0; low <= 6; low++) {
    for (let high = low; high <= 6; high++) tiles.push([low, high]);
  }
  return tiles;
}

export const pips = (t: Tile): number => t[0] + t[1];

export const isDouble = (t: Tile): boolean => t[0] === t[1];

export const handPips = (list: Tile[]): number => list.reduce((sum, t) => sum + pips(t), 0);

/** A string that identifies a tile, for comparisons. */
export const keyOf = (t: Tile): string => t.join("-");

export const isTile = (value: unknown): value is Tile =>
  Array.isArray(value) &&
  value.length === 2 &&
  isWhole(value[0], 0, 6) &&
  isWhole(value[1], value[0], 6);

/** The tile in a stored record of a played tile. */
export const tileOf = (stored: unknown): unknown => fieldsOf(stored)?.t;
