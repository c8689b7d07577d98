/**
 * The rink seen from above, in its own units: x runs to the right, y down. Seat 0 defends the goal
 * at the bottom, seat 1 the one at the top.
 */
export const W = 360;
export const H = 640;
export const RP = 14; // radius of the puck
export const RM = 26; // radius of a mallet
export const TOUCH = RP + RM; // distance between the centres of puck and mallet when they touch
export const GOAL = 156; // width of a goal, which is centred in its end board

/** Seconds per step, the same on every device. */
export const DT = 1 / 120;

export interface Point {
  x: number;
  y: number;
}

/** The puck or a mallet: its centre, and its velocity in units per second. */
export interface Body extends Point {
  vx: number;
  vy: number;
}

export interface Bot {
  level: string;
  timer: number; // seconds until it next looks at the rink
  // the point it moves towards until then; `ty` is measured from its own end
  tx: number;
  ty: number;
  err: number; // aiming error in units, drawn at its last look
}

export interface Match {
  score: [number, number];
  winner: number; // -1 while the match is running
  wait: number; // seconds until the puck is released, unless a mallet reaches it first
  t: number; // seconds played
  puck: Body;
  mal: [Body, Body]; // the mallets
  bot: [Bot | null, Bot | null]; // null where a person plays
  hits: number;
  touched: number; // seat that last hit the puck; -1 if nobody has since the last goal
}

export const resting = (x: number, y: number): Body => ({ x, y, vx: 0, vy: 0 });

/** Where a seat's mallet starts. */
export const home = (seat: number): Body => resting(W / 2, seat === 0 ? H - 70 : 70);
