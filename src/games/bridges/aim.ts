import type { Bridges, BridgesEngine, Island, IslandGraph } from "./engine";

/** A position on the board in cells: an island is at x = c, y = r. */
export interface Point {
  x: number;
  y: number;
}

/** Where a finger or the mouse was pressed. */
export interface Press {
  pointer: number;
  at: Point;
  island: number; // the island under it; -1 for none
}

const ISLAND_REACH = 0.45;
const LINE_REACH = 0.5;
const CROSSING_REACH = 0.3; // a tap this close to where two edges cross may mean either
const MIN_PULL = 0.6; // a shorter drag from an island does nothing

export const islandAt = (islands: Island[], { x, y }: Point): number =>
  islands.findIndex(({ r, c }) => Math.hypot(x - c, y - r) <= ISLAND_REACH);

/**
 * Returns the edge that a tap means. Where two edges cross, one with a bridge is preferred to an
 * empty one, and one that can take a bridge to one that can't.
 */
function edgeUnder(
  engine: BridgesEngine,
  graph: IslandGraph,
  bridges: Bridges,
  { x, y }: Point,
): number {
  const edge = engine.edgeAt(graph, x, y);
  if (edge < 0 || bridges[edge] > 0) return edge;
  const isNear = (other: number, reach: number) => {
    const { a, h } = graph.edges[other];
    const { r, c } = graph.islands[a];
    return Math.abs(h ? y - r : x - c) < reach;
  };
  const hasRoom = (line: number) =>
    !engine.blocked(graph, bridges, line) &&
    [graph.edges[line].a, graph.edges[line].b].every(
      (island) => engine.sumAt(graph, bridges, island) < graph.islands[island].n,
    );
  const crossing = graph.cross[edge];
  const built = crossing.find((other) => bridges[other] > 0 && isNear(other, LINE_REACH));
  if (built !== undefined || hasRoom(edge)) return built ?? edge;
  return crossing.find((other) => hasRoom(other) && isNear(other, CROSSING_REACH)) ?? edge;
}

/**
 * Returns the edge meant by a touch that began with `press` and ended at `at`: -1 for a drag in a
 * direction without an island, null if the touch isn't a move.
 */
export function aimOf(
  engine: BridgesEngine,
  graph: IslandGraph,
  bridges: Bridges,
  press: Press,
  at: Point,
): number | null {
  if (press.island < 0) {
    const edge = edgeUnder(engine, graph, bridges, at);
    return edge < 0 ? null : edge;
  }
  const right = at.x - press.at.x;
  const down = at.y - press.at.y;
  if (Math.max(Math.abs(right), Math.abs(down)) < MIN_PULL) return null;
  const isLevel = Math.abs(right) > Math.abs(down);
  return graph.dir[press.island][isLevel ? (right > 0 ? 1 : 3) : down > 0 ? 2 : 0];
}
