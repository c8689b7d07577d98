import { CELLS, type Clashes, type DigitSet, digitsOf, type Grid, markRepeats } from "./grid";

/** A group of neighbouring cells whose digits all differ and add up to the sum. */
export interface Cage {
  cells: number[]; // ascending
  sum: number;
}

const MOST = 45; // all nine digits together

/** By count and sum: every set of so many different digits that adds up to it, ascending. */
export const COMBOS: DigitSet[][][] = Array.from({ length: 10 }, () =>
  Array.from({ length: MOST + 1 }, () => []),
);
for (let set = 0; set < 1024; set += 2) {
  const digits = digitsOf(set);
  COMBOS[digits.length][digits.reduce((sum, digit) => sum + digit, 0)].push(set);
}

/** The digits that can still go into the `empty` cells of a cage that need `left` between them. */
export function digitsLeft(empty: number, left: number, used: DigitSet): DigitSet {
  if (empty === 0 || left < 1 || left > MOST) return 0;
  const combos = COMBOS[empty][left];
  let digits = 0;
  for (let i = 0; i < combos.length; i++) if ((combos[i] & used) === 0) digits |= combos[i];
  return digits;
}

/** The digits that can still go into the empty cells of a cage. */
export function cageMask(grid: Grid, { cells, sum }: Cage): DigitSet {
  let empty = 0;
  let left = sum;
  let used = 0;
  for (const cell of cells) {
    const digit = grid[cell];
    left -= digit;
    if (digit) used |= 1 << digit;
    else empty++;
  }
  return digitsLeft(empty, left, used);
}

/** The cells of cages that repeat a digit, or that can not come to their sum any more. */
export function killerConflicts(grid: Grid, cages: Cage[]): Clashes {
  const clashes: Clashes = {};
  for (const { cells, sum } of cages) {
    markRepeats(grid, cells, clashes);
    const filled = cells.filter((cell) => grid[cell]);
    const total = filled.reduce((so, cell) => so + grid[cell], 0);
    const isFull = filled.length === cells.length;
    if (total > sum || (isFull && total !== sum)) for (const cell of filled) clashes[cell] = 1;
  }
  return clashes;
}

/** Follows what the cages of a grid can still take while its cells are filled and emptied. */
export function followCages(grid: Grid, cages: Cage[]) {
  const cageOf = new Int32Array(CELLS).fill(-1);
  const empty = new Int32Array(cages.length);
  const left = new Int32Array(cages.length); // to the sum
  const used = new Int32Array(cages.length); // as a set of digits
  const digits = new Int32Array(cages.length); // that can still go into the empty cells
  const before = new Int32Array(CELLS); // the cage's digits before the cell was filled

  /** Gives the digits that the cage's other cells could still take and now can't. */
  function fill(cell: number, digit: number): DigitSet {
    const cage = cageOf[cell];
    empty[cage]--;
    left[cage] -= digit;
    used[cage] |= 1 << digit;
    before[cell] = digits[cage];
    digits[cage] = digitsLeft(empty[cage], left[cage], used[cage]);
    return before[cell] & ~digits[cage];
  }

  /** Takes the digit of the cell back that was filled last. */
  function clear(cell: number, digit: number): void {
    const cage = cageOf[cell];
    empty[cage]++;
    left[cage] += digit;
    used[cage] &= ~(1 << digit);
    digits[cage] = before[cell];
  }

  cages.forEach(({ cells, sum }, cage) => {
    empty[cage] = cells.length;
    left[cage] = sum;
    digits[cage] = digitsLeft(cells.length, sum, 0);
    for (const cell of cells) cageOf[cell] = cage;
    for (const cell of cells) if (grid[cell]) fill(cell, grid[cell]);
  });

  /** The digits that the cell's cage can still take; none outside every cage. */
  const digitsAt = (cell: number): DigitSet => (cageOf[cell] < 0 ? 0 : digits[cageOf[cell]]);

  return { digitsAt, fill, clear };
}
