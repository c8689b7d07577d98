import type { Ball, Shot, Table } from "../../../cue/records";

/** How unsteady a bot's hand is: the spread of its angle in radians, and of its power as a share. */
export interface Hand {
  aimSd: number;
  powSd: number;
}

/** The shot as that hand plays it. */
export function noisy<S extends Shot>(shot: S, { aimSd, powSd }: Hand, random: () => number): S {
  const error = () => (random() + random() + random() - 1.5) * 2; // a bell from -3 to 3
  const angle = shot.angle + error() * aimSd;
  const power = Math.max(0.15, Math.min(1, shot.power * (1 + error() * powSd)));
  return { ...shot, angle, power };
}

/** The first of the shots with the highest value; a little chance, drawn after each, parts equals. */
export function bestOf<S>(shots: S[], judge: (shot: S) => number, random: () => number): S {
  const values = shots.map((shot) => judge(shot) + random() * 0.5);
  return shots[values.indexOf(Math.max(...values))];
}

/** A board leaves a bounced body exactly on its limit, and rounding must not halve that bounce. */
const ON_LIMIT = 1e-9;

/** Brings back a body that a squeeze has pushed through the left or the right board. */
export function keepAcross(T: Table, body: Ball, left: number, right: number): void {
  const r = body.r ?? T.r;
  if (body.x < left + r - ON_LIMIT) {
    body.x = left + r;
    body.vx = Math.abs(body.vx) * 0.5;
  } else if (body.x > right - r + ON_LIMIT) {
    body.x = right - r;
    body.vx = -Math.abs(body.vx) * 0.5;
  }
}

/** The same for the top and the bottom board. */
export function keepAlong(T: Table, body: Ball, top: number, bottom: number): void {
  const r = body.r ?? T.r;
  if (body.y < top + r - ON_LIMIT) {
    body.y = top + r;
    body.vy = Math.abs(body.vy) * 0.5;
  } else if (body.y > bottom - r + ON_LIMIT) {
    body.y = bottom - r;
    body.vy = -Math.abs(body.vy) * 0.5;
  }
}

/** Whether a stored coordinate keeps a body of radius `r` between 0 and `size`. */
export const liesWithin = (value: unknown, r: number, size: number): value is number =>
  typeof value === "number" && value >= r - 1e-6 && value <= size - r + 1e-6;
