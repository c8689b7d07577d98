import { clamp } from "../../core/random";
import { HEAD, type Throw } from "./lane";
import type { LaneView } from "./perspective";

export const MOST_X = 0.4;
export const MOST_ANGLE = 0.06;

const SHORTEST = 24; // pixels up the screen
const FINISH_MS = 100; // the end of a swipe, which gives the speed

/** In the page's pixels from the lane's corner. */
export interface Touched {
  x: number;
  y: number;
  ms: number;
}

/** A swipe's start gives the place, its chord the aim, its end the speed and its bow the spin. */
export function readSwipe(points: Touched[], view: LaneView): Throw | null {
  const first = points[0];
  const last = points[points.length - 1];
  const dx = last.x - first.x;
  const dy = last.y - first.y;
  if (dy > -SHORTEST) return null;

  const x = clamp(view.lane(first.x, Math.max(first.y, view.sy(1.5)))[0], -MOST_X, MOST_X);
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
    angle: clamp(Math.atan2(toX - x, HEAD), -MOST_ANGLE, MOST_ANGLE),
    speed: clamp(4.6 + 2.6 * pace, 5.5, 9),
    spin: clamp((3 * bow) / chord, -1, 1),
  };
}
