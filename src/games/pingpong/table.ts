/** Lengths are in table units, times in seconds. Seat 0 plays at the bottom, seat 1 at the top. */
export const W = 360;
export const H = 640;
export const DT = 1 / 120;
/** A paddle's width and thickness, and the distance of its face from its end of the table. */
export const PW = 64;
export const PH = 10;
export const PY = 46;
/** The ball's radius. */
export const R = 7;
/** The ball's speed when served, and its top speed. */
export const V0 = 300;
export const VMAX = 700;

export interface Ball {
  x: number;
  y: number;
  vx: number;
  vy: number;
  speed: number;
}

export interface Paddle {
  x: number;
  vx: number; // average over the last step
}

/** A bot's plan for the ball coming towards it. */
export interface Plan {
  level: string;
  delay: number; // time left before it reacts
  off: number; // how far to the right of its paddle's centre it intends to hit the ball
}

export interface Match {
  score: [number, number];
  first: number; // the seat that served first
  phase: "serve" | "play" | "done";
  wait: number; // until the ball may be served; below 0 while a human player holds it back
  winner: number; // -1 while the match is running
  ball: Ball;
  pad: [Paddle, Paddle];
  hits: number; // in this rally, not counting the serve
  longest: number; // the most hits in a rally so far
  last: number; // the seat that last hit or served the ball; -1 between points
  t: number;
  bot: [Plan | null, Plan | null]; // null for a human player
  go?: boolean; // set by the page to release a human player's serve
}

/** The direction along y in which a seat hits the ball. */
export const forward = (seat: number): number => (seat === 0 ? -1 : 1);

export const faceY = (seat: number): number => (seat === 0 ? H - PY : PY);

/** The y of the ball's centre when it touches a seat's paddle. */
export const contactY = (seat: number): number => faceY(seat) + forward(seat) * R;

export const isComingTo = (ball: Ball, seat: number): boolean => ball.vy * forward(seat) < 0;

/** Where a ball is after bouncing off the walls, if it would be at x without them. */
export function fold(x: number): number {
  const span = W - 2 * R;
  const rest = (x - R) % (2 * span);
  const distance = rest < 0 ? rest + 2 * span : rest;
  return R + (distance <= span ? distance : 2 * span - distance);
}

/** The x at which the ball will reach a seat; null if it isn't heading there. */
export function predictX({ ball }: Match, seat: number): number | null {
  if (!isComingTo(ball, seat)) return null;
  return fold(ball.x + ball.vx * ((contactY(seat) - ball.y) / ball.vy));
}
