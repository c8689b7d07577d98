import type { TrayShape } from "../../game-kit/rules/tray";
import { type Axial, centreOf } from "./comb";

export interface Shape extends TrayShape {
  c: Axial[]; // row by row, relative to the first cell, which is the piece's anchor
  n: number; // cells
  // The bounding box, for hexagons of size 1: its centre relative to the anchor, its width and height.
  bx: number;
  by: number;
  bw: number;
  bh: number;
  hd: Axial; // the handle by which the piece is carried: the cell nearest to the box's centre
}

const DIRECTIONS: Axial[] = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
  [1, -1],
  [-1, 1],
];

/** By number of cells: the weight that these pieces share, and the colour family of a straight one. */
const SIZES: Record<number, { weight: number; family: number }> = {
  1: { weight: 10, family: 1 },
  2: { weight: 20, family: 2 },
  3: { weight: 30, family: 3 },
  4: { weight: 30, family: 5 },
  5: { weight: 6, family: 7 },
  7: { weight: 4, family: 7 },
};

function normal(cells: Axial[]): Axial[] {
  const sorted = cells.slice().sort((a, b) => a[1] - b[1] || a[0] - b[0]);
  const first = sorted[0];
  return sorted.map((cell) => [cell[0] - first[0], cell[1] - first[1]]);
}

/** All pieces with one cell more than these, in the order in which they are first found. */
function grow(pieces: Axial[][]): Axial[][] {
  const found = new Map<string, Axial[]>();
  for (const cells of pieces) {
    const around = cells.flatMap((cell) =>
      DIRECTIONS.map((step): Axial => [cell[0] + step[0], cell[1] + step[1]]),
    );
    for (const next of around) {
      if (cells.some((cell) => cell[0] === next[0] && cell[1] === next[1])) continue;
      const grown = normal([...cells, next]);
      found.set(String(grown), grown);
    }
  }
  return [...found.values()];
}

const isStraight = (c: Axial[]) =>
  c.every(([q, r], i) => i === 0 || (q === i * c[1][0] && r === i * c[1][1]));

function shapeOf(c: Axial[], _: number, alike: Axial[][]): Shape {
  const centres = c.map((cell) => centreOf(cell));
  const xs = centres.map(({ x }) => x);
  const ys = centres.map(({ y }) => y);
  const left = Math.min(...xs);
  const right = Math.max(...xs);
  const top = Math.min(...ys);
  const bottom = Math.max(...ys);
  const bx = (left + right) / 2;
  const by = (top + bottom) / 2;
  const far = centres.map(({ x, y }) => Math.hypot(x - bx, y - by));
  const hd = c[far.findIndex((distance) => distance <= Math.min(...far) + 1e-9)];
  const { weight, family } = SIZES[c.length];
  const w = weight / alike.length;
  const k = isStraight(c) ? family : family + 1;
  return {
    c,
    n: c.length,
    w,
    k,
    bx,
    by,
    bw: right - left + Math.sqrt(3),
    bh: bottom - top + 2,
    hd,
  };
}

/** Saved games and dailies depend on this order. */
export function makeShapes(): Shape[] {
  const ones: Axial[][] = [[[0, 0]]];
  const twos = grow(ones);
  const threes = grow(twos);
  const fives = twos.map(([, [q, r]]) => normal([0, 1, 2, 3, 4].map((i) => [i * q, i * r])));
  const flower = normal([[0, 0], ...DIRECTIONS]);
  return [ones, twos, threes, grow(threes), fives, [flower]].flatMap((size) => size.map(shapeOf));
}
