/** A cell of the board, which is 15 by 15. */
export type Cell = [column: number, row: number];

/** The last position on the loop, and that of a token at home. */
export const LAST = 50;
export const HOME = 56;

/** The four starts, and the stars eight squares after them. */
export const SAFE = [0, 8, 13, 21, 26, 34, 39, 47];

/** The colours that play, by the number of players. */
export const SEATS: Record<number, number[]> = { 2: [0, 2], 3: [0, 1, 2], 4: [0, 1, 2, 3] };

/** Rotates one of red's cells to another colour's, since the board is the same for every colour. */
const turned = ([column, row]: Cell, colour: number): Cell =>
  colour === 0 ? [column, row] : turned([14 - row, column], colour - 1);

/** The squares from red's start up to the one before green's start. */
const QUARTER: Cell[] = [
  ...[1, 2, 3, 4, 5].map((column): Cell => [column, 6]),
  ...[5, 4, 3, 2, 1, 0].map((row): Cell => [6, row]),
  [7, 0],
  [8, 0],
];

/** The squares of the loop, clockwise from red's start. */
export const TRACK = Array.from({ length: 52 }, (_, sq) =>
  turned(QUARTER[sq % 13], Math.floor(sq / 13)),
);

/** The square of the loop at a colour's position; -1 off the loop. */
export const square = (colour: number, p: number): number =>
  p < 0 || p > LAST ? -1 : (13 * colour + p) % TRACK.length;

export const isSafe = (sq: number): boolean => SAFE.includes(sq);

/** The cell at a colour's position; null in the base and at home. */
export function cell(colour: number, p: number): Cell | null {
  if (p < 0 || p >= HOME) return null;
  return p <= LAST ? [...TRACK[square(colour, p)]] : turned([p - LAST, 7], colour);
}
