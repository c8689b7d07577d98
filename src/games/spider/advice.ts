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
  // a whole column would gain nothing in an empty one
  return suited ?? filled[0] ?? (src.i === 0 ? null : (targets[0] ?? null));
}

/** A step that makes lasting progress, so that hints never lead in a circle; null without one. */
export function hint(state: Spider): Hint | null {
  // the upper part of a run lies on its own suit already, and uncovers nothing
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

/** Makes way for a deal with the run of the tallest column that has cards beneath its run. */
function fillEmptyColumn({ tab }: Spider, runs: Source[]): Hint | null {
  const [src] = runs
    .filter(({ i }) => i > 0)
    .sort((a, b) => tab[b.col].length - tab[a.col].length || a.col - b.col);
  return src ? { src, dst: tab.findIndex((cards) => !cards.length) } : null;
}
