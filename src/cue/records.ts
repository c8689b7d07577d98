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
  r?: number; // the table's without it
  m?: number; // 1 without it
}

/** A ball as it may be handed in: at rest and in play unless it says otherwise. */
export type LooseBall = Point & Partial<Ball> & { id: number };

export interface Pocket extends Point {
  cap: number; // a centre closer than this drops
}

export type Segment = readonly [x1: number, y1: number, x2: number, y2: number];

/** The cloth runs from 0 to `L` along x and from 0 to `W` along y. */
export interface Table {
  L: number;
  W: number;
  r: number; // of a ball
  corner: number; // the open stretch of a rail next to a corner
  side: number; // the whole mouth of a middle pocket
  cushion: number; // share of the speed against a cushion that comes back
  cushionSlide: number; // share of the speed along it that is kept
  ball: number; // restitution between two balls
  rollA: number; // friction: ds/dt = -(rollA + rollB * s)
  rollB: number;
  minSpeed: number; // a slower ball stops
  maxSpeed: number; // of a shot at full power
  pockets: Pocket[]; // the four corners, then the two in the middle
  tips: Point[]; // the jaws of the pockets
  segs?: Segment[]; // boards, in place of cushions and pockets
}

export interface Shot {
  angle: number;
  power: number; // 0 to 1
}

/** What happened over a whole run. */
export interface ShotEvents {
  first: number | null; // the ball that the struck one met first
  potted: number[]; // in the order in which they dropped
  pockets: number[]; // of those
  cushions: number; // bounces of any ball
  cushionsAfter: number; // since the first contact
  contacts: number;
}

export interface Pot {
  id: number;
  pocket: number;
  at: number; // steps before the one in which it dropped
}

/** A shot on its way. */
export interface Run {
  T: Table;
  balls: Ball[]; // its own copies
  ticks: number;
  moving: boolean;
  ev: ShotEvents;
  hits: number; // between balls, in the last step
  pots: Pot[]; // of the last step
  cue: number; // the struck ball
}

/** Where a ball sent along a line stands at its first contact, `t` away. */
export type Aim = Point & { t: number } & (
    | { ball: null }
    | {
        ball: number;
        obj: number; // direction in which the ball that is met leaves
        cue: number; // direction in which the struck ball glances off
        cueSpeed: number; // share of its speed that it keeps
        cut: number; // 0 for a full hit
      }
  );

/** A potted ball on its way from where it dropped into its pocket. */
export interface Sink extends Point {
  id: number;
  pocket: number;
  t0: number; // ms
}
