import { makeHeap } from "./heap";
import { moves, type Pour, pour, runs, solved, type Tube } from "./tubes";

/** Null if there is no solution; `unknown` if the search gave up. */
export type Search = { moves: Pour[]; count: number } | { unknown: true } | null;
export type Hint = { move?: Pour | null; stuck?: boolean; unknown?: true };

/** The most states that a search expands. */
const STATE_LIMIT = 60000;

interface Node {
  tubes: Tube[]; // shares unchanged tubes with its parent
  state: string;
  poured: number;
  least: number; // the fewest pours that can still be needed
  cost: number;
  order: number; // counts the nodes, to break ties
  came: { parent: Node; move: Pour } | null;
}

/** Like `key`, but with one character per tube, which is several times faster. */
function stateOf(tubes: Tube[]): string {
  const codes: number[] = [];
  for (const tube of tubes) {
    let code = 0;
    for (const color of tube) code = code * 16 + color + 1;
    let at = codes.length;
    for (; at > 0 && codes[at - 1] > code; at--) codes[at] = codes[at - 1];
    codes[at] = code;
  }
  return String.fromCharCode(...codes);
}

function after(tubes: Tube[], [from, to]: Pour): Tube[] {
  const next = tubes.slice();
  next[from] = tubes[from].slice();
  next[to] = tubes[to].slice();
  pour(next, from, to);
  return next;
}

const wayTo = ({ came }: Node): Pour[] => (came ? [...wayTo(came.parent), came.move] : []);

/**
 * A best-first search. With a weight `w` of 1 it finds the fewest pours, with more it finds a solution
 * sooner. Dailies and their targets depend on the order in which ties are broken.
 */
export function solve(start: Tube[], { w = 1, limit = STATE_LIMIT } = {}): Search {
  const colors = new Set(start.flat()).size;
  const queue = makeHeap<Node>((a, b) => a.cost - b.cost || a.least - b.least || a.order - b.order);
  const fewest = new Map<string, number>();
  let made = 0;
  let expanded = 0;

  function visit(tubes: Tube[], poured: number, came: Node["came"]): void {
    const state = stateOf(tubes);
    if ((fewest.get(state) ?? Number.POSITIVE_INFINITY) <= poured) return;
    fewest.set(state, poured);
    const least = runs(tubes) - colors;
    queue.add({ tubes, state, poured, least, cost: poured + w * least, order: made++, came });
  }

  visit(start, 0, null);
  for (let node = queue.take(); node; node = queue.take()) {
    const { tubes, poured } = node;
    if (fewest.get(node.state) !== poured) continue;
    if (solved(tubes)) return { moves: wayTo(node), count: poured };
    if (++expanded > limit) return { unknown: true };
    for (const move of moves(tubes)) visit(after(tubes, move), poured + 1, { parent: node, move });
  }
  return null;
}

export function hint(tubes: Tube[]): Hint {
  if (solved(tubes)) return { stuck: false, move: null };
  let found = solve(tubes, { w: 1.25 });
  if (found && "unknown" in found) found = solve(tubes, { w: 4, limit: 2 * STATE_LIMIT });
  if (!found) return { stuck: true };
  return "unknown" in found ? found : { move: found.moves[0] };
}
