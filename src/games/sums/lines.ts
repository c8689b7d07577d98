/** A square of digits. Those that stay add up to the targets of their rows and columns. */
export interface SumsPuzzle {
  n: number; // digits per side
  d: number[]; // the digits, 1 to 9, row by row
  keep: number[]; // 1 for a digit that stays, 0 for an extra one
  rows: number[]; // targets
  cols: number[];
}

export const OPEN = 0;
export const KEPT = 1;
export const ERASED = 2;

/** The mark of each cell: OPEN, KEPT or ERASED. */
export type Marks = number[];

/** The cells of a line. Lines 0 to n - 1 are the rows, lines n to 2n - 1 the columns. */
export function line(n: number, k: number): number[] {
  const cells: number[] = [];
  for (let j = 0; j < n; j++) cells.push(k < n ? k * n + j : j * n + k - n);
  return cells;
}

/** The numbers of all lines. */
export const allLines = (n: number): number[] => Array.from({ length: 2 * n }, (_, k) => k);

export const target = ({ n, rows, cols }: SumsPuzzle, k: number): number =>
  k < n ? rows[k] : cols[k - n];

export function targets(n: number, d: number[], keep: number[]) {
  const sums = allLines(n).map((k) => line(n, k).reduce((sum, i) => sum + d[i] * keep[i], 0));
  return { rows: sums.slice(0, n), cols: sums.slice(n) };
}

export const noMarks = (n: number): Marks => new Array(n * n).fill(OPEN);

/** The mark of a cell in the solution. */
export const rightMark = ({ keep }: SumsPuzzle, cell: number): number =>
  keep[cell] ? KEPT : ERASED;
