import { clamp } from "../../core/random";
import { fieldsOf, isNumber } from "./checks";
import type { Random } from "./draws";

/** A step of a flight, in seconds. */
const DT = 1 / 60;
const GRAVITY = 300;

export interface Aim {
  angle: number; // degrees above the level, towards the other side
  power: number; // up to 100
}

/** The places of a flight: where it begins, then one for each step. */
export type Path = [x: number, y: number][];

/** Something in the air; y grows downwards. */
export interface Missile {
  x: number;
  y: number;
  vx: number;
  vy: number;
}

/** Seat 0 stands on the left and throws to the right. */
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

/** The speed changes first, then the place: dailies and linked phones hang on this order. */
export function flyStep(missile: Missile, wind: number): void {
  missile.vx += wind * DT;
  missile.vy += GRAVITY * DT;
  missile.x += missile.vx * DT;
  missile.y += missile.vy * DT;
}

/** A whole number up to `most` either way; never the -0 that storing would turn into 0. */
export const drawWind = (random: Random, most: number): number =>
  Math.round((random() * 2 - 1) * most) || 0;

/** The aims that a bot tries: a coarse grid, then a fine one around the best of it. */
export interface AimGrid {
  angles: Steps;
  powers: Steps;
  /** How far the fine grid reaches to each side, and the step of its powers. */
  fine: { angle: number; power: number; powerStep: number };
}

type Steps = [from: number, to: number, step: number];

/** The aim that `rate` gives the highest score; among equals the first. */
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

/** A normal draw. It reads its first number otherwise than that of `draws.ts`, and dailies know it. */
function gauss(random: Random): number {
  const size = Math.sqrt(-2 * Math.log(1 - random()));
  return size * Math.cos(2 * Math.PI * random());
}

/** What a bot's hand makes of its aim: `a` and `p` are the spreads of angle and power. */
export function scatter(aim: Aim, { a, p }: { a: number; p: number }, random: Random, by = 1): Aim {
  const off = (value: number, spread: number, most: number) =>
    clamp(Math.round((value + gauss(random) * spread * by) * 10) / 10, 5, most);
  return { angle: off(aim.angle, a, 85), power: off(aim.power, p, 100) };
}
