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

/** What a finger does when it lifts now. */
export interface Aim {
  edge: number; // the place for a bridge that it means, -1 for none
  island: number; // where it pulls the bridge from; -1 when it touches the gap between two
  way: number; // of the pull, -1 without one
  far: number; // cells pulled so far
}

const ISLAND_REACH = 0.45;
export const PULL = 0.6; // a shorter one only touches the island

export const islandAt = (islands: Island[], { x, y }: Point): number =>
  islands.findIndex(({ r, c }) => Math.hypot(x - c, y - r) <= ISLAND_REACH);

/** Reads what a finger means that came down with `press` and is at a point now. */
export function aimOf(engine: BridgesEngine, graph: IslandGraph, press: Press, at: Point): Aim {
  const { island } = press;
  if (island < 0) return { edge: engine.edgeAt(graph, at.x, at.y), island, way: -1, far: 0 };
  const right = at.x - press.at.x;
  const down = at.y - press.at.y;
  const isLevel = Math.abs(right) > Math.abs(down);
  const way = isLevel ? (right > 0 ? 1 : 3) : down > 0 ? 2 : 0;
  return { edge: graph.dir[island][way], island, way, far: Math.abs(isLevel ? right : down) };
}

/** Whether lifting the finger makes a move, be it one that is refused. */
export const isMove = ({ island, edge, far }: Aim): boolean =>
  island < 0 ? edge >= 0 : far >= PULL;
