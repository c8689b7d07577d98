import { clamp } from "../../core/random";
import type { Entry } from "./state";

const HOP_MS = 170; // from one landing to the next
const FADE_MS = 240; // how long a captured piece fades
const CROWN_MS = 420; // how long a crown drops and bounces

/** A move that is being animated, and the ms since it began. */
export interface Motion extends Pick<Entry, "m" | "v" | "took"> {
  passed: number;
}

/** Returns the ms until the piece has arrived. */
export const slideEnd = ({ m }: Pick<Entry, "m">): number => m.path.length * HOP_MS;

/** Returns the ms until nothing moves any more. */
export const trailEnd = (motion: Motion): number =>
  slideEnd(motion) + (motion.m.crown ? CROWN_MS : motion.took.length > 0 ? FADE_MS : 0);

/** Returns the current hop: its two squares, and its progress from 0 to 1. */
export function hopOf({ m, passed }: Motion) {
  const hop = Math.min(Math.floor(passed / HOP_MS), m.path.length - 1);
  return {
    from: hop === 0 ? m.from : m.path[hop - 1],
    to: m.path[hop],
    done: passed / HOP_MS - hop,
  };
}

/** Returns how far the k-th captured piece has faded, from 0 to 1. */
export const capFade = ({ passed }: Motion, k: number): number =>
  clamp((passed - (k + 1) * HOP_MS) / FADE_MS, 0, 1);

/** Returns how much of its drop the crown has done, from 0 to 1. */
export const crownDrop = (motion: Motion): number =>
  clamp((motion.passed - slideEnd(motion)) / CROWN_MS, 0, 1);

/** Eases a value from 0 to 1 like a fall with three smaller and smaller bounces. */
export function bounce(t: number): number {
  const x = 2.75 * t;
  if (x < 1) return x * x;
  if (x < 2) return (x - 1.5) ** 2 + 0.75;
  if (x < 2.5) return (x - 2.25) ** 2 + 0.9375;
  return (x - 2.625) ** 2 + 0.984375;
}
