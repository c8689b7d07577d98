import type { Segment, Table } from "./records";

/** A missing value or zero means the default. */
export interface TableOptions {
  length?: number;
  width?: number;
  radius?: number;
  cornerMouth?: number;
  sideMouth?: number;
  cushion?: number;
  cushionSlide?: number;
  ball?: number;
  rollA?: number;
  rollB?: number;
  minSpeed?: number;
  maxSpeed?: number;
}

/** A table with cushions and six pockets. */
export function table(options: TableOptions = {}): Table {
  const L = options.length || 200;
  const W = options.width || L / 2;
  const r = options.radius || 2.6; // larger than true to scale, so that a ball is easy to touch
  const corner = options.cornerMouth || 2.8 * r;
  const side = options.sideMouth || 3.3 * r;
  const cornerPocket = (x: number, y: number) => ({ x, y, cap: 0.8 * corner });
  const middlePocket = (y: number) => ({ x: L / 2, y, cap: 1.05 * r });
  const middleJaws = [L / 2 - side / 2, L / 2 + side / 2];

  return {
    L,
    W,
    r,
    corner,
    side,
    cushion: options.cushion || 0.78,
    cushionSlide: options.cushionSlide || 0.97,
    ball: options.ball || 0.96,
    rollA: options.rollA || 35,
    rollB: options.rollB || 0.55,
    minSpeed: options.minSpeed || 1.5,
    maxSpeed: options.maxSpeed || 600,
    pockets: [
      ...[0, W].flatMap((y) => [0, L].map((x) => cornerPocket(x, y))),
      ...[0, W].map(middlePocket),
    ],
    tips: [
      ...[0, L].flatMap((x) => [corner, W - corner].map((y) => ({ x, y }))),
      ...[0, W].flatMap((y) => [corner, L - corner].map((x) => ({ x, y }))),
      ...[0, W].flatMap((y) => middleJaws.map((x) => ({ x, y }))),
    ],
  };
}

/** A table with straight boards. Nothing drops on it: the game itself handles holes and goals. */
export const walls = (options: TableOptions & { segs: readonly Segment[] }): Table => ({
  ...table(options),
  pockets: [],
  tips: [],
  segs: options.segs.map(([x1, y1, x2, y2]) => [x1, y1, x2, y2]),
});

export function nearestPocket({ pockets }: Table, x: number, y: number): number {
  let nearest = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i < pockets.length; i++) {
    const squared = (pockets[i].x - x) ** 2 + (pockets[i].y - y) ** 2;
    if (squared < least) {
      least = squared;
      nearest = i;
    }
  }
  return nearest;
}
