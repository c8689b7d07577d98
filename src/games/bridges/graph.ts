import { opposite } from "./ways";

/** An island and the number of bridges that must reach it. */
export interface Island {
  r: number;
  c: number;
  n: number;
}

/** A place for bridges between two islands that are in line with nothing between them. */
export interface Edge {
  a: number; // the left or upper island
  b: number;
  h: boolean; // whether it runs along a row
  cells: number[]; // between the two, from a to b
}

/** The number of bridges on each edge: 0, 1 or 2. */
export type Bridges = number[];

/** The islands of a board with all places for bridges. Cells are numbered row by row. */
export interface IslandGraph {
  size: number; // cells per side
  islands: Island[];
  edges: Edge[];
  adj: number[][]; // by island: its edges in ascending order
  dir: number[][]; // by island: its edge in each of the four directions, or -1 for none
  cross: number[][]; // by edge: the edges that cross it
}

const RIGHT = 1;
const DOWN = 2;

/**
 * Finds all places for bridges. Edges are numbered by island in the list's order, first right, then
 * down. Saved games and the generator's draws depend on this order.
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

/** Returns the edge between two islands; -1 for none. */
export const edgeOf = ({ edges }: IslandGraph, i: number, j: number): number =>
  edges.findIndex(({ a, b }) => (a === i && b === j) || (a === j && b === i));

/** Whether the edges that aren't 0 in `carried` connect all islands. */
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

const ISLAND_ROOM = 0.4; // cells at both ends of an edge where a touch means the island

/**
 * Returns the nearest edge within reach of a point; -1 for none. An island is at x = c, y = r.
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
