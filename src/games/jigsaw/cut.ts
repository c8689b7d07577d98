import type { Random } from "../../game-kit/rules/draws";

/** The shape of every inner edge: 1 if the piece above or left of it has the knob, else -1. */
export interface Cut {
  cols: number;
  rows: number;
  h: number[]; // the edges below each row except the last, row by row
  v: number[]; // the edges right of each column except the last, row by row
}

/** The sides of a piece: 1 a knob, -1 a hole, 0 the picture's border. */
export interface Edges {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Move, line or cubic curve, with its points as x, y. */
export type Command = ["M" | "L" | "C", ...number[]];

/** How far a knob sticks out of its piece, as a share of the edge's length. */
export const TAB = 0.3;

/** An edge of length 1. Points are given along it and outwards. Its symmetry makes neighbours fit. */
const KNOB: Command[] = [
  ["L", 0.36, 0],
  ["C", 0.4, 0, 0.42, 0.08, 0.38, 0.14],
  ["C", 0.32, 0.24, 0.4, TAB, 0.5, TAB],
  ["C", 0.6, TAB, 0.68, 0.24, 0.62, 0.14],
  ["C", 0.58, 0.08, 0.6, 0, 0.64, 0],
  ["L", 1, 0],
];
const STRAIGHT: Command[] = [["L", 1, 0]];

export function cut(cols: number, rows: number, rnd: Random): Cut {
  const signs = (length: number) => Array.from({ length }, () => (rnd() < 0.5 ? 1 : -1));
  return { cols, rows, h: signs(cols * (rows - 1)), v: signs((cols - 1) * rows) };
}

export function edges({ cols, rows, h, v }: Cut, piece: number): Edges {
  const column = piece % cols;
  const row = Math.floor(piece / cols);
  return {
    top: row === 0 ? 0 : -h[piece - cols],
    right: column === cols - 1 ? 0 : v[piece - row],
    bottom: row === rows - 1 ? 0 : h[piece],
    left: column === 0 ? 0 : -v[piece - row - 1],
  };
}

/** The outline of a piece, clockwise from the top left corner of its body, which is `w` by `h`. */
export function outline({ top, right, bottom, left }: Edges, w: number, h: number): Command[] {
  return [
    ["M", 0, 0],
    ...side(top, (along, out) => [along * w, 0 - out * w]),
    ...side(right, (along, out) => [w + out * h, along * h]),
    ...side(bottom, (along, out) => [w - along * w, h + out * w]),
    ...side(left, (along, out) => [0 - out * h, h - along * h]),
  ];
}

function side(sign: number, place: (along: number, out: number) => number[]): Command[] {
  return (sign ? KNOB : STRAIGHT).map(([step, ...points]) => [
    step,
    ...points.flatMap((along, i) => (i % 2 ? [] : place(along, sign * points[i + 1]))),
  ]);
}
