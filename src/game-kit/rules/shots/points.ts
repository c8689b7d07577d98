import type { Point } from "../../../cue/records";

export const distance = (a: Point, b: Point): number =>
  Math.sqrt((b.x - a.x) ** 2 + (b.y - a.y) ** 2);

export const angleTo = (from: Point, to: Point): number => Math.atan2(to.y - from.y, to.x - from.x);

/** The point at a distance `far` from another, in the direction `angle`. */
export const ahead = (from: Point, angle: number, far: number): Point => ({
  x: from.x + Math.cos(angle) * far,
  y: from.y + Math.sin(angle) * far,
});

/** The unit direction and the distance to a point. The distance is 1 if the points coincide. */
export function wayTo(from: Point, to: Point): Point & { length: number } {
  const length = distance(from, to) || 1;
  return { x: (to.x - from.x) / length, y: (to.y - from.y) / length, length };
}

/**
 * Returns a sorted copy, lowest first. Ties keep their order, even in web views whose own sort
 * isn't stable.
 */
export const sortedBy = <T>(list: readonly T[], rank: (entry: T) => number): T[] =>
  list
    .map((entry, index) => ({ entry, index, rank: rank(entry) }))
    .sort((a, b) => a.rank - b.rank || a.index - b.index)
    .map(({ entry }) => entry);

export const nearestFirst = <T extends Point>(list: readonly T[], to: Point): T[] =>
  sortedBy(list, (point) => distance(point, to));
