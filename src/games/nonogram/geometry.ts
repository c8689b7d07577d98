import type { Clue, Clues } from "./clues";

/** Positions and sizes on the board, in CSS pixels. */
export interface Geometry {
  n: number; // cells per side
  s: number; // side of a cell
  f: number; // size of the clue numbers
  gap: number; // between the numbers of a row's clue
  lineH: number; // from one number to the next in a column's clue
  gx: number; // left edge of the grid: width of the row clues
  gy: number; // top edge of the grid: height of the column clues
  W: number;
  H: number;
}

export interface Room {
  width: number;
  height: number;
}

const LARGEST_CELL = 64;
const SMALLEST_CELL = 8;

/** The numbers to show for a clue: an empty line shows 0. */
export const shownClue = (clue: Clue): Clue => (clue.length > 0 ? clue : [0]);

/**
 * Lays out the board with the largest cells that fit into the room. The numbers stay readable,
 * however small the cells get, and far enough apart that 1 2 1 is never read as 121. `measure` takes
 * a font size and returns a function for the width of a number.
 */
export function fitBoard(
  { rows, cols }: Clues,
  room: Room,
  measure: (f: number) => (run: number) => number,
): Geometry {
  const n = rows.length;
  const longest = Math.max(...cols.map((clue) => shownClue(clue).length));
  const gapOf = (f: number) => Math.round(0.75 * f);

  function widestClue(f: number): number {
    const widthOf = measure(f);
    const gap = gapOf(f);
    const widths = rows.map((clue) =>
      shownClue(clue).reduce((sum, run) => sum + gap + widthOf(run), -gap),
    );
    return Math.max(...widths);
  }

  let f = 0;
  let gx = 0;
  const bare = Math.floor(Math.min(room.width, room.height) / n); // cell size if there were no clues
  for (let s = Math.max(SMALLEST_CELL, Math.min(LARGEST_CELL, bare)); ; s--) {
    const font = Math.min(18, Math.max(10, Math.round(0.62 * s)));
    // many cell sizes share a font size, and measuring is slow
    if (font !== f) {
      f = font;
      gx = Math.ceil(widestClue(f) + 0.9 * f);
    }
    const lineH = Math.round(1.18 * f);
    const gy = Math.ceil(longest * lineH + 0.5 * f);
    const board = { n, s, f, gap: gapOf(f), lineH, gx, gy, W: gx + n * s + 2, H: gy + n * s + 2 };
    const fits = board.W <= room.width && board.H <= room.height;
    if (fits || s === SMALLEST_CELL) return board;
  }
}

/** The cell at a point of the board; outside the grid -1, or the nearest cell if `isClamped`. */
export function cellAt(
  { n, s, gx, gy }: Geometry,
  x: number,
  y: number,
  isClamped: boolean,
): number {
  const inside = (at: number) => (isClamped ? Math.min(n - 1, Math.max(0, at)) : at);
  const col = inside(Math.floor((x - gx) / s));
  const row = inside(Math.floor((y - gy) / s));
  return Math.min(row, col) < 0 || Math.max(row, col) >= n ? -1 : row * n + col;
}
