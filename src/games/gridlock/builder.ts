import type { Rng } from "../../core/random";
import { decode, type Space } from "./explorer";
import {
  type Car,
  cellsUnder,
  EMPTY,
  EXIT_ROW,
  grid,
  type Lot,
  laneCell,
  laneLength,
  withPlaces,
} from "./lot";
import type { Plan } from "./plan";
import type { Solver } from "./solver";

// Every level and daily depends on the order of the draws in this file: never change it.

const MAX_ATTEMPTS = 400;

/** Draws a car's kind, lane and place. Null if it can't be there: `cells` shows which are taken. */
function drawCar(lot: Lot, cells: number[], random: Rng): Car | null {
  const kind = random();
  const h = kind <= 0.37 || (kind > 0.73 && kind <= 0.89) ? 1 : 0;
  const n = kind <= 0.73 ? 2 : 3;
  const l = random.int(h ? lot.rows : lot.cols);
  const car = { h, n, l, p: random.int(laneLength(lot, { h }) - n + 1) };
  if (h && l === EXIT_ROW) return null;
  for (let i = 0; i < n; i++) if (cells[laneCell(lot, car, car.p + i)] !== EMPTY) return null;
  return car;
}

function addWall({ rows, cols, walls }: Lot, random: Rng): void {
  for (let i = 0; i < 20; i++) {
    const row = random.int(rows);
    const cell = row * cols + random.int(cols);
    if (row === EXIT_ROW || walls.includes(cell)) continue;
    walls.push(cell);
    return;
  }
}

/** Draws a car park with the red car at the exit, so every position reachable from it is solvable. */
function fill({ rows, cols, walls, nlo, nhi }: Plan, random: Rng): Lot {
  const lot: Lot = { rows, cols, walls: [], cars: [{ h: 1, n: 2, l: EXIT_ROW, p: cols - 2 }] };
  for (let i = 0; i < walls; i++) addWall(lot, random);
  const wanted = random.range(nlo, nhi);
  const cells = grid(lot);
  for (let tries = 0; lot.cars.length < wanted && tries < 25 * wanted; tries++) {
    const car = drawCar(lot, cells, random);
    if (!car) continue;
    for (const cell of cellsUnder(lot, car)) cells[cell] = lot.cars.length;
    lot.cars.push(car);
  }
  return lot;
}

/** A copy with one car replaced; null if no replacement was found that fits. */
function mutate(base: Lot, random: Rng): Lot | null {
  const changed = 1 + random.int(base.cars.length - 1);
  const cells = grid(base).map((v) => (v === changed ? EMPTY : v));
  for (let i = 0; i < 30; i++) {
    const car = drawCar(base, cells, random);
    if (car) return { ...base, cars: base.cars.map((old, v) => (v === changed ? car : old)) };
  }
  return null;
}

/** Draws one of the positions that are `moves` moves from the exit. */
function pickState(lot: Lot, space: Space, moves: number, random: Rng): Lot {
  const positions: number[] = [];
  for (let i = 0; i < space.count; i++) if (space.distances[i] === moves) positions.push(i);
  return withPlaces(lot, decode(space, lot, random.pick(positions)));
}

/**
 * Scatters cars until the shortest solution is as long as planned. A car park that comes close is
 * improved by changing one car at a time. If the budget runs out, returns the best near miss, or null.
 */
export function build(solver: Solver, plan: Plan, random: Rng): Lot | null {
  let nearMiss: { lot: Lot; depth: number } | null = null;
  let base: { lot: Lot; depth: number } | null = null;
  let changes = 0;

  for (let attempts = 0, work = 0; attempts < MAX_ATTEMPTS && work < plan.work; attempts++) {
    const changed: Lot | null = base && changes < plan.climb ? mutate(base.lot, random) : null;
    const lot: Lot = changed ?? fill(plan, random);
    changes = changed ? changes + 1 : 0;
    if (!changed) base = null;

    const found = solver.explore(lot, plan.cap, plan.probe);
    work += found ? found.space.count : solver.spent() + 1;
    if (!found || found.depth < 1) continue;
    const { space, depth, stuck } = found;
    const pickStart = () => pickState(lot, space, Math.min(depth, plan.hi), random);
    if (depth >= plan.lo && stuck <= plan.stuck) {
      solver.learn(lot, space);
      return pickStart();
    }
    if (stuck <= plan.stuck + 1 && depth > (nearMiss?.depth ?? 1)) {
      nearMiss = { lot: pickStart(), depth };
    }
    if (base && depth > base.depth) changes = 0;
    if (depth >= (base?.depth ?? plan.lo - 4)) base = { lot, depth };
  }
  return nearMiss?.lot ?? null;
}
