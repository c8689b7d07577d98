/** The steps in the directions 0 up, 1 right, 2 down, 3 left, on a grid with row 0 at the top. */
export const DX = [0, 1, 0, -1];
export const DY = [-1, 0, 1, 0];
export const DIRECTIONS = [0, 1, 2, 3];

interface Spot {
  x: number;
  y: number;
}

/**
 * Returns the index of the nearest spot in a direction; -1 if there is none. Distance to the side
 * counts double, and the first spot wins a tie. Null spots are skipped.
 */
export function nextToward(spots: (Spot | null)[], from: Spot, direction: number): number {
  const scores = spots.map((spot) => {
    const [dx, dy] = spot ? [spot.x - from.x, spot.y - from.y] : [0, 0];
    const forward = dx * DX[direction] + dy * DY[direction];
    const aside = Math.abs(dx * DY[direction] + dy * DX[direction]);
    return forward > 0 ? forward + 2 * aside : Number.POSITIVE_INFINITY;
  });
  return lowest(scores);
}

/** The index of the lowest score, the first in a tie; -1 if none is below `bound`. */
export function lowest(scores: number[], bound = Number.POSITIVE_INFINITY): number {
  const least = Math.min(...scores);
  return least < bound ? scores.indexOf(least) : -1;
}

/** The distance from a point to a rectangle; 0 inside it. */
export const distanceToBox = (point: Spot, { x, y }: Spot, width = 1, height = 1): number =>
  Math.hypot(
    Math.max(x - point.x, 0, point.x - x - width),
    Math.max(y - point.y, 0, point.y - y - height),
  );
