import type { Island } from "./engine";

const CELL_MS = 45; // how long the wave takes to cross a cell
const MAX_MS = 520;

/** Duration of an island's pop animation. It must match the style sheet. */
export const POP_MS = 320;

/** Returns when a wave that starts at one island reaches each of them, in ms. */
export function waveDelays(islands: Island[], origin: number): number[] {
  const { r, c } = islands[origin];
  return islands.map((island) =>
    Math.min(MAX_MS, CELL_MS * (Math.abs(island.r - r) + Math.abs(island.c - c))),
  );
}
