import { type Bridges, connected, type IslandGraph } from "./graph";

/** The fewest and the most bridges that each edge can still have. */
interface Bounds {
  lo: number[];
  hi: number[];
}

export interface Solutions {
  count: number; // at most the limit
  solution: Bridges | null; // the first one
  nodes: number; // steps of the search
}

/** Counts the connected networks that match all numbers, up to a limit. */
export function solve(graph: IslandGraph, limit = 2): Solutions {
  const most = limit || 2;
  const found: Solutions = { count: 0, solution: null, nodes: 0 };

  function search(bounds: Bounds): void {
    found.nodes++;
    if (!narrow(graph, bounds)) return;
    const { lo, hi } = bounds;
    const edge = narrowest(bounds);
    if (edge < 0) {
      found.count++;
      found.solution ??= lo;
      return;
    }
    for (let value = hi[edge]; value >= lo[edge] && found.count < most; value--) {
      const next = { lo: lo.slice(), hi: hi.slice() };
      next.lo[edge] = value;
      next.hi[edge] = value;
      search(next);
    }
  }

  search(firstBounds(graph));
  return found;
}

/**
 * Returns the bounds to start with. They rule out a bridge between two islands of 1 and a double
 * bridge between two islands of 2, which would cut both off from the others.
 */
function firstBounds({ islands, edges }: IslandGraph): Bounds {
  const hi = edges.map(({ a, b }) => {
    const least = Math.min(islands[a].n, islands[b].n);
    const wouldCutOff = islands.length > 2 && islands[a].n === islands[b].n && least <= 2;
    return Math.max(0, wouldCutOff ? least - 1 : Math.min(2, least));
  });
  return { lo: hi.map(() => 0), hi };
}

/** Returns the undecided edge with the fewest choices; -1 if all are decided. */
function narrowest({ lo, hi }: Bounds): number {
  let best = -1;
  for (let e = 0; e < lo.length; e++) {
    const width = hi[e] - lo[e];
    if (width === 1) return e;
    if (width > 0 && best < 0) best = e;
  }
  return best;
}

/** Tightens the bounds as far as the rules allow; false if that leaves no solution. */
function narrow(graph: IslandGraph, bounds: Bounds): boolean {
  for (let changed = true; changed; ) {
    changed = false;
    for (let island = 0; island < graph.islands.length; island++) {
      const result = fitIsland(graph, bounds, island);
      if (result === null) return false;
      changed ||= result;
    }
    const result = keepCrossingsFree(graph, bounds);
    if (result === null) return false;
    changed ||= result;
  }
  return connected(graph, bounds.hi);
}

/** Whether something changed; null if the rule can't be satisfied. */
type Change = boolean | null;

/** Limits each edge of an island to what the other edges leave of the island's number. */
function fitIsland({ islands, adj }: IslandGraph, { lo, hi }: Bounds, island: number): Change {
  const { n } = islands[island];
  const edges = adj[island];
  let least = 0;
  let most = 0;
  for (const e of edges) {
    least += lo[e];
    most += hi[e];
  }
  if (least > n || most < n) return null;
  let changed = false;
  for (const e of edges) {
    const low = Math.max(lo[e], n - (most - hi[e]));
    const high = Math.min(hi[e], n - (least - lo[e]));
    if (low > high) return null;
    if (low === lo[e] && high === hi[e]) continue;
    least += low - lo[e];
    most += high - hi[e];
    lo[e] = low;
    hi[e] = high;
    changed = true;
  }
  return changed;
}

/** Rules out all edges that cross an edge that must have a bridge. */
function keepCrossingsFree({ cross }: IslandGraph, { lo, hi }: Bounds): Change {
  let changed = false;
  for (let e = 0; e < lo.length; e++) {
    if (lo[e] === 0) continue;
    for (const other of cross[e]) {
      if (lo[other] > 0) return null;
      if (hi[other] === 0) continue;
      hi[other] = 0;
      changed = true;
    }
  }
  return changed;
}
