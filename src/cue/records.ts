// Lengths are table units, times seconds, angles radians from +x towards +y.

export interface Point {
  x: number;
  y: number;
}

/** Any round body: a ball, a coin, a disc. */
export interface Ball extends Point {
  id: number; // 0 is the cue ball
  vx: number;
  vy: number;
  inPlay: boolean; // false once it has dropped
  r?: number; // radius; the table's by default
  m?: number; // mass; 1 by default
}

/** A ball as callers may pass it in: by default at rest and in play. */
export type LooseBall = Point & Partial<Ball> & { id: number };

export interface Pocket extends Point {
  cap: number; // a ball drops when its centre is closer than this
}

export type Segment = readonly [x1: number, y1: number, x2: number, y2: number];

/** The cloth runs from 0 to `L` along x and from 0 to `W` along y. */
export interface Table {
  L: number;
  W: number;
  r: number; // of a ball
  corner: number; // length of the opening in a cushion next to a corner
  side: number; // width of a middle pocket's mouth
  cushion: number; // fraction of the speed towards a cushion that comes back
  cushionSlide: number; // fraction of the speed along the cushion that is kept
  ball: number; // restitution between two balls
  rollA: number; // friction: ds/dt = -(rollA + rollB * s)
  rollB: number;
  minSpeed: number; // a slower ball stops
  maxSpeed: number; // of a shot at full power
  pockets: Pocket[]; // the four corners, then the two in the middle
  tips: Point[]; // the jaws of the pockets
  segs?: Segment[]; // boards, instead of cushions and pockets
}

export interface Shot {
  angle: number;
  power: number; // 0 to 1
}

/** What happened during a whole run. */
export interface ShotEvents {
  first: number | null; // id of the ball that the struck one hit first
  potted: number[]; // ids, in the order in which they dropped
  pockets: number[]; // the pocket of each
  cushions: number; // bounces of any ball
  cushionsAfter: number; // bounces since the first contact
  contacts: number;
}

export interface Pot {
  id: number;
  pocket: number;
  at: number; // number of steps before the one in which it dropped
}

/** A shot in progress. */
export interface Run {
  T: Table;
  balls: Ball[]; // the run's own copies
  ticks: number;
  moving: boolean;
  ev: ShotEvents;
  hits: number; // between balls, in the last step
  pots: Pot[]; // of the last step
  cue: number; // id of the struck ball
}

/** Where a ball sent along a line is at its first contact. `t` is the distance to there. */
export type Aim = Point & { t: number } & (
    | { ball: null }
    | {
        ball: number;
        obj: number; // direction in which the ball that is hit leaves
        cue: number; // direction in which the struck ball glances off
        cueSpeed: number; // fraction of its speed that the struck ball keeps
        cut: number; // angle of the hit; 0 for a full one
      }
  );

/** A potted ball moving into its pocket, from the point where it dropped. */
export interface Sink extends Point {
  id: number;
  pocket: number;
  t0: number; // when it dropped, in ms
}
