import { counts, layMines, makeNeighbors, type Neighbors } from "./field";
import { solvable } from "./solver";

export interface FieldOptions {
  rows: number;
  cols: number;
  mines: number;
  /** Gives numbers in [0, 1). */
  rnd(): number;
  /** The cell that is opened first: no mine lies on it or touches it. */
  safe: number;
  nb?: Neighbors;
  /** False takes the first layout as it comes. */
  noGuess?: boolean;
  budgetMs?: number;
  maxTries?: number;
}

export interface Field {
  mine: Uint8Array;
  num: Uint8Array;
  nb: Neighbors;
  /** Reasoning alone clears it. */
  noGuess: boolean;
  /** Which layout of the search it is, from 1. */
  tries?: number;
  /** How long the search took. */
  ms?: number;
  /** The search found nothing, and this is its first layout. */
  failed?: true;
}

/**
 * Lays the mines of a board that needs no guessing. Every layout takes the same number of draws, so
 * all who search long enough find the same one.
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
