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

/** Whether two cells share a row, column or box. */
export const arePeers = (a: number, b: number): boolean =>
  a !== b && (rowOf(a) === rowOf(b) || columnOf(a) === columnOf(b) || boxOf(a) === boxOf(b));

export function bitCount(mask: number): number {
  let count = 0;
  for (let rest = mask; rest !== 0; rest &= rest - 1) count++;
  return count;
}

/** The lowest digit of a non-empty set. */
export const firstBit = (digits: DigitSet): number => 31 - Math.clz32(digits & -digits);

/** The digits of a set, ascending. */
export function digitsOf(set: DigitSet): number[] {
  const digits: number[] = [];
  for (let rest = set; rest !== 0; rest &= rest - 1) digits.push(firstBit(rest));
  return digits;
}
