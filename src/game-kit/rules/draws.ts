import { nextDraw } from "../../core/random";

/** Draws the next number, for games that keep the generator's whole state in `seed`. */
export { nextDraw };

/** Returns a number from 0 to below 1. */
export type Random = () => number;

/** Makes a generator from a seed. Unlike `Tavrin.rng`, it accepts a seed of 0 as it is. */
export function seeded(seed: number): Random {
  const state = { seed };
  return () => nextDraw(state);
}

const stream = { seed: 0 };

/**
 * Draws the next number, for games that keep the generator's state in `rs`, as a signed 32-bit
 * number.
 */
export function drawFrom(state: { rs: number }): number {
  stream.seed = state.rs;
  const number = nextDraw(stream);
  state.rs = stream.seed;
  return number;
}

/** Draws a seed: a whole number below 2^32. */
export const drawSeed = (random: Random = Math.random): number => Math.floor(random() * 2 ** 32);

/**
 * Wraps a fresh generator so that `state.draws` counts its draws. First it skips those that were
 * already counted: a resumed game continues with the numbers it would have drawn without the break.
 */
export function countingDraws(state: { draws: number }, random: Random): Random {
  for (let i = 0; i < state.draws; i++) random();
  return () => {
    state.draws++;
    return random();
  };
}

/**
 * Draws a normally distributed number, with mean 0 and standard deviation 1. It takes two draws.
 */
export function gauss(random: Random): number {
  const size = Math.sqrt(-2 * Math.log(Math.max(1e-9, random())));
  return size * Math.cos(2 * Math.PI * random());
}
