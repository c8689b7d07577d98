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

// Every level and daily hangs on the order of the draws in this file.

const MOST_ATTEMPTS = 400;

/** Draws a kind, a lane and a place; null when that car does not fit among the taken `cells`. */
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

/** The red car stands at the exit, so that every position reached from here can be solved. */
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

/** A copy with one car exchanged; null when none was found that fits. */
function mutate(base: Lot, random: Rng): Lot | null {
  const changed = 1 + random.int(base.cars.length - 1);
  const cells = grid(base).map((v) => (v === changed ? EMPTY : v));
  for (let i = 0; i < 30; i++) {
    const car = drawCar(base, cells, random);
    if (car) return { ...base, cars: base.cars.map((old, v) => (v === changed ? car : old)) };
  }
  return null;
}

/** One of the positions that need so many moves. */
function pickState(lot: Lot, space: Space, moves: number, random: Rng): Lot {
  const positions: number[] = [];
  for (let i = 0; i < space.count; i++) if (space.distances[i] === moves) positions.push(i);
  return withPlaces(lot, decode(space, lot, random.pick(positions)));
}

/**
 * Scatters cars until a board is as deep as planned, and climbs from one that comes close by changing
 * single cars. When the budget is spent it gives the deepest near miss, or null.
 */
export function build(solver: Solver, plan: Plan, random: Rng): Lot | null {
  let nearMiss: { lot: Lot; depth: number } | null = null;
  let base: { lot: Lot; depth: number } | null = null;
  let changes = 0;

  for (let attempts = 0, work = 0; attempts < MOST_ATTEMPTS && work < plan.work; attempts++) {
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
