import type { Ball, Shot, Table } from "../../../cue/records";

/** How inaccurate a bot is: the spread of its angle in radians, and of its power as a fraction. */
export interface Hand {
  aimSd: number;
  powSd: number;
}

/** Returns the shot with a random error of that size. */
export function noisy<S extends Shot>(shot: S, { aimSd, powSd }: Hand, random: () => number): S {
  const error = () => (random() + random() + random() - 1.5) * 2; // bell-shaped, from -3 to 3
  const angle = shot.angle + error() * aimSd;
  const power = Math.max(0.15, Math.min(1, shot.power * (1 + error() * powSd)));
  return { ...shot, angle, power };
}

/**
 * Returns the shot with the highest value. A small random bonus, drawn after judging each shot,
 * decides between similar ones.
 */
export function bestOf<S>(shots: S[], judge: (shot: S) => number, random: () => number): S {
  const values = shots.map((shot) => judge(shot) + random() * 0.5);
  return shots[values.indexOf(Math.max(...values))];
}

/**
 * Rounding tolerance: a body that bounced normally lies exactly on the limit, and must not be
 * slowed down once more.
 */
const TOLERANCE = 1e-9;

/** Brings back a body that was squeezed through the left or right edge of the table. */
export function keepAcross(T: Table, body: Ball, left: number, right: number): void {
  const r = body.r ?? T.r;
  if (body.x < left + r - TOLERANCE) {
    body.x = left + r;
    body.vx = Math.abs(body.vx) * 0.5;
  } else if (body.x > right - r + TOLERANCE) {
    body.x = right - r;
    body.vx = -Math.abs(body.vx) * 0.5;
  }
}

/** The same for the top and bottom edges. */
export function keepAlong(T: Table, body: Ball, top: number, bottom: number): void {
  const r = body.r ?? T.r;
  if (body.y < top + r - TOLERANCE) {
    body.y = top + r;
    body.vy = Math.abs(body.vy) * 0.5;
  } else if (body.y > bottom - r + TOLERANCE) {
    body.y = bottom - r;
    body.vy = -Math.abs(body.vy) * 0.5;
  }
}

/** Whether a stored coordinate keeps a body of radius `r` between 0 and `size`. */
export const liesWithin = (value: unknown, r: number, size: number): value is number =>
  typeof value === "number" && value >= r - 1e-6 && value <= size - r + 1e-6;
