/** A cell of a piece inside its box; y grows downwards. */
export type Offset = [x: number, y: number];

export const NAMES = ["I", "J", "L", "O", "S", "T", "Z"];
const I = 0;
export const O = 3;

/** The pieces as they spawn, with rows separated by slashes. */
const DRAWINGS = ["..../####", "#../###", "..#/###", ".##./.##.", ".##/##.", ".#./###", "##./.##"];

function statesOf(drawing: string, type: number): Offset[][] {
  const rows = drawing.split("/");
  const last = rows[0].length - 1; // the box is square
  const states: Offset[][] = [
    rows.flatMap((row, y) =>
      [...row].flatMap((mark, x): Offset[] => (mark === "#" ? [[x, y]] : [])),
    ),
  ];
  for (let r = 0; r < 3; r++) {
    states.push(type === O ? states[0] : states[r].map(([x, y]) => [last - y, x]));
  }
  return states;
}

/** The pieces' cells, indexed by type, then by the number of quarter turns clockwise. */
export const SHAPES = DRAWINGS.map(statesOf);

/**
 * Offsets that a rotating piece tries in turn, as pairs of x and y with y up. Indexed by the state
 * before a clockwise rotation.
 */
const KICKS = [
  [0, 0, -1, 0, -1, 1, 0, -2, -1, -2],
  [0, 0, 1, 0, 1, -1, 0, 2, 1, 2],
  [0, 0, 1, 0, 1, 1, 0, -2, 1, -2],
  [0, 0, -1, 0, -1, -1, 0, 2, -1, 2],
];
const KICKS_OF_I = [
  [0, 0, -2, 0, 1, 0, -2, -1, 1, 2],
  [0, 0, -1, 0, 2, 0, -1, 2, 2, -1],
  [0, 0, 2, 0, -1, 0, 2, 1, -1, -2],
  [0, 0, 1, 0, -2, 0, 1, -2, -2, 1],
];

/**
 * Returns the offsets on the board that a rotation tries, in order. Rotating counterclockwise uses
 * the negated offsets of the clockwise rotation that it reverses.
 */
export function kicks(type: number, from: number, to: number): Offset[] {
  const sign = to === (from + 1) % 4 ? 1 : -1;
  const row = (type === I ? KICKS_OF_I : KICKS)[sign > 0 ? from : to];
  return [0, 2, 4, 6, 8].map((i) => [sign * row[i], -sign * row[i + 1]]);
}
