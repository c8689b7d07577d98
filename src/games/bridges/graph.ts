import { opposite } from "./ways";

/** An island and the number of bridges that must reach it. */
export interface Island {
  r: number;
  c: number;
  n: number;
}

/** Where bridges can join two islands that see each other. */
export interface Edge {
  a: number; // the left or upper island
  b: number;
  h: boolean; // lies along a row
  cells: number[]; // between the two, from a to b
}

/** How many bridges stand on each edge: 0, 1 or 2. */
export type Bridges = number[];

/** The islands of a board with all the places for bridges. Cells count row by row. */
export interface IslandGraph {
  size: number; // cells a side
  islands: Island[];
  edges: Edge[];
  adj: number[][]; // the edges at each island, in ascending order
  dir: number[][]; // its edge in each of the four ways; -1 where it sees no island
  cross: number[][]; // the edges that cross each edge
}

const RIGHT = 1;
const DOWN = 2;

/**
 * Finds the places for bridges. Saved games and the draws of the generator count edges in this order:
 * by the islands of the list, first to the right, then down.
 */
export function build(size: number, islands: Island[]): IslandGraph {
  const islandAt = new Map(islands.map(({ r, c }, i) => [r * size + c, i]));
  const edges: Edge[] = [];
  const adj = islands.map((): number[] => []);
  const dir = islands.map(() => [-1, -1, -1, -1]);
  const cross: number[][] = [];
  const over = new Map<number, number>(); // the last edge that passes over each cell

  islands.forEach(({ r, c }, a) => {
    for (const way of [RIGHT, DOWN]) {
      const h = way === RIGHT;
      const cells: number[] = [];
      let b: number | undefined;
      for (let far = 1; far < size - (h ? c : r) && b === undefined; far++) {
        const cell = h ? r * size + c + far : (r + far) * size + c;
        b = islandAt.get(cell);
        if (b === undefined) cells.push(cell);
      }
      if (b === undefined) continue;

      const edge = edges.length;
      edges.push({ a, b, h, cells });
      cross.push([]);
      adj[a].push(edge);
      adj[b].push(edge);
      dir[a][way] = edge;
      dir[b][opposite(way)] = edge;
      for (const cell of cells) {
        const other = over.get(cell);
        over.set(cell, edge);
        if (other === undefined) continue;
        cross[edge].push(other);
        cross[other].push(edge);
      }
    }
  });
  return { size, islands, edges, adj, dir, cross };
}

/** The edge between two islands, or -1. */
export const edgeOf = ({ edges }: IslandGraph, i: number, j: number): number =>
  edges.findIndex(({ a, b }) => (a === i && b === j) || (a === j && b === i));

/** Whether the edges that carry something hang all islands together. */
export function connected({ islands, edges }: IslandGraph, carried: readonly number[]): boolean {
  const parent = Array.from(islands.keys());
  const groupOf = (island: number): number => {
    while (parent[island] !== island) {
      parent[island] = parent[parent[island]];
      island = parent[island];
    }
    return island;
  };
  let groups = islands.length;
  for (let e = 0; e < edges.length; e++) {
    if (carried[e] === 0) continue;
    const a = groupOf(edges[e].a);
    const b = groupOf(edges[e].b);
    if (a === b) continue;
    parent[a] = b;
    groups--;
  }
  return groups <= 1;
}

const ISLAND_ROOM = 0.4; // at both ends of an edge; a touch there means the island

/**
 * The edge under a point, or -1: the nearest one within reach. Island r, c stands at x = c, y = r.
 */
export function edgeAt({ islands, edges }: IslandGraph, x: number, y: number, reach = 0.5): number {
  let nearest = -1;
  let least = reach || 0.5;
  edges.forEach(({ a, b, h }, e) => {
    const from = islands[a];
    const to = islands[b];
    const [along, low, high] = h ? [x, from.c, to.c] : [y, from.r, to.r];
    if (along <= low + ISLAND_ROOM || along >= high - ISLAND_ROOM) return;
    const distance = Math.abs(h ? y - from.r : x - from.c);
    if (distance >= least) return;
    least = distance;
    nearest = e;
  });
  return nearest;
}
