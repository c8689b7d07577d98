import type { Bridges, BridgesEngine, Island, IslandGraph } from "./engine";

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
const LINE_REACH = 0.5;
const CROSSING_REACH = 0.3; // a tap so close to the point where two lines cross may mean either
const PULL = 0.6; // a shorter one only touches the island

export const islandAt = (islands: Island[], { x, y }: Point): number =>
  islands.findIndex(({ r, c }) => Math.hypot(x - c, y - r) <= ISLAND_REACH);

/**
 * The edge that a tap means. Where lines cross, a bridge that stands comes before an empty line, and
 * a line that can take a bridge before one that can't.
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
  const standing = crossing.find((other) => bridges[other] > 0 && isNear(other, LINE_REACH));
  if (standing !== undefined || hasRoom(edge)) return standing ?? edge;
  return crossing.find((other) => hasRoom(other) && isNear(other, CROSSING_REACH)) ?? edge;
}

/**
 * The edge that a finger means which came down with `press` and lifts at a point: -1 for a pull
 * towards no island, null when it makes no move.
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
  if (Math.max(Math.abs(right), Math.abs(down)) < PULL) return null;
  const isLevel = Math.abs(right) > Math.abs(down);
  return graph.dir[press.island][isLevel ? (right > 0 ? 1 : 3) : down > 0 ? 2 : 0];
}
