import { nextDraw } from "../../core/random";

/** `nextDraw(state)` is the generator's step for a game that keeps its whole state in `seed`. */
export { nextDraw };

/** Gives numbers from 0 to below 1. */
export type Random = () => number;

/** A generator from a seed. Unlike `Tavrin.rng` it leaves a seed of 0 as it is. */
export function seeded(seed: number): Random {
  const state = { seed };
  return () => nextDraw(state);
}

const stream = { seed: 0 };

/** The generator's step for a game that keeps its state in `rs`, as a signed 32-bit number. */
export function drawFrom(state: { rs: number }): number {
  stream.seed = state.rs;
  const number = nextDraw(stream);
  state.rs = stream.seed;
  return number;
}

/** A seed by chance, or from a generator: a whole number below 2^32. */
export const drawSeed = (random: Random = Math.random): number => Math.floor(random() * 2 ** 32);

/**
 * Counts the draws from a fresh generator in the state's `draws`, and first passes over those that
 * the state has counted already: a resumed game meets the numbers that the unbroken one would have.
 */
export function counted(state: { draws: number }, random: Random): Random {
  for (let i = 0; i < state.draws; i++) random();
  return () => {
    state.draws++;
    return random();
  };
}

/** A normal draw around 0 with a spread of 1. It takes two numbers, and its size from the first. */
export function gauss(random: Random): number {
  const size = Math.sqrt(-2 * Math.log(Math.max(1e-9, random())));
  return size * Math.cos(2 * Math.PI * random());
}
