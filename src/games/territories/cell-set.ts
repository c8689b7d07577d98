/** A set of up to 64 cells, one bit each: cells 0 to 31 in `low`, cells 32 to 63 in `high`. */
export type CellSet = [low: number, high: number];

export const has = (set: CellSet, cell: number): boolean => ((set[cell >> 5] >> cell) & 1) === 1;

export function add(set: CellSet, cell: number): void {
  set[cell >> 5] |= 1 << cell;
}

export function remove(set: CellSet, cell: number): void {
  set[cell >> 5] &= ~(1 << cell);
}

export const union = (a: CellSet, b: CellSet): CellSet => [a[0] | b[0], a[1] | b[1]];

/** Whether two sets share a cell. */
export const overlap = (a: CellSet, b: CellSet): boolean => ((a[0] & b[0]) | (a[1] & b[1])) !== 0;

/** Whether a non-empty set has only one cell. */
export const isSingle = (low: number, high: number): boolean =>
  low === 0 ? (high & (high - 1)) === 0 : high === 0 && (low & (low - 1)) === 0;

/** The lowest cell of a non-empty set. */
export const first = (low: number, high: number): number =>
  low === 0 ? 63 - Math.clz32(high & -high) : 31 - Math.clz32(low & -low);
