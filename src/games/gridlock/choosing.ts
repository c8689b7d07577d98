import { distanceToBox, lowest, nextToward } from "../../game-kit/rules/compass";
import { boxOf, EMPTY, grid, type Lot, WALL } from "./lot";

/** How far from a car a press still picks it, in cells. */
const REACH = 0.34;

/** The car at or close to a point, given in cells; -1 for none. */
export function pick(lot: Lot, x: number, y: number): number {
  const isInside = x >= 0 && y >= 0 && x < lot.cols && y < lot.rows;
  const under = isInside ? grid(lot)[Math.floor(y) * lot.cols + Math.floor(x)] : EMPTY;
  if (under !== EMPTY) return under === WALL ? -1 : under;
  const distances = lot.cars
    .map(boxOf)
    .map((box) => distanceToBox({ x, y }, box, box.width, box.height));
  return lowest(distances, REACH);
}

/** The car that an arrow key leads to; -1 for none. */
export function nearest({ cars }: Lot, v: number, direction: number): number {
  const middles = cars
    .map(boxOf)
    .map(({ x, y, width, height }) => ({ x: x + width / 2, y: y + height / 2 }));
  return middles[v] ? nextToward(middles, middles[v], direction) : -1;
}

/**
 * The next car in reading order, or the previous one if `by` is negative. If none is picked (-1), the
 * first or the last.
 */
export function cycle({ cars }: Lot, v: number, by: number): number {
  const boxes = cars.map(boxOf);
  const order = cars
    .map((_, i) => i)
    .sort((a, b) => boxes[a].y - boxes[b].y || boxes[a].x - boxes[b].x);
  if (by < 0) order.reverse();
  return order[(order.indexOf(v) + 1) % order.length];
}
