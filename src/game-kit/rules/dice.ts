import type { Random } from "./draws";

/** Throws a die, which takes one draw. */
export const rollDie = (random: Random): number => 1 + Math.floor(random() * 6);
