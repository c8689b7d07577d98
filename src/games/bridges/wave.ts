import type { Island } from "./engine";

const STEP = 45; // ms for each cell of the way
const MOST = 520;

/** How long an island pops, in ms; the style sheet says the same. */
export const POP_MS = 320;

/** When the wave that starts at one island reaches each of them, in ms. */
export function waveDelays(islands: Island[], origin: number): number[] {
  const { r, c } = islands[origin];
  return islands.map((island) =>
    Math.min(MOST, STEP * (Math.abs(island.r - r) + Math.abs(island.c - c))),
  );
}
