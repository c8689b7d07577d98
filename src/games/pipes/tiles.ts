/** The sides on which a tile's pipe is open, as a combination of the bits N, E, S and W. */
export type Mask = number;

export const N = 1; // up
export const E = 2;
export const S = 4;
export const W = 8;
/** Clockwise. A "side index" is an index in this list; the opposite side is two further on. */
export const DIRS = [N, E, S, W];

/** The mask after k clockwise quarter turns; a negative k turns anticlockwise. */
export function rot(mask: Mask, k: number): Mask {
  const turned = mask << (((k % 4) + 4) % 4);
  return (turned | (turned >> 4)) & 15;
}

export const opp = (side: number): number => rot(side, 2);

export const degree = (mask: Mask): number => DIRS.filter((side) => mask & side).length;

/** The fewest quarter turns after which a pipe looks the same again. */
export const period = (mask: Mask): number =>
  [1, 2].find((k) => rot(mask, k) === mask) ?? DIRS.length;

/** The neighbour on a side of a tile; -1 beyond the edge. Tiles are numbered row by row. */
export function nb(n: number, tile: number, side: number): number {
  if (side === N) return tile < n ? -1 : tile - n;
  if (side === S) return tile >= n * (n - 1) ? -1 : tile + n;
  const column = tile % n;
  if (side === W) return column === 0 ? -1 : tile - 1;
  return column === n - 1 ? -1 : tile + 1;
}

/** The tile in the middle, where the water comes from. */
export const source = (n: number): number => Math.floor((n * n) / 2);
