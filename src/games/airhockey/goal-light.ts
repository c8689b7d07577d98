import { NEON } from "./art";
import type { AirHockeyEngine } from "./engine";

const GOAL_MS = 600;

/** Flashes the half that conceded a goal in the scorer's colour. */
export function makeGoalLight({ W, H }: AirHockeyEngine) {
  let scorer = 0;
  let since = Number.NEGATIVE_INFINITY; // time of the frame in which it came on, ms

  function light(seat: number, now: number): void {
    scorer = seat;
    since = now;
  }

  const isOn = (now: number): boolean => now - since < GOAL_MS;

  function draw(pen: CanvasRenderingContext2D, now: number): void {
    if (!isOn(now)) return;
    const part = (now - since) / GOAL_MS;
    pen.globalAlpha = 0.35 * (1 - part);
    pen.fillStyle = NEON[scorer];
    pen.fillRect(0, scorer === 0 ? 0 : H / 2, W, H / 2);
    pen.globalAlpha = 1;
  }

  return { light, isOn, draw };
}
