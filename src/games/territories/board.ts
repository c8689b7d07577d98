/** What is on a cell. */
export type Mark = number;
export const EMPTY: Mark = 0;
export const CROSS: Mark = 1; // no animal here, as noted by the player or deduced
export const ANIMAL: Mark = 2;

/** The region of each cell, 0 to n - 1, row by row. */
export type Regions = number[];

export const rowOf = (n: number, cell: number): number => Math.floor(cell / n);

/** Whether two cells touch, if only at a corner. */
export function touching(n: number, a: number, b: number): boolean {
  const rows = Math.abs(rowOf(n, a) - rowOf(n, b));
  const columns = Math.abs((a % n) - (b % n));
  return a !== b && rows <= 1 && columns <= 1;
}

/** Whether two cells can't both have an animal. */
export const clash = (n: number, regions: Regions, a: number, b: number): boolean =>
  a !== b &&
  (rowOf(n, a) === rowOf(n, b) ||
    a % n === b % n ||
    regions[a] === regions[b] ||
    touching(n, a, b));

/** The 3 x 3 cells centred on a cell, without those outside the board. */
export function around(n: number, cell: number): number[] {
  const cells: number[] = [];
  for (let row = rowOf(n, cell) - 1; row <= rowOf(n, cell) + 1; row++) {
    for (let column = (cell % n) - 1; column <= (cell % n) + 1; column++) {
      if (row >= 0 && row < n && column >= 0 && column < n) cells.push(row * n + column);
    }
  }
  return cells;
}

/** The cells above, below, left and right of a cell. Random draws depend on this order. */
export function neighbours(n: number, cell: number): number[] {
  const cells: number[] = [];
  if (cell >= n) cells.push(cell - n);
  if (cell < n * (n - 1)) cells.push(cell + n);
  if (cell % n > 0) cells.push(cell - 1);
  if (cell % n < n - 1) cells.push(cell + 1);
  return cells;
}

/** Whether a region has any cells, and is all in one piece. */
export function connected(n: number, regions: Regions, region: number): boolean {
  const reached = [regions.indexOf(region)];
  if (reached[0] < 0) return false;
  for (const cell of reached) {
    for (const next of neighbours(n, cell)) {
      if (regions[next] === region && !reached.includes(next)) reached.push(next);
    }
  }
  return reached.length === regions.filter((other) => other === region).length;
}
