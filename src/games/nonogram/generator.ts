import { type Clues, cluesOf } from "./clues";
import { solve } from "./solver";

export type Random = () => number;

export interface Puzzle extends Clues {
  n: number; // cells per side
  solution: number[]; // 1 for a filled cell
  tries: number; // grids generated until one was usable, including it
}

/** Limits for the share of filled cells in a puzzle. */
export const FILL_MIN = 0.45;
export const FILL_MAX = 0.65;
const NOISE_FILL_CHANCE = 0.53; // for each cell, before smoothing
const MAX_TRIES = 600;

/** Random noise, smoothed: each cell takes on the majority around it, so that shapes appear. */
export function randomGrid(random: Random, n: number, chance: number): number[] {
  const noise = Array.from({ length: n * n }, () => (random() < chance ? 1 : 0));
  return noise.map((cell, i) => {
    const row = Math.floor(i / n);
    const col = i % n;
    let filled = 0;
    let all = 0;
    for (let r = Math.max(0, row - 1); r <= Math.min(n - 1, row + 1); r++) {
      for (let c = Math.max(0, col - 1); c <= Math.min(n - 1, col + 1); c++) {
        filled += noise[r * n + c];
        all++;
      }
    }
    return 2 * filled === all ? cell : 2 * filled > all ? 1 : 0;
  });
}

/** Generates a puzzle that needs no guessing. Draws one random number per cell and try. */
export function generate(random: Random, n: number): Puzzle {
  for (let tries = 1; tries <= MAX_TRIES; tries++) {
    const solution = randomGrid(random, n, NOISE_FILL_CHANCE);
    const share = solution.reduce((sum, cell) => sum + cell, 0) / (n * n);
    if (share < FILL_MIN || share > FILL_MAX) continue;
    const clues = cluesOf(solution, n);
    if (solve(clues.rows, clues.cols).solved) return { n, solution, ...clues, tries };
  }
  const full = new Array<number>(n * n).fill(1);
  return { n, solution: full, ...cluesOf(full, n), tries: MAX_TRIES + 1 };
}
