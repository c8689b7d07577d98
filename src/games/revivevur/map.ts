import type { Random } from "../../game-kit/rules/draws";
import { CELLS, COLS, distance, isRim, NB, px, ROWS, SEA } from "./grid";

export interface RegionMap {
  n: number; // regions
  cells: number[]; // the region of each cell of the grid, or SEA
  adj: number[][]; // for each region, its neighbours in ascending order
}

const CENTRE = Math.floor(ROWS / 2) * COLS + COLS / 2;
const LAND_SHARE = 0.55; // of the grid
const MAX_TRIES = 60;
const SEEDS_TRIED = 8; // for one region, before the whole map is started over

const pick = <T>(list: readonly T[], random: Random): T => list[Math.floor(random() * list.length)];

export function adjacency(cells: readonly number[], n: number): number[][] {
  const touching = Array.from({ length: n }, () => new Set<number>());
  cells.forEach((region, cell) => {
    if (region === SEA) return;
    for (const next of NB[cell]) {
      const other = cells[next] ?? SEA;
      if (other !== SEA && other !== region) touching[region].add(other);
    }
  });
  return touching.map((others) => [...others].sort((a, b) => a - b));
}

/** A map to which regions are still being added. */
interface Growth {
  cells: number[]; // as in RegionMap
  shore: Set<number>; // neighbours of all cells that will stay land
}

/** Whether a cell is free for any region. */
const isOpen = (cells: number[], cell: number) => cells[cell] === SEA && !isRim(cell);

/** How many neighbours of a cell pass a test. It runs thousands of times per map: no allocations. */
function countAround(cell: number, passes: (next: number) => boolean): number {
  let count = 0;
  for (let k = 0; k < 6; k++) if (passes(NB[cell][k])) count++;
  return count;
}

/** Where another region can start: next to the existing land. */
function coast({ cells, shore }: Growth): number[] {
  const seeds: number[] = [];
  for (let cell = 0; cell < CELLS; cell++) {
    if (shore.has(cell) && isOpen(cells, cell)) seeds.push(cell);
  }
  return seeds;
}

/** The best of five random seeds: near the centre of the map, with free cells around it. */
function pickSeed(cells: number[], seeds: number[], roomWeight: number, random: Random): number {
  let best = -1;
  let lowest = Number.POSITIVE_INFINITY;
  const isRoom = (cell: number) => isOpen(cells, cell);
  for (let draw = 0; draw < 5; draw++) {
    const seed = pick(seeds, random);
    let room = 0;
    for (const next of NB[seed]) if (isRoom(next)) room += 1 + 0.25 * countAround(next, isRoom);
    const score = distance(px(seed), px(CENTRE)) - room * roomWeight;
    if (score < lowest) [best, lowest] = [seed, score];
  }
  return best;
}

/** Grows region `a` from a seed to `want` cells, or fewer if there is no room. Returns its cells. */
function grow(cells: number[], a: number, seed: number, want: number, random: Random): number[] {
  const region: number[] = [];
  // the sea cells around it, each listed once, in the order in which the region reached them
  const inland: number[] = [];
  const rim: number[] = [];
  const isOwn = (cell: number) => cells[cell] === a;

  function join(cell: number): void {
    cells[cell] = a;
    region.push(cell);
    for (const next of NB[cell]) {
      if (cells[next] !== SEA) continue;
      const around = isRim(next) ? rim : inland;
      if (!around.includes(next)) around.push(next);
    }
  }

  join(seed);
  while (region.length < want) {
    const around = inland.length ? inland : rim;
    if (!around.length) break;
    let joining = -1;
    let most = -1;
    for (let draw = 0; draw < 3; draw++) {
      const cell = pick(around, random);
      const inside = countAround(cell, isOwn);
      if (inside > most) [joining, most] = [cell, inside];
    }
    around.splice(around.indexOf(joining), 1);
    join(joining);
  }
  return region;
}

/** Adds a region of about `size` cells next to the others. Returns false if there is no room. */
function addRegion(growth: Growth, a: number, size: number, random: Random): boolean {
  const { cells, shore } = growth;
  const least = Math.max(4, Math.round(0.6 * size));
  const want = size - 1 + Math.floor(random() * 3);
  const seeds = a > 0 ? coast(growth) : [];
  if (a > 0 && !seeds.length) return false;
  for (let attempt = 0; attempt < SEEDS_TRIED; attempt++) {
    const seed = a > 0 ? pickSeed(cells, seeds, 0.8 + 0.5 * attempt, random) : CENTRE;
    const region = grow(cells, a, seed, want, random);
    if (region.length >= least) {
      for (const cell of region) for (const next of NB[cell]) shore.add(next);
      return true;
    }
    for (const cell of region) cells[cell] = SEA;
  }
  return false;
}

/** Turns lakes of a single cell inside a region into land. */
function fillLakes(cells: number[]): void {
  for (let cell = 0; cell < CELLS; cell++) {
    const around = cells[NB[cell][0]] ?? SEA;
    if (cells[cell] === SEA && around !== SEA && NB[cell].every((next) => cells[next] === around)) {
      cells[cell] = around;
    }
  }
}

function growAll(n: number, size: number, random: Random): number[] | null {
  const cells: number[] = new Array(CELLS).fill(SEA);
  const growth = { cells, shore: new Set<number>() };
  for (let a = 0; a < n; a++) if (!addRegion(growth, a, size, random)) return null;
  fillLakes(cells);
  return cells;
}

/** Generates a map of 24 to 32 connected regions that the sides can share evenly. */
export function generate(sides: number, random: Random): RegionMap {
  const counts = Array.from({ length: 9 }, (_, i) => 24 + i).filter((n) => n % sides === 0);
  const n = pick(counts, random);
  const size = Math.round((CELLS * LAND_SHARE) / n);
  for (let tries = 0; tries < MAX_TRIES; tries++) {
    const cells = growAll(n, size, random);
    if (cells) return { n, cells, adj: adjacency(cells, n) };
  }
  throw new Error("revivevur: no map grown");
}

/** Whether all regions are connected. */
export function connected({ adj }: RegionMap): boolean {
  const reached = new Set([0]);
  for (const region of reached) for (const next of adj[region]) reached.add(next);
  return reached.size === adj.length;
}

/** The cells of each region, in grid order. */
export function cellsByRegion({ n, cells }: RegionMap): number[][] {
  const regions: number[][] = Array.from({ length: n }, () => []);
  cells.forEach((region, cell) => {
    if (region !== SEA) regions[region].push(cell);
  });
  return regions;
}

/** The innermost cell of each region, where its dice are shown. */
export const centers = (map: RegionMap): number[] =>
  cellsByRegion(map).map((region, a) => {
    const places = region.map(px);
    const mean = [0, 1].map(
      (axis) => places.reduce((sum, at) => sum + at[axis], 0) / region.length,
    );
    let best = -1;
    let highest = Number.NEGATIVE_INFINITY;
    region.forEach((cell, i) => {
      const neighbours = countAround(cell, (next) => map.cells[next] === a);
      const score = 2 * neighbours - distance(places[i], mean);
      if (score > highest) [best, highest] = [cell, score];
    });
    return best;
  });
