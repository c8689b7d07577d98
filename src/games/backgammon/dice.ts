import { type Random, seeded } from "../../game-kit/rules/draws";

/** Hashes two numbers into 32 bits. Every daily depends on it: never change it. */
export function mix(a: number, b: number): number {
  let h = a ^ Math.imul(b + 0x9e3779b9, 0x85ebca6b);
  h = Math.imul(h ^ (h >>> 16), 0x7feb352d);
  h = Math.imul(h ^ (h >>> 15), 0x846ca68b);
  return (h ^ (h >>> 16)) >>> 0;
}

const die = (random: Random) => 1 + Math.floor(random() * 6);
const pair = (random: Random) => [die(random), die(random)];

/** Each turn has its own generator, so neither an undo nor a reload changes the dice. */
export const rollFor = (seed: number, turnNo: number): number[] => pair(seeded(mix(seed, turnNo)));

/** Rolls one die for each player; the two are never equal. */
export function openingRoll(seed: number): number[] {
  const random = seeded(mix(seed, 0));
  let [first, second] = pair(random);
  for (let i = 0; i < 100 && first === second; i++) [first, second] = pair(random);
  if (first === second) second = first === 6 ? 5 : first + 1;
  return [first, second];
}

export const diceLeft = ([a, b]: number[]): number[] => (a === b ? [a, a, a, a] : [a, b]);
