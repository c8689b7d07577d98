import type { IslandGraph } from "./engine";
import { WAYS } from "./ways";

/** The arrow keys, indexed by direction as in `WAYS`. */
export const ARROWS = ["ArrowUp", "ArrowRight", "ArrowDown", "ArrowLeft"];

/**
 * Returns the island that an arrow key leads to: the next one in line, or else the nearest ahead,
 * with sideways distance counted double. Without either, it stays at the same island.
 */
export function stepFrom(graph: IslandGraph, from: number, way: number): number {
  const { islands, edges, dir } = graph;
  const edge = edges[dir[from][way]];
  if (edge) return edge.a === from ? edge.b : edge.a;

  const { down, right } = WAYS[way];
  let nearest = from;
  let least = Number.POSITIVE_INFINITY;
  islands.forEach(({ r, c }, island) => {
    const rows = r - islands[from].r;
    const columns = c - islands[from].c;
    const ahead = rows * down + columns * right;
    const score = ahead + 2 * Math.abs(rows * right + columns * down);
    if (ahead <= 0 || score >= least) return;
    least = score;
    nearest = island;
  });
  return nearest;
}
