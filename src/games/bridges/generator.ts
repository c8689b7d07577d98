import { type Rng, withDraws } from "../../core/random";
import { type Bridges, build, edgeOf, type Island } from "./graph";
import { solve } from "./solver";
import { WAYS } from "./ways";

export interface BridgesPuzzle {
  size: number; // cells per side
  islands: Island[]; // row by row
  solution: Bridges; // the only one
  attempts: number; // layouts drawn until one had exactly one solution
}

/**
 * By board size: the fewest and most islands, and how far a new island may be from the one that it
 * is linked to.
 */
export const SIZES: Record<number, { min: number; max: number; len: number }> = {
  7: { min: 9, max: 12, len: 4 },
  9: { min: 14, max: 18, len: 5 },
  11: { min: 20, max: 26, len: 6 },
};

const MAX_LAYOUTS = 400;
const TRIES = 60; // for each island of a layout

// contents of a layout's cells
const EMPTY = 0;
const ISLAND = 1;
const BRIDGE = 2;

/** A growing network: every island but the first is linked to an earlier one. */
interface Network {
  islands: Island[];
  links: { from: number; to: number; count: number }[];
  board: number[]; // contents of each cell
}

/** Grows a random network of `target` islands; null if it runs out of tries. */
function growNetwork(draw: Rng, size: number, target: number, longest: number) {
  const network: Network = { islands: [], links: [], board: new Array(size * size).fill(EMPTY) };
  const { islands, links, board } = network;
  const at = (r: number, c: number) =>
    r < 0 || r >= size || c < 0 || c >= size ? undefined : board[r * size + c];
  const settle = (r: number, c: number) => {
    board[r * size + c] = ISLAND;
    islands.push({ r, c, n: 0 });
  };

  const firstRow = draw.int(size);
  settle(firstRow, draw.int(size));
  for (let tries = TRIES * target; islands.length < target && tries > 0; tries--) {
    const from = draw.int(islands.length);
    const { down, right } = draw.pick(WAYS);
    const length = draw.range(2, longest);
    const { r, c } = islands[from];
    const row = r + down * length;
    const column = c + right * length;
    let far = 1;
    while (far <= length && at(r + down * far, c + right * far) === EMPTY) far++;
    if (far <= length) continue;
    if (WAYS.some((way) => at(row + way.down, column + way.right) === ISLAND)) continue;

    for (far = 1; far < length; far++) board[(r + down * far) * size + c + right * far] = BRIDGE;
    settle(row, column);
    links.push({ from, to: islands.length - 1, count: draw() < 0.4 ? 2 : 1 });
  }
  return islands.length < target ? null : network;
}

/** Makes a random solved layout and returns its islands with their numbers; null if it fails. */
function grow(draw: Rng, size: number, target: number, longest: number): Island[] | null {
  const network = growNetwork(draw, size, target, longest);
  if (!network) return null;
  const { islands, links, board } = network;
  const graph = build(size, islands);
  const bridges: Bridges = graph.edges.map(() => 0);
  for (const { from, to, count } of links) bridges[edgeOf(graph, from, to)] = count;
  // a few more bridges, which form loops
  graph.edges.forEach(({ cells }, edge) => {
    if (bridges[edge] > 0 || draw() > 0.3 || cells.some((cell) => board[cell] !== EMPTY)) return;
    for (const cell of cells) board[cell] = BRIDGE;
    bridges[edge] = draw() < 0.3 ? 2 : 1;
  });
  return islands.map((island, i) => ({
    ...island,
    n: graph.adj[i].reduce((sum, edge) => sum + bridges[edge], 0),
  }));
}

/** Sorts the islands row by row, so that a puzzle's edges are always numbered in the same way. */
const canonical = (islands: Island[]): Island[] =>
  islands.slice().sort((a, b) => a.r - b.r || a.c - b.c);

/**
 * Makes a puzzle with exactly one solution; null if it gives up. The order of its draws must never
 * change, so that every player gets the same daily.
 */
export function generate(random: () => number, size: number): BridgesPuzzle | null {
  const draw = withDraws(random);
  const { min, max, len } = SIZES[size] ?? SIZES[9];
  for (let attempts = 1; attempts <= MAX_LAYOUTS; attempts++) {
    const layout = grow(draw, size, draw.range(min, max), len);
    if (!layout) continue;
    const islands = canonical(layout);
    const { count, solution } = solve(build(size, islands));
    if (count === 1 && solution) return { size, islands, solution, attempts };
  }
  return null;
}
