import { generate, SIZES } from "./generator";
import { type Bridges, build, connected, edgeAt, edgeOf, type IslandGraph } from "./graph";
import { solve } from "./solver";

export type { Bridges, Edge, Island, IslandGraph } from "./graph";

/** A move that can be undone: the edge and its previous number of bridges. */
export interface Step {
  e: number;
  v: number;
}

/** The bridges of a game in progress. */
export interface Play {
  bridges: Bridges;
  history: Step[]; // oldest first
}

/** The state of a board. */
export interface Standing {
  counts: boolean; // whether every island has as many bridges as its number says
  crossing: boolean; // whether any bridges cross
  connected: boolean;
  solved: boolean;
}

export function BridgesEngineFactory() {
  /** Whether a bridge crosses an edge. */
  const blocked = ({ cross }: IslandGraph, bridges: Bridges, edge: number): boolean =>
    cross[edge].some((other) => bridges[other] > 0);

  /** Returns the number of bridges at an island. */
  const sumAt = ({ adj }: IslandGraph, bridges: Bridges, island: number): number =>
    adj[island].reduce((sum, edge) => sum + bridges[edge], 0);

  /** Cycles an edge through 0, 1 and 2 bridges. Returns the new count; -1 if a bridge blocks it. */
  function cycle(graph: IslandGraph, { bridges, history }: Play, edge: number): number {
    if (!graph.edges[edge]) return -1;
    const next = (bridges[edge] + 1) % 3;
    if (next > 0 && blocked(graph, bridges, edge)) return -1;
    history.push({ e: edge, v: bridges[edge] });
    bridges[edge] = next;
    return next;
  }

  /** Undoes the last move and returns its edge; -1 if there is none. */
  function undo({ bridges, history }: Play): number {
    const step = history.pop();
    if (!step) return -1;
    bridges[step.e] = step.v;
    return step.e;
  }

  function check(graph: IslandGraph, bridges: Bridges): Standing {
    const counts = graph.islands.every(({ n }, i) => sumAt(graph, bridges, i) === n);
    const crossing = bridges.some((count, edge) => count > 0 && blocked(graph, bridges, edge));
    const isConnected = connected(graph, bridges);
    const solved = counts && !crossing && isConnected;
    return { counts, crossing, connected: isConnected, solved };
  }

  return { SIZES, build, solve, generate, edgeOf, cycle, undo, check, blocked, sumAt, edgeAt };
}

export type BridgesEngine = ReturnType<typeof BridgesEngineFactory>;
