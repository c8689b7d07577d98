/** The 81 digits of a board, row by row from the top; 0 for an empty cell. */
export type Grid = number[];

/** A set of digits: bit v stands for digit v, bit 0 is never set. */
export type DigitSet = number;

/** Cells whose digits clash, by index. */
export type Clashes = Record<number, 1>;

export const CELLS = 81;
export const ALL_DIGITS: DigitSet = 0b1111111110;

export const rowOf = (cell: number): number => Math.floor(cell / 9);
export const columnOf = (cell: number): number => cell % 9;
export const boxOf = (cell: number): number =>
  3 * Math.floor(rowOf(cell) / 3) + Math.floor(columnOf(cell) / 3);

const cellsWhere = (test: (cell: number) => boolean): number[] =>
  Array.from({ length: CELLS }, (_, cell) => cell).filter(test);

const nineOf = (unitOf: (cell: number) => number): number[][] =>
  Array.from({ length: 9 }, (_, i) => cellsWhere((cell) => unitOf(cell) === i));

export const ROWS = nineOf(rowOf);
export const COLS = nineOf(columnOf);
export const BOXES = nineOf(boxOf);
/** Everything that holds each digit once, in the order in which the engine looks at them. */
export const UNITS = [...ROWS, ...COLS, ...BOXES];

/** For each cell the 20 others that share its row, column or box. */
export const PEERS: number[][] = Array.from({ length: CELLS }, (_, cell) =>
  cellsWhere(
    (other) =>
      other !== cell &&
      (rowOf(other) === rowOf(cell) ||
        columnOf(other) === columnOf(cell) ||
        boxOf(other) === boxOf(cell)),
  ),
);

export function bitCount(mask: number): number {
  let count = 0;
  for (let rest = mask; rest !== 0; rest &= rest - 1) count++;
  return count;
}

/** The lowest digit of a set that is not empty. */
export const firstBit = (digits: DigitSet): number => 31 - Math.clz32(digits & -digits);

/** The digits of a set, ascending. */
export function digitsOf(set: DigitSet): number[] {
  const digits: number[] = [];
  for (let rest = set; rest !== 0; rest &= rest - 1) digits.push(firstBit(rest));
  return digits;
}

/** The digits that no peer of an empty cell holds; none for a filled cell. */
export function candidates(grid: Grid, cell: number): DigitSet {
  if (grid[cell]) return 0;
  let held = 0;
  for (const peer of PEERS[cell]) held |= 1 << grid[peer];
  return ALL_DIGITS & ~held;
}

/** Marks every cell of the list whose digit another one of them holds too. */
export function markRepeats(grid: Grid, cells: number[], clashes: Clashes): void {
  const first: number[] = [];
  for (const cell of cells) {
    const digit = grid[cell];
    if (!digit) continue;
    if (first[digit] === undefined) first[digit] = cell;
    else clashes[cell] = clashes[first[digit]] = 1;
  }
}

/** The cells whose digit repeats in their row, column or box. */
export function conflicts(grid: Grid): Clashes {
  const clashes: Clashes = {};
  for (const unit of UNITS) markRepeats(grid, unit, clashes);
  return clashes;
}
