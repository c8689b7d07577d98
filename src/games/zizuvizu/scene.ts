import type { Pen } from "../../game-kit/boards/shapes";
import { drawBike, drawRival } from "./bike";
import { BACK, type Camera, laneX } from "./camera";
import { drawCan } from "./can";
import type { Palette } from "./colors";
import { drawDarkness, drawFinish, drawGround } from "./ground";
import type { Ride } from "./ride";
import { BIKE_L, DT } from "./road";
import { biomeAt, type Prop, props, SIDE_STEP } from "./roadside";
import { drawSky } from "./sky";
import { drawThing } from "./things";
import { goalOf } from "./traffic";
import { drawVehicle } from "./vehicles";
import { drawRush, drawWeather } from "./weather";

const SEEN = 300; // metres of roadside
const SEEN_AT_NIGHT = 150; // anything farther away would be black on black

/** The camera's position in a ride. */
export const cameraOf = ({ p, x }: Ride): Camera => ({ rear: p - BIKE_L, X: 0.6 * laneX(x) });

export interface Moment {
  /** Time since the ride was lost, in ms; null otherwise. */
  crashed: number | null;
  /** Leaves out the streaks of burning nitro. */
  isCalm: boolean;
}

/** Draws the world of a ride. Things beside the road keep the land in which they came into view. */
export function makeScene() {
  const slots = new Map<number, Prop[]>();

  function draw(pen: Pen, colors: Palette, S: Ride, { crashed, isCalm }: Moment): void {
    const camera = cameraOf(S);
    const t = S.tick * DT;
    drawSky(pen, colors, camera);
    drawGround(pen, colors, camera, S.d);
    drawRoadside(pen, colors, camera, S);
    drawFinish(pen, camera, goalOf(S) - camera.rear);
    if (colors.scene === "night") drawDarkness(pen);
    drawTraffic(pen, colors, camera, S, false);
    for (let i = S.items.length - 1; i >= 0; i--) {
      const can = S.items[i];
      if (!can.got && can.y >= camera.rear) drawCan(pen, colors, camera, can, t);
    }
    if (S.rival) drawRival(pen, camera, S.rival, S.rival.p - S.p);
    drawBike(pen, colors, camera, S, t, crashed);
    drawTraffic(pen, colors, camera, S, true);
    drawWeather(pen, colors, S.tick);
    if (S.boostT > 0 && !S.over && !isCalm) drawRush(pen, colors, S.tick);
  }

  function drawRoadside(pen: Pen, colors: Palette, camera: Camera, { p, d, diff, sd }: Ride): void {
    const first = Math.max(0, Math.floor((d - BACK - 4) / SIDE_STEP));
    const seen = colors.scene === "night" ? SEEN_AT_NIGHT : SEEN;
    for (const slot of slots.keys()) if (slot < first) slots.delete(slot);
    for (let slot = Math.floor((d + SEEN) / SIDE_STEP); slot >= first; slot--) {
      const things = slots.get(slot) ?? props(sd, slot, biomeAt(p, diff));
      slots.set(slot, things);
      for (const thing of things) {
        const a = thing.y - d;
        if (a > 1 - BACK && a < seen) drawThing(pen, colors, camera, thing, a);
      }
    }
  }

  return { draw, reset: () => slots.clear() };
}

/** Draws from far to near what is ahead of the bike's rear wheel, or what is behind and hides it. */
function drawTraffic(pen: Pen, colors: Palette, camera: Camera, S: Ride, isBehind: boolean): void {
  for (let i = S.waves.length - 1; i >= 0; i--) {
    const { y, cars } = S.waves[i];
    for (const car of [...cars].sort((a, b) => b.o - a.o)) {
      if (y + car.o < camera.rear === isBehind) drawVehicle(pen, colors, camera, S, car, y + car.o);
    }
  }
}
