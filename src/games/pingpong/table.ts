/** Lengths are the table's units, times seconds. Seat 0 plays at the bottom end, seat 1 at the top. */
export const W = 360;
export const H = 640;
export const DT = 1 / 120;
/** A paddle's width and thickness, and the distance of its face from its end of the table. */
export const PW = 64;
export const PH = 10;
export const PY = 46;
/** The ball's radius. */
export const R = 7;
/** The ball's speed at the serve, and at most. */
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
  vx: number; // over the last step
}

/** What a bot means to do about the ball that comes to it. */
export interface Plan {
  level: string;
  delay: number; // of its reaction, still to wait
  off: number; // how far right of the paddle's middle it means to meet the ball
}

export interface Match {
  score: [number, number];
  first: number; // the seat that served first
  phase: "serve" | "play" | "done";
  wait: number; // until the serve may leave; below 0 while a person holds it back
  winner: number; // -1 while the match runs
  ball: Ball;
  pad: [Paddle, Paddle];
  hits: number; // of this rally, without the serve
  longest: number; // the most hits of a rally
  last: number; // the seat that struck last; -1 between points
  t: number;
  bot: [Plan | null, Plan | null]; // null for a person
  go?: boolean; // set from outside, to release a person's serve
}

/** The way along y in which a seat sends the ball. */
export const forward = (seat: number): number => (seat === 0 ? -1 : 1);

export const faceY = (seat: number): number => (seat === 0 ? H - PY : PY);

/** Where the ball's middle is when it touches a seat's paddle. */
export const contactY = (seat: number): number => faceY(seat) + forward(seat) * R;

export const comesTo = (ball: Ball, seat: number): boolean => ball.vy * forward(seat) < 0;

/** Where the walls bring a ball that would have come to x without them. */
export function fold(x: number): number {
  const span = W - 2 * R;
  const rest = (x - R) % (2 * span);
  const way = rest < 0 ? rest + 2 * span : rest;
  return R + (way <= span ? way : 2 * span - way);
}

/** Where the ball will reach a seat; null when it is not on its way there. */
export function predictX({ ball }: Match, seat: number): number | null {
  if (!comesTo(ball, seat)) return null;
  return fold(ball.x + ball.vx * ((contactY(seat) - ball.y) / ball.vy));
}
