import type { Rng } from "../../core/random";

const { abs, floor, min } = Math;

/** The number of cells between a cell and the nearer end of its row or column. */
const inset = (at: number, size: number) => min(at, size - 1 - at);

/** Each function returns whether a cell is a hole. */
const SHAPES: ((x: number, y: number, w: number, h: number) => boolean)[] = [
  // corners cut off
  (x, y, w, h) => inset(x, w) + inset(y, h) < floor(min(w, h) / 3),
  // a plus sign
  (x, y, w, h) => inset(x, w) < floor(w / 4) && inset(y, h) < floor(h / 4),
  // a frame
  (x, y, w, h) => inset(x, w) >= floor(w / 3) && inset(y, h) >= floor(h / 3),
  // a diamond
  (x, y, w, h) => abs(x - (w - 1) / 2) / (w / 2) + abs(y - (h - 1) / 2) / (h / 2) > 1.2,
  // an arch
  (x, y, w, h) => inset(x, w) >= floor(w / 3) && y >= h - floor(h / 3),
  // a waist
  (x, y, w, h) => inset(x, w) < floor(w / 4) - floor(abs(y - (h - 1) / 2) / (h / 6)),
  // a slanted band
  (x, y, w, h) =>
    (x < floor(w / 3) && y < floor(h / 3)) || (x >= w - floor(w / 3) && y >= h - floor(h / 3)),
  // a rounded square
  (x, y, w, h) => abs((2 * x + 1) / w - 1) ** 3 + abs((2 * y + 1) / h - 1) ** 3 > 0.85,
];

/** Picks a silhouette, mirrored or not, and returns its holes; null if too few cells would be left. */
export function shape(w: number, h: number, random: Rng): number[] | null {
  const isHole = random.pick(SHAPES);
  const isFlippedX = random() < 0.5;
  const isFlippedY = random() < 0.5;
  const spots = Array.from({ length: w * h }, (_, cell) => [cell % w, floor(cell / w)]);
  const hole = spots.map(([x, y]) =>
    Number(isHole(isFlippedX ? w - 1 - x : x, isFlippedY ? h - 1 - y : y, w, h)),
  );
  const isOpen = (x: number, y: number) => x >= 0 && x < w && hole[y * w + x] === 0;
  const isInSquare = ([x, y]: number[]) =>
    [x - 1, x + 1].some((u) =>
      [y - 1, y + 1].some((v) => isOpen(u, y) && isOpen(x, v) && isOpen(u, v)),
    );
  // removes cells that are in no open square of four, which never breaks up a square of other cells
  const trimmed = spots.map((spot, cell) => (hole[cell] || !isInSquare(spot) ? 1 : 0));
  return trimmed.filter((is) => !is).length >= 0.55 * w * h ? trimmed : null;
}
