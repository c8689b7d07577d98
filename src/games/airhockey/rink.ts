/**
 * The rink as seen from above, in units of its own: x runs to the right, y down. Seat 0 plays from
 * the bottom and defends the goal there, seat 1 from the top.
 */
export const W = 360;
export const H = 640;
export const RP = 14; // radius of the puck
export const RM = 26; // radius of a mallet
export const TOUCH = RP + RM; // between the centres of a puck and a mallet that touch
export const GOAL = 156; // width of a goal's mouth, in the middle of its end board

/** Seconds of one step. Everything moves in these steps, on every device alike. */
export const DT = 1 / 120;

export interface Point {
  x: number;
  y: number;
}

/** The puck or a mallet: its centre and its velocity in units a second. */
export interface Body extends Point {
  vx: number;
  vy: number;
}

export interface Bot {
  level: string;
  timer: number; // seconds until it looks at the rink again
  // the point it makes for until then, as seen from its own end
  tx: number;
  ty: number;
  err: number; // how far it aims beside, drawn at its last look
}

export interface Match {
  score: [number, number];
  winner: number; // -1 while the match runs
  wait: number; // seconds that the puck still rests, unless a mallet comes first
  t: number; // seconds played
  puck: Body;
  mal: [Body, Body]; // the mallets
  bot: [Bot | null, Bot | null]; // null where a person plays
  hits: number;
  touched: number; // the seat that hit the puck last; -1 for none since the last goal
}

export const resting = (x: number, y: number): Body => ({ x, y, vx: 0, vy: 0 });

/** Where a seat's mallet stands at the start. */
export const home = (seat: number): Body => resting(W / 2, seat === 0 ? H - 70 : 70);
