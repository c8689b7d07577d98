import { type Clues, cluesOf } from "./clues";
import { solve } from "./solver";

export type Random = () => number;

export interface Puzzle extends Clues {
  n: number; // cells a side
  solution: number[]; // 1 for a filled cell
  tries: number; // grids made for it, this one included
}

/** The share of its cells that a random grid fills, from and to. */
export const FILL_MIN = 0.45;
export const FILL_MAX = 0.65;
const NOISE = 0.53; // chance of a filled cell before smoothing
const TRIES = 600;

/** Noise in which every cell then goes with the majority around it, so that shapes appear. */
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

/** A puzzle that needs no guess. Draws one number for each cell of every try. */
export function generate(random: Random, n: number): Puzzle {
  for (let tries = 1; tries <= TRIES; tries++) {
    const solution = randomGrid(random, n, NOISE);
    const share = solution.reduce((sum, cell) => sum + cell, 0) / (n * n);
    if (share < FILL_MIN || share > FILL_MAX) continue;
    const clues = cluesOf(solution, n);
    if (solve(clues.rows, clues.cols).solved) return { n, solution, ...clues, tries };
  }
  const full = new Array<number>(n * n).fill(1);
  return { n, solution: full, ...cluesOf(full, n), tries: TRIES + 1 };
}
