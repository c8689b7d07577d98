/** Black is 1 and moves first, white is 2. */
export type Side = 1 | 2;

/** The side of the stone on each crossing, row by row from the top left; 0 if empty. */
export type Board = (0 | Side)[];

export const SIZES = [9, 13, 15] as const;
export type Size = (typeof SIZES)[number];

/** Steps of row and column: to the right, down, down to the right, down to the left. */
const DIRS = [
  [0, 1],
  [1, 0],
  [1, 1],
  [1, -1],
];

export const opponent = (side: Side): Side => (side === 1 ? 2 : 1);

export const idx = (n: number, row: number, column: number): number => row * n + column;

/** The centre's row, which is also its column. */
export const midOf = (n: number): number => Math.floor(n / 2);

const inside = (n: number, row: number, column: number): boolean =>
  row >= 0 && row < n && column >= 0 && column < n;

/** How many stones of a side follow a crossing in one direction. */
function runFrom(
  board: Board,
  n: number,
  i: number,
  side: Side,
  rows: number,
  columns: number,
): number {
  let row = Math.floor(i / n) + rows;
  let column = (i % n) + columns;
  let stones = 0;
  while (inside(n, row, column) && board[idx(n, row, column)] === side) {
    stones++;
    row += rows;
    column += columns;
  }
  return stones;
}

/**
 * The row of five or more that a side's stone makes at a crossing, whatever is there now, or null. Its
 * crossings are in ascending order.
 */
export function winLine(board: Board, n: number, i: number, side: Side): number[] | null {
  for (let d = 0; d < DIRS.length; d++) {
    const rows = DIRS[d][0];
    const columns = DIRS[d][1];
    const before = runFrom(board, n, i, side, 0 - rows, 0 - columns);
    const length = before + 1 + runFrom(board, n, i, side, rows, columns);
    if (length >= 5) {
      return Array.from({ length }, (_, k) => i + (k - before) * idx(n, rows, columns));
    }
  }
  return null;
}

export const winsAt = (board: Board, n: number, i: number, side: Side): boolean =>
  winLine(board, n, i, side) !== null;

/** What the bot needs to know about a board's size. Cached, because it is used all the time. */
interface Geometry {
  /** All lines of five crossings. */
  windows: number[][];
  /** By crossing: the windows that contain it. */
  windowsAt: number[][][];
  /** By crossing: all crossings within two rows and two columns. */
  near: number[][];
  /** All crossings, nearest to the centre first. */
  byCentre: number[];
}

const geometries = new Map<number, Geometry>();

export function geometryOf(n: number): Geometry {
  const geometry = geometries.get(n) ?? measure(n);
  geometries.set(n, geometry);
  return geometry;
}

function measure(n: number): Geometry {
  const crossings = Array.from({ length: n * n }, (_, i) => i);
  const rowOf = (i: number) => Math.floor(i / n);
  const windows = crossings.flatMap((i) =>
    DIRS.filter(([rows, columns]) => inside(n, rowOf(i) + 4 * rows, (i % n) + 4 * columns)).map(
      ([rows, columns]) => [0, 1, 2, 3, 4].map((k) => i + k * idx(n, rows, columns)),
    ),
  );
  const windowsAt = crossings.map((): number[][] => []);
  for (const five of windows) for (const i of five) windowsAt[i].push(five);
  const around = (line: number) =>
    [line - 2, line - 1, line, line + 1, line + 2].filter((k) => inside(n, k, 0));
  const near = crossings.map((i) =>
    around(rowOf(i)).flatMap((row) => around(i % n).map((column) => idx(n, row, column))),
  );
  const distance = (i: number) => Math.abs(rowOf(i) - midOf(n)) + Math.abs((i % n) - midOf(n));
  const byCentre = crossings.sort((a, b) => distance(a) - distance(b) || a - b);
  return { windows, windowsAt, near, byCentre };
}
