import type { Ride } from "./ride";

/** Pixels per unit of the bike's drawing. */
export const UNIT = 37 / 26;
const BIKE_HEIGHT = 56; // units
const SLIDE = 18; // pixels, to the side

export interface Fall {
  way: 1 | -1;
  past: number; // how much of the fall has passed, 0 to 1; fast at first
  angle: number;
  dx: number;
  dy: number;
}

/** How far a bike at `x` has fallen. It ends up between the road's edge lines, `low` and `high`. */
export function fallen(past: number, way: 1 | -1, x: number, low: number, high: number): Fall {
  const long = BIKE_HEIGHT * UNIT;
  if (way > 0 ? x + long > high : x - long < low) way = way > 0 ? -1 : 1;
  const done = 1 - (1 - Math.min(1, Math.max(0, past))) ** 3;
  const tip = x + way * done * (SLIDE + long);
  const beyond = way > 0 ? Math.max(0, tip - high) : Math.min(0, tip - low);
  return {
    way,
    past: done,
    angle: (way * done * Math.PI) / 2,
    dx: way * SLIDE * done - beyond,
    dy: -14 * done,
  };
}

/** Away from what the bike hit, or to the wider side of the road if that was straight ahead. */
export function fallWay({ hit, x }: Ride): 1 | -1 {
  const aside = (hit?.lane ?? x) - x;
  if (aside < -0.05) return 1;
  if (aside > 0.05) return -1;
  return x < 1.5 ? 1 : -1;
}
