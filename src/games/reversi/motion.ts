import { N } from "./board";

/** The animation of a move: the new disc settles, then the flipped ones turn over, nearest first. */
export interface Motion {
  square: number;
  flips: number[];
  startedAt: number; // timestamp of an animation frame, in ms
}

const DROP_MS = 150; // until the disc has settled
const FLIP_MS = 260; // for a disc to turn over
const STEP_MS = 70; // extra delay for each square of distance
const MAX_STEPS = 5;

/** The longest that the animation of a move can take. */
export const LONGEST_MS = DROP_MS + MAX_STEPS * STEP_MS + FLIP_MS;

/** Steps from one square to another, with diagonal steps allowed. */
function distance(a: number, b: number): number {
  const rows = Math.floor(a / N) - Math.floor(b / N);
  const columns = (a % N) - (b % N);
  return Math.max(Math.abs(rows), Math.abs(columns));
}

/** When a disc begins to turn over, in ms from the start. */
const flipStart = ({ square }: Motion, flip: number): number =>
  DROP_MS + Math.min(distance(square, flip) - 1, MAX_STEPS) * STEP_MS;

/** The progress of the disc on a square, 0 to 1; always 1 if the move didn't touch it. */
export function progress(motion: Motion, square: number, now: number): number {
  const passed = now - motion.startedAt;
  const part = (from: number, ms: number) => Math.min(1, Math.max(0, (passed - from) / ms));
  if (square === motion.square) return part(0, DROP_MS);
  return motion.flips.includes(square) ? part(flipStart(motion, square), FLIP_MS) : 1;
}

/** How long the whole animation takes, in ms. */
export const duration = (motion: Motion): number =>
  FLIP_MS + Math.max(...motion.flips.map((flip) => flipStart(motion, flip)));
