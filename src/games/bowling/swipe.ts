import { clamp } from "../../core/random";
import { HEAD, type Throw } from "./lane";
import type { LaneView } from "./perspective";

export const X_LIMIT = 0.4;
export const ANGLE_LIMIT = 0.06;

const MIN_LENGTH = 24; // pixels up the screen
const FINISH_MS = 100; // the speed is measured over this last part of a swipe

/** A point of a swipe, in the page's pixels from the top left corner of the lane. */
export interface Touched {
  x: number;
  y: number;
  ms: number;
}

/**
 * Turns a swipe into a throw; null if it is too short. Its start sets the position, the direction
 * from start to end the aim, its final speed the speed and its curve the spin.
 */
export function readSwipe(points: Touched[], view: LaneView): Throw | null {
  const first = points[0];
  const last = points[points.length - 1];
  const dx = last.x - first.x;
  const dy = last.y - first.y;
  if (dy > -MIN_LENGTH) return null;

  const x = clamp(view.lane(first.x, Math.max(first.y, view.sy(1.5)))[0], -X_LIMIT, X_LIMIT);
  const headRow = view.sy(HEAD);
  const [toX] = view.lane(first.x + (dx * (headRow - first.y)) / dy, headRow);

  const before = points.filter(({ ms }) => last.ms - ms >= FINISH_MS).pop() ?? first;
  const pace = Math.hypot(last.x - before.x, last.y - before.y) / Math.max(16, last.ms - before.ms);

  const chord = Math.hypot(dx, dy);
  const bow = points
    .map((point) => (dx * (point.y - first.y) - dy * (point.x - first.x)) / chord)
    .reduce((widest, off) => (Math.abs(off) > Math.abs(widest) ? off : widest), 0);

  return {
    x,
    angle: clamp(Math.atan2(toX - x, HEAD), -ANGLE_LIMIT, ANGLE_LIMIT),
    speed: clamp(4.6 + 2.6 * pace, 5.5, 9),
    spin: clamp((3 * bow) / chord, -1, 1),
  };
}
