import { clamp } from "../../core/random";
import { fieldsOf, isNumber } from "./checks";
import type { Random } from "./draws";

/** One step of a flight, in seconds. */
const DT = 1 / 60;
const GRAVITY = 300;

export interface Aim {
  angle: number; // degrees above the horizontal, towards the other side
  power: number; // up to 100
}

/** The positions along a flight: its start, then one for each step. */
export type Path = [x: number, y: number][];

/** Something in the air; y grows downwards. */
export interface Missile {
  x: number;
  y: number;
  vx: number;
  vy: number;
}

/** The direction in which a seat throws. Seat 0 is on the left. */
export const facing = (seat: number): number => (seat === 0 ? 1 : -1);

export function isAim(stored: unknown): stored is Aim {
  const { angle, power } = fieldsOf(stored) ?? {};
  return isNumber(angle, 0, 90) && isNumber(power, 0, 100);
}

export function launched(
  { x, y }: { x: number; y: number },
  seat: number,
  degrees: number,
  speed: number,
): Missile {
  const angle = (degrees * Math.PI) / 180;
  return { x, y, vx: Math.cos(angle) * speed * facing(seat), vy: -Math.sin(angle) * speed };
}

/**
 * Moves a missile by one step. Its speed changes before its position: dailies and linked phones
 * depend on this order.
 */
export function flyStep(missile: Missile, wind: number): void {
  missile.vx += wind * DT;
  missile.vy += GRAVITY * DT;
  missile.x += missile.vx * DT;
  missile.y += missile.vy * DT;
}

/** Draws a whole number from `-most` to `most`; never -0, which storing would turn into 0. */
export const drawWind = (random: Random, most: number): number =>
  Math.round((random() * 2 - 1) * most) || 0;

/** The aims that a bot tries: first a coarse grid, then a fine one around its best aim. */
export interface AimGrid {
  angles: Steps;
  powers: Steps;
  /** How far the fine grid reaches to each side, and its step in power. */
  fine: { angle: number; power: number; powerStep: number };
}

type Steps = [from: number, to: number, step: number];

/** Returns the aim that `rate` scores highest; in a tie, the first. */
export function searchAim<Rating extends { score: number }>(
  { angles, powers, fine }: AimGrid,
  rate: (angle: number, power: number) => Rating,
): Aim & Rating {
  let best = { ...rate(angles[0], powers[0]), angle: angles[0], power: powers[0] };

  function sweep([low, high, turn]: Steps, [weak, strong, step]: Steps): void {
    for (let angle = low; angle <= high; angle += turn) {
      for (let power = weak; power <= strong; power += step) {
        const rating = rate(angle, power);
        if (rating.score > best.score) best = { ...rating, angle, power };
      }
    }
  }

  sweep(angles, powers);
  sweep(
    [Math.max(5, best.angle - fine.angle), Math.min(85, best.angle + fine.angle), 1],
    [Math.max(5, best.power - fine.power), Math.min(100, best.power + fine.power), fine.powerStep],
  );
  return best;
}

/**
 * Draws a normally distributed number. It uses its first random number differently from the `gauss`
 * of `draws.ts`, and dailies depend on that.
 */
function gauss(random: Random): number {
  const size = Math.sqrt(-2 * Math.log(1 - random()));
  return size * Math.cos(2 * Math.PI * random());
}

/**
 * Adds a bot's random error to its aim. `a` and `p` are the standard deviations of angle and power;
 * `by` scales both.
 */
export function scatter(aim: Aim, { a, p }: { a: number; p: number }, random: Random, by = 1): Aim {
  const off = (value: number, spread: number, most: number) =>
    clamp(Math.round((value + gauss(random) * spread * by) * 10) / 10, 5, most);
  return { angle: off(aim.angle, a, 85), power: off(aim.power, p, 100) };
}
