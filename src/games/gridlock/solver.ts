import { CAP, find, keep, makeExplorer, type Space } from "./explorer";
import type { Lot } from "./lot";

/** A key made of all that moves can't change in a car park. */
const identity = ({ rows, cols, walls, cars }: Lot): string =>
  [rows, cols, walls, ...cars.map(({ h, n, l }) => [h, n, l])].join("|");

/** Caches the complete state space of one board at a time, which gives exact distances. */
export function makeSolver() {
  const { explore, spent } = makeExplorer();
  let known: { identity: string; space: Space } | null = null;

  /** Caches the space of the board that was explored last. */
  function learn(lot: Lot, space: Space): Space {
    known = { identity: identity(lot), space: keep(space) };
    return known.space;
  }

  /** The space that a position belongs to; null if it is too large. */
  function table(lot: Lot): Space | null {
    if (known?.identity === identity(lot) && find(known.space, lot) >= 0) return known.space;
    const found = explore(lot, CAP, false);
    return found && learn(lot, found.space);
  }

  /** The fewest moves to the exit; -1 if there is no solution, or too many positions. */
  function dist(lot: Lot): number {
    const space = table(lot);
    return space ? space.distances[find(space, lot)] : -1;
  }

  /** The first move of a shortest solution; null if there is none to make. */
  function nextMove(lot: Lot): { v: number; to: number; dist: number } | null {
    const space = table(lot);
    if (!space) return null;
    const { distances, firstEdge, slides, targets } = space;
    const position = find(space, lot);
    if (distances[position] <= 0) return null;
    let edge = firstEdge[position];
    while (distances[targets[edge]] !== distances[position] - 1) edge++;
    return { v: slides[edge] >> 3, to: slides[edge] & 7, dist: distances[position] };
  }

  return { explore, spent, learn, table, dist, nextMove };
}

export type Solver = ReturnType<typeof makeSolver>;
