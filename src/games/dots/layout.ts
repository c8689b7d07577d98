// Positions on the board, in drawing units. `n` is the number of boxes per side.

export const GAP = 100; // from dot to dot
const PAD = 34;
export const INSET = 6; // between a box's edge and its fill
export const SEAT_COLORS = ["", "#5C9A6B", "#E07A5F"];

export const sideOf = (n: number): number => 2 * PAD + GAP * n;

/** The dot at the top left of item `index`, if there are `across` items in a row. */
export const spotOf = (index: number, across: number) => ({
  x: PAD + (index % across) * GAP,
  y: PAD + Math.floor(index / across) * GAP,
});

export const dotsOf = (n: number) =>
  Array.from({ length: (n + 1) ** 2 }, (_, dot) => spotOf(dot, n + 1));

/** The two ends of a line. */
export function edgePos(n: number, line: number) {
  const horizontals = n * (n + 1);
  const isFlat = line < horizontals;
  const { x, y } = isFlat ? spotOf(line, n) : spotOf(line - horizontals, n + 1);
  return { x1: x, y1: y, x2: isFlat ? x + GAP : x, y2: isFlat ? y : y + GAP };
}
