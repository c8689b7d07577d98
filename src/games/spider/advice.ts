import {
  COLUMNS,
  canDeal,
  type Hint,
  legal,
  runStart,
  type Source,
  type Spider,
  same,
  topOf,
} from "./position";

/** Where a tap sends cards: onto their own suit, else onto another, else into an empty column. */
export function autoTarget(state: Spider, src: Source): number | null {
  const { tab } = state;
  const targets = COLUMNS.filter((col) => legal(state, src, col));
  const filled = targets.filter((col) => tab[col].length);
  const suited = filled.find((col) => same(state, topOf(state, col), tab[src.col][src.i]));
  // moving a whole column into an empty one gains nothing
  return suited ?? filled[0] ?? (src.i === 0 ? null : (targets[0] ?? null));
}

/** Returns a step that makes lasting progress, so that hints never go in circles; null if none. */
export function hint(state: Spider): Hint | null {
  // only whole runs: a part of one is already on its own suit, and moving it uncovers nothing
  const runs = COLUMNS.map((col) => ({ col, i: runStart(state, col) }));
  const moves = runs.flatMap((src) =>
    COLUMNS.filter((dst) => state.tab[dst].length && legal(state, src, dst)).map((dst) => ({
      src,
      dst,
    })),
  );
  const move =
    moves.find(({ src, dst }) => same(state, state.tab[src.col][src.i], topOf(state, dst))) ??
    moves.find(({ src }) => src.i > 0 && src.i === state.down[src.col]);
  if (move) return move;
  if (!state.stock.length) return null;
  return canDeal(state) ? { deal: true } : fillEmptyColumn(state, runs);
}

/**
 * Fills an empty column, as a deal requires. Takes the run of the tallest column that has other
 * cards beneath its run.
 */
function fillEmptyColumn({ tab }: Spider, runs: Source[]): Hint | null {
  const [src] = runs
    .filter(({ i }) => i > 0)
    .sort((a, b) => tab[b.col].length - tab[a.col].length || a.col - b.col);
  return src ? { src, dst: tab.findIndex((cards) => !cards.length) } : null;
}
