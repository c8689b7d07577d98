import { N } from "./board";

/** A move as the eye sees it: the disc settles, then those that it turned, the nearest first. */
export interface Motion {
  square: number;
  flips: number[];
  startedAt: number; // the clock of animation frames, ms
}

const DROP_MS = 150; // until the disc has settled
const FLIP_MS = 260; // a disc's turn
const STEP_MS = 70; // later with every square of distance
const MAX_STEPS = 5;

/** The longest that a move can take, in ms. */
export const LONGEST_MS = DROP_MS + MAX_STEPS * STEP_MS + FLIP_MS;

/** Squares between two squares, diagonals counting as one. */
function distance(a: number, b: number): number {
  const rows = Math.floor(a / N) - Math.floor(b / N);
  const columns = (a % N) - (b % N);
  return Math.max(Math.abs(rows), Math.abs(columns));
}

/** When a disc begins to turn, in ms from the start. */
const flipStart = ({ square }: Motion, flip: number): number =>
  DROP_MS + Math.min(distance(square, flip) - 1, MAX_STEPS) * STEP_MS;

/** How far the disc on a square has come, 0 to 1. */
export function progress(motion: Motion, square: number, now: number): number {
  const passed = now - motion.startedAt;
  const part = (from: number, ms: number) => Math.min(1, Math.max(0, (passed - from) / ms));
  if (square === motion.square) return part(0, DROP_MS);
  return motion.flips.includes(square) ? part(flipStart(motion, square), FLIP_MS) : 1;
}

/** How long it takes, in ms. */
export const duration = (motion: Motion): number =>
  FLIP_MS + Math.max(...motion.flips.map((flip) => flipStart(motion, flip)));
