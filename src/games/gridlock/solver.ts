import { CAP, find, keep, makeExplorer, type Space } from "./explorer";
import type { Lot } from "./lot";

/** What no move changes of a car park. */
const identity = ({ rows, cols, walls, cars }: Lot): string =>
  [rows, cols, walls, ...cars.map(({ h, n, l }) => [h, n, l])].join("|");

/** Knows the whole space of one board at a time, and so its exact distances. */
export function makeSolver() {
  const { explore, spent } = makeExplorer();
  let known: { identity: string; space: Space } | null = null;

  /** Keeps a board's space that was just explored. */
  function learn(lot: Lot, space: Space): Space {
    known = { identity: identity(lot), space: keep(space) };
    return known.space;
  }

  /** The space of a position; null when it is too large. */
  function table(lot: Lot): Space | null {
    if (known?.identity === identity(lot) && find(known.space, lot) >= 0) return known.space;
    const found = explore(lot, CAP, false);
    return found && learn(lot, found.space);
  }

  /** The moves to the exit; -1 when there is no way, or too many positions. */
  function dist(lot: Lot): number {
    const space = table(lot);
    return space ? space.distances[find(space, lot)] : -1;
  }

  /** The first slide that begins a shortest way out. */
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
