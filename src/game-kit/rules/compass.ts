/** The steps of the directions 0 up, 1 right, 2 down, 3 left on a grid whose rows run downward. */
export const DX = [0, 1, 0, -1];
export const DY = [-1, 0, 1, 0];
export const DIRECTIONS = [0, 1, 2, 3];

interface Spot {
  x: number;
  y: number;
}

/**
 * Which spot lies next in a direction; a step aside counts double, and the first wins a tie. Null
 * spots are passed by. -1 when none lies that way.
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

/** The place of the first lowest score; -1 when none is below `bound`. */
export function lowest(scores: number[], bound = Number.POSITIVE_INFINITY): number {
  const least = Math.min(...scores);
  return least < bound ? scores.indexOf(least) : -1;
}

/** How far a point lies from a rectangle; 0 inside it. */
export const distanceToBox = (point: Spot, { x, y }: Spot, width = 1, height = 1): number =>
  Math.hypot(
    Math.max(x - point.x, 0, point.x - x - width),
    Math.max(y - point.y, 0, point.y - y - height),
  );
