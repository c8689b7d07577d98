import type { BridgesEngine, Island, IslandGraph } from "./engine";

/** A place on the board, in cells: island r, c stands at x = c, y = r. */
export interface Point {
  x: number;
  y: number;
}

/** Where a finger came down. */
export interface Press {
  pointer: number;
  at: Point;
  island: number; // the one under it, -1 for none
}

const ISLAND_REACH = 0.45;
const PULL = 0.6; // a shorter one only touches the island

export const islandAt = (islands: Island[], { x, y }: Point): number =>
  islands.findIndex(({ r, c }) => Math.hypot(x - c, y - r) <= ISLAND_REACH);

/**
 * The edge that a finger means which came down with `press` and lifts at a point: -1 for a pull
 * towards no island, null when it makes no move.
 */
export function aimOf(
  engine: BridgesEngine,
  graph: IslandGraph,
  press: Press,
  at: Point,
): number | null {
  if (press.island < 0) {
    const edge = engine.edgeAt(graph, at.x, at.y);
    return edge < 0 ? null : edge;
  }
  const right = at.x - press.at.x;
  const down = at.y - press.at.y;
  if (Math.max(Math.abs(right), Math.abs(down)) < PULL) return null;
  const isLevel = Math.abs(right) > Math.abs(down);
  return graph.dir[press.island][isLevel ? (right > 0 ? 1 : 3) : down > 0 ? 2 : 0];
}
