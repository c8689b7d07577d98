import { type Clashes, type DigitSet, digitsOf, type Grid } from "./grid";
import { markRepeats } from "./units";

/** A group of neighbouring cells whose digits all differ and add up to the sum. */
export interface Cage {
  cells: number[]; // ascending
  sum: number;
}

const MAX_SUM = 45; // of all nine digits

let table: DigitSet[][][] | undefined; // built when a killer puzzle first needs it

/** The sets of digits that have a given count and sum, as `[count][sum]`, each list ascending. */
export function combosTable(): DigitSet[][][] {
  table ??= makeCombos();
  return table;
}

function makeCombos(): DigitSet[][][] {
  const combos = Array.from({ length: 10 }, () =>
    Array.from({ length: MAX_SUM + 1 }, (): DigitSet[] => []),
  );
  for (let set = 0; set < 1024; set += 2) {
    const digits = digitsOf(set);
    combos[digits.length][digits.reduce((sum, digit) => sum + digit, 0)].push(set);
  }
  return combos;
}

/**
 * The state of a cage in one number: the digits in it (bits 1 to 9), what is missing from its sum
 * (from bit 10) and how many of its cells are empty (from bit 16).
 */
export type CageState = number;

/** Returns 0 if the digits in the cage already reach its sum or exceed it. */
export function cageState(grid: Grid, { cells, sum }: Cage): CageState {
  let held = 0;
  let rest = sum;
  let empty = 0;
  for (const cell of cells) {
    const digit = grid[cell];
    rest -= digit;
    if (digit) held |= 1 << digit;
    else empty++;
  }
  return rest > 0 && rest <= MAX_SUM ? held | (rest << 10) | (empty << 16) : 0;
}

/** The state after a digit was added, which must be one that the cage can still take. */
export const withDigit = (state: CageState, digit: number): CageState =>
  state + (1 << digit) - (digit << 10) - (1 << 16);

/** The digits that can still go into the empty cells of a cage. */
export function digitsLeft(state: CageState): DigitSet {
  const combos = combosTable()[state >> 16][(state >> 10) & 63];
  let digits = 0;
  for (let i = 0; i < combos.length; i++) if ((combos[i] & state) === 0) digits |= combos[i];
  return digits;
}

export const cageMask = (grid: Grid, cage: Cage): DigitSet => digitsLeft(cageState(grid, cage));

/**
 * The filled cells that repeat a digit of their cage, or whose cage is over its sum, or full without
 * reaching it.
 */
export function killerConflicts(grid: Grid, cages: Cage[]): Clashes {
  const clashes: Clashes = {};
  for (const { cells, sum } of cages) {
    markRepeats(grid, cells, clashes);
    const filled = cells.filter((cell) => grid[cell]);
    const total = filled.reduce((partial, cell) => partial + grid[cell], 0);
    const isFull = filled.length === cells.length;
    if (total > sum || (isFull && total !== sum)) for (const cell of filled) clashes[cell] = 1;
  }
  return clashes;
}
