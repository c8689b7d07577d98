import {
  ALL_DIGITS,
  boxOf,
  CELLS,
  type Clashes,
  columnOf,
  type DigitSet,
  type Grid,
  rowOf,
} from "./grid";

function nineUnits(unitOf: (cell: number) => number): number[][] {
  const units: number[][] = Array.from({ length: 9 }, () => []);
  for (let cell = 0; cell < CELLS; cell++) units[unitOf(cell)].push(cell);
  return units;
}

export const ROWS = nineUnits(rowOf);
export const COLS = nineUnits(columnOf);
export const BOXES = nineUnits(boxOf);
/** All groups of nine cells that contain each digit once, in the order in which they are checked. */
export const UNITS = [...ROWS, ...COLS, ...BOXES];

/** For each cell, the 20 others that share its row, column or box, ascending. */
export const PEERS: number[][] = Array.from({ length: CELLS }, (_, cell) => {
  const row = rowOf(cell);
  const column = columnOf(cell);
  const left = column - (column % 3); // first column of its box
  const peers: number[] = [];
  for (let r = 0; r < 9; r++) {
    const first = 9 * r;
    if (r === row) peers.push(...ROWS[r].filter((other) => other !== cell));
    else if (r - (r % 3) !== row - (row % 3)) peers.push(first + column);
    else peers.push(first + left, first + left + 1, first + left + 2);
  }
  return peers;
});

/** The digits that an empty cell's peers don't have yet; none for a filled cell. */
export function candidates(grid: Grid, cell: number): DigitSet {
  if (grid[cell]) return 0;
  let held = 0;
  for (const peer of PEERS[cell]) held |= 1 << grid[peer];
  return ALL_DIGITS & ~held;
}

/** Marks the listed cells whose digit appears more than once in the list. */
export function markRepeats(grid: Grid, cells: number[], clashes: Clashes): void {
  const first: number[] = [];
  for (const cell of cells) {
    const digit = grid[cell];
    if (!digit) continue;
    if (first[digit] === undefined) first[digit] = cell;
    else clashes[cell] = clashes[first[digit]] = 1;
  }
}

/** The cells whose digit appears more than once in their row, column or box. */
export function conflicts(grid: Grid): Clashes {
  const clashes: Clashes = {};
  for (const unit of UNITS) markRepeats(grid, unit, clashes);
  return clashes;
}
