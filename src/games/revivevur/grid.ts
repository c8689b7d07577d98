// The grid of hexagons on which every map is grown. Each has a corner at the top, and every other row
// is half a cell further to the right. All lengths are in units of a hexagon's side.

export const COLS = 20;
export const ROWS = 23;
export const CELLS = COLS * ROWS; // numbered row by row
export const SEA = -1; // stands for the sea in lists that give the region of each cell

const rowOf = (cell: number) => Math.floor(cell / COLS);

const cellAt = (row: number, column: number) =>
  row >= 0 && row < ROWS && column >= 0 && column < COLS ? row * COLS + column : -1;

function neighboursOf(cell: number): number[] {
  const row = rowOf(cell);
  const column = cell % COLS;
  const right = column + (row % 2); // the right one of the two cells above, and of those below
  return [
    cellAt(row - 1, right),
    cellAt(row, column + 1),
    cellAt(row + 1, right),
    cellAt(row + 1, right - 1),
    cellAt(row, column - 1),
    cellAt(row - 1, right - 1),
  ];
}

/**
 * The neighbours of each cell, clockwise from the upper right; -1 outside the grid. Neighbour k is
 * across the side from corner k to the next one, and corner 0 is at the top.
 */
export const NB: readonly (readonly number[])[] = Array.from({ length: CELLS }, (_, cell) =>
  neighboursOf(cell),
);

/** The coordinates of a cell's centre, to the right and down. */
export const px = (cell: number): [x: number, y: number] => [
  Math.sqrt(3) * ((cell % COLS) + (rowOf(cell) % 2 ? 0.5 : 0)),
  1.5 * rowOf(cell),
];

const RIM: readonly boolean[] = NB.map((around) => around.includes(-1));

/** Whether a cell belongs to the grid's outermost ring, which mostly stays sea. */
export const isRim = (cell: number): boolean => RIM[cell];

/** Avoids `Math.hypot`, whose results vary: maps must come out the same in every browser. */
export function distance(from: readonly number[], to: readonly number[]): number {
  const dx = from[0] - to[0];
  const dy = from[1] - to[1];
  return Math.sqrt(dx * dx + dy * dy);
}
