import { counts, layMines, makeNeighbors, type Neighbors } from "./field";
import { solvable } from "./solver";

export interface FieldOptions {
  rows: number;
  cols: number;
  mines: number;
  /** Returns random numbers in [0, 1). */
  rnd(): number;
  /** The cell that is opened first. There is no mine on it or next to it. */
  safe: number;
  nb?: Neighbors;
  /** If false, the first layout is used as it is. */
  noGuess?: boolean;
  budgetMs?: number;
  maxTries?: number;
}

export interface Field {
  mine: Uint8Array;
  num: Uint8Array;
  nb: Neighbors;
  /** Whether reasoning alone can clear it. */
  noGuess: boolean;
  /** The number of this layout in the search, from 1. */
  tries?: number;
  /** How long the search took, in ms. */
  ms?: number;
  /** Set if the search found nothing, so that this is just its first layout. */
  failed?: true;
}

/**
 * Lays the mines of a board that needs no guessing. Every layout draws the same number of random
 * numbers, so every device that searches long enough finds the same board.
 */
export function generate(options: FieldOptions): Field {
  const { rows, cols, mines, rnd, safe } = options;
  const nb = options.nb ?? makeNeighbors(rows, cols);
  const lay = () => {
    const mine = layMines(rows, cols, mines, safe, nb, rnd);
    return { mine, num: counts(mine, nb), nb };
  };
  if (options.noGuess === false) return { ...lay(), noGuess: false, tries: 1 };

  const startedAt = performance.now();
  const passed = () => performance.now() - startedAt;
  const budget = options.budgetMs || 1200;
  const most = options.maxTries || 400;
  const first = lay();
  let layout = first;
  for (let tries = 1; ; tries++) {
    if (solvable(layout.mine, layout.num, nb, rows, cols, safe)) {
      return { ...layout, noGuess: true, tries, ms: passed() };
    }
    if (tries >= most || passed() > budget) break;
    layout = lay();
  }
  return { ...first, noGuess: false, failed: true, ms: passed() };
}
