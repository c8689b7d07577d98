import { clamp } from "../../core/random";
import { fieldsOf } from "../../game-kit/rules/checks";

export const LIVES = 3;
export const MAXL = 5;
export const WLMAX = 3;
export const RFMAX = 3;

/** What a ship carries over from stage to stage. */
export interface Kit {
  wl: number; // barrels
  rf: number; // level of rapid fire, from 0
  sh: number; // 1 with a shield, else 0
  lives: number;
}

/** Turns any value into a whole number from `least` to `most`. */
export const wholeIn = (value: unknown, least: number, most: number): number =>
  clamp(Math.trunc(Number(value)) || least, least, most);

/** Turns any value into a valid kit. Without a value, it is that of the plain ship. */
export function normKit(kit?: unknown): Kit {
  const { wl, rf, sh, lives } = fieldsOf(kit) ?? {};
  return {
    wl: wholeIn(wl, 1, WLMAX),
    rf: wholeIn(rf, 0, RFMAX),
    sh: sh ? 1 : 0,
    lives: wholeIn(lives, LIVES, MAXL),
  };
}

export const kitAfter = ({ up, lives }: { up: object; lives: number }): Kit =>
  normKit({ ...up, lives });
