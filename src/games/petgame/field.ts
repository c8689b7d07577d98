import { clamp } from "../../core/random";

/** A source of random numbers, from 0 up to but not including 1. */
export type Draw = () => number;

export const KINDS = ["mouse", "butterfly", "bug", "light"] as const;
export type Kind = (typeof KINDS)[number];

export const MODES = ["mixed", "mouse", "bug", "butterfly", "light"] as const;
export type Mode = (typeof MODES)[number];

/** Factors for the speed of the critters. */
export const SPEEDS = { slow: 0.6, normal: 1, fast: 1.6 };
export type Speed = keyof typeof SPEEDS;

/** Lengths are in pixels of the page, angles in radians, times in seconds. */
export interface Critter {
  id: number; // unique on its field, in order of creation
  kind: Kind;
  r: number;
  x: number;
  y: number;
  a: number; // heading: 0 is to the right, and angles grow clockwise
  v: number; // speed in pixels per second
  tx: number; // where a mouse or a light is heading
  ty: number;
  wait: number; // time left of a pause
  phase: number; // animation phase of its feet, legs or wings
  wob: number; // clock for the swaying of a butterfly
  age: number;
  variant: number; // choice of colours, 0 to 2
  turn: number; // turning speed in radians per second
  turnT: number; // time until its next change of course
}

/** A fleck of a popped critter. */
export interface Bit {
  x: number;
  y: number;
  vx: number;
  vy: number;
  life: number; // time left
  max: number; // the longest possible `life`, which its fading is relative to
  size: number;
  kind: Kind;
  variant: number;
  tone: number; // which of the critter's colours, 0 to 2
}

/** A ring that widens where a critter popped. */
export interface Ring {
  x: number;
  y: number;
  r: number; // the critter's radius
  t: number; // time since the pop
  life: number;
  kind: Kind;
  variant: number;
}

export interface Field {
  W: number;
  H: number;
  mode: Mode;
  speed: number; // a factor
  critters: Critter[]; // oldest first
  bits: Bit[]; // oldest first
  rings: Ring[];
  queue: number[]; // seconds until each replacement arrives
  popped: number;
  time: number;
  nextId: number;
  hold: number; // for how long all four corners have been held
}

/** The shorter side, which all sizes are relative to. */
export const unit = (W: number, H: number): number => Math.min(W, H);

export const radius = (W: number, H: number): number => clamp(0.085 * unit(W, H), 26, 64);

/** How many critters a field should have. */
export const wanted = (W: number, H: number): number => clamp(Math.round((W * H) / 60000), 3, 7);

/** Keeps a coordinate at least `margin` inside a side, or at `margin` if the side is too short. */
export const inside = (value: number, side: number, margin: number): number =>
  Math.max(margin, Math.min(side - margin, value));

/** Draws a random coordinate at least `margin` from both ends of a side. */
export const anywhere = (rnd: Draw, side: number, margin: number): number =>
  margin + rnd() * Math.max(1, side - 2 * margin);

/** Gives a critter a new random target. */
export function retarget({ W, H }: Field, critter: Critter, rnd: Draw): void {
  critter.tx = anywhere(rnd, W, critter.r);
  critter.ty = anywhere(rnd, H, critter.r);
}
