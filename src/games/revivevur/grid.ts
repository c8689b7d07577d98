// The grid of hexagons on which every map is grown. They stand on a corner, and every other row lies
// half a cell further right. All lengths are in units of a hexagon's side.

export const COLS = 20;
export const ROWS = 23;
export const CELLS = COLS * ROWS; // counted row by row
export const SEA = -1; // in a list of cells, where the others hold their region

/** Rows and columns to the six neighbours, clockwise from the upper right. */
const STEPS = {
  even: [
    [-1, 0],
    [0, 1],
    [1, 0],
    [1, -1],
    [0, -1],
    [-1, -1],
  ],
  odd: [
    [-1, 1],
    [0, 1],
    [1, 1],
    [1, 0],
    [0, -1],
    [-1, 0],
  ],
};

const rowOf = (cell: number) => Math.floor(cell / COLS);

function neighboursOf(cell: number): number[] {
  const row = rowOf(cell);
  return STEPS[row % 2 ? "odd" : "even"].map((step) => {
    const r = row + step[0];
    const c = (cell % COLS) + step[1];
    return r >= 0 && r < ROWS && c >= 0 && c < COLS ? r * COLS + c : -1;
  });
}

/**
 * Of each cell: its neighbours, clockwise from the upper right; -1 beyond the grid. Neighbour k lies
 * across the side from corner k to the next, and corner 0 is the top.
 */
export const NB: readonly (readonly number[])[] = Array.from({ length: CELLS }, (_, cell) =>
  neighboursOf(cell),
);

/** A cell's centre, to the right and down. */
export const px = (cell: number): [x: number, y: number] => [
  Math.sqrt(3) * ((cell % COLS) + (rowOf(cell) % 2 ? 0.5 : 0)),
  1.5 * rowOf(cell),
];

const RIM: readonly boolean[] = NB.map((around) => around.includes(-1));

/** Whether a cell belongs to the grid's outermost ring, which mostly stays sea. */
export const isRim = (cell: number): boolean => RIM[cell];

/** Maps must come out alike in every browser, and `Math.hypot` doesn't. */
export function distance(from: readonly number[], to: readonly number[]): number {
  const dx = from[0] - to[0];
  const dy = from[1] - to[1];
  return Math.sqrt(dx * dx + dy * dy);
}
