/**
 * Browsers differ in the last digit of a sine, which after a hundred jumps changes where the car is.
 * These functions only use arithmetic, which gives the same result everywhere, so that drives and
 * daily roads are the same for everyone.
 */

/** A direction, as the cosine and sine of its angle. */
export interface Direction {
  cos: number;
  sin: number;
}

const QUARTER = Math.PI / 2;

/** Writes the direction of an angle into `out`. */
export function pointTo(out: Direction, angle: number): void {
  const quarters = Math.round(angle / QUARTER);
  const rest = angle - quarters * QUARTER; // an eighth of a turn at most
  const square = rest * rest;
  let cos = 1;
  let sin = 1;
  for (let n = 15; n > 0; n -= 2) {
    cos = 1 - (cos * square) / (n * (n + 1));
    sin = 1 - (sin * square) / ((n + 1) * (n + 2));
  }
  sin *= rest;
  const isAcross = quarters & 1;
  const sign = quarters & 2 ? -1 : 1;
  out.cos = sign * (isAcross ? -sin : cos);
  out.sin = sign * (isAcross ? cos : sin);
}

/** The angle of a slope. */
export function angleOf(slope: number): number {
  const half = slope / (1 + Math.sqrt(1 + slope * slope));
  const quarter = half / (1 + Math.sqrt(1 + half * half));
  const square = quarter * quarter;
  let sum = 0;
  for (let n = 41; n > 0; n -= 2) sum = 1 / n - square * sum;
  return 4 * quarter * sum;
}
