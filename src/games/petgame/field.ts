import { clamp } from "../../core/random";

/** Chance: numbers from 0 to below 1. */
export type Draw = () => number;

export const KINDS = ["mouse", "butterfly", "bug", "light"] as const;
export type Kind = (typeof KINDS)[number];

export const MODES = ["mixed", "mouse", "bug", "butterfly", "light"] as const;
export type Mode = (typeof MODES)[number];

/** How fast the critters are, as factors. */
export const SPEEDS = { slow: 0.6, normal: 1, fast: 1.6 };
export type Speed = keyof typeof SPEEDS;

/** Lengths are in pixels of the page, angles in radians, times in seconds. */
export interface Critter {
  id: number; // unique on its field, in order of birth
  kind: Kind;
  r: number;
  x: number;
  y: number;
  a: number; // heading: 0 is to the right, and angles grow clockwise
  v: number; // pixels a second
  tx: number; // where mice and lights are going
  ty: number;
  wait: number; // left of a pause
  phase: number; // of its feet, legs or wings
  wob: number; // a clock by which butterflies sway
  age: number;
  variant: number; // of its colours, 0 to 2
  turn: number; // radians a second
  turnT: number; // until its next change of course
}

/** A fleck of a popped critter. */
export interface Bit {
  x: number;
  y: number;
  vx: number;
  vy: number;
  life: number; // left
  max: number; // the life against which it fades
  size: number;
  kind: Kind;
  variant: number;
  tone: number; // which of the critter's colours, 0 to 2
}

/** The ring that widens where a critter popped. */
export interface Ring {
  x: number;
  y: number;
  r: number; // of the critter
  t: number; // since the pop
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

/** The shorter side, by which everything is sized. */
export const unit = (W: number, H: number): number => Math.min(W, H);

export const radius = (W: number, H: number): number => clamp(0.085 * unit(W, H), 26, 64);

/** How many critters a field holds. */
export const wanted = (W: number, H: number): number => clamp(Math.round((W * H) / 60000), 3, 7);

/** A coordinate at least `margin` inside a side, or at the margin where the side is too short. */
export const inside = (value: number, side: number, margin: number): number =>
  Math.max(margin, Math.min(side - margin, value));

/** Draws a coordinate that is at least `margin` inside a side. */
export const anywhere = (rnd: Draw, side: number, margin: number): number =>
  margin + rnd() * Math.max(1, side - 2 * margin);

/** Gives a critter another place to go to. */
export function retarget({ W, H }: Field, critter: Critter, rnd: Draw): void {
  critter.tx = anywhere(rnd, W, critter.r);
  critter.ty = anywhere(rnd, H, critter.r);
}
