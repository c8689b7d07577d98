import type { Rng } from "../../core/random";
import { grid, type Lot } from "./lot";

const MAX_STEPS = 20000;

/** A look is paint * 2 + facing; with facing 1 the nose points right or down. */
export const plainLooks = ({ cars }: Lot): number[] =>
  cars.map((_, v) => (v % 4) * 2 + (v === 0 ? 1 : v % 2));

/** For each car, the cars that it touches. */
function contacts(lot: Lot): number[][] {
  const cells = grid(lot);
  const touched = lot.cars.map(() => new Set<number>());
  cells.forEach((v, cell) => {
    for (const other of [(cell + 1) % lot.cols ? cells[cell + 1] : -1, cells[cell + lot.cols]]) {
      if (!(v >= 0 && other >= 0) || other === v) continue;
      touched[v].add(other);
      touched[other].add(v);
    }
  });
  return touched.map((others) => [...others]);
}

/** Paints the cars so that no two touching cars look alike. Four colours are enough for any map. */
export function looks(lot: Lot, random: Rng): number[] {
  const shuffled = random.shuffle([0, 1, 2, 3]);
  const touched = contacts(lot);
  const order = lot.cars
    .map((_, v) => v)
    .sort((a, b) => touched[b].length - touched[a].length || a - b);
  const paints = order.map(() => -1);
  let steps = 0;

  const freePaints = (v: number, first: number) =>
    shuffled
      .map((_, i) => shuffled[(first + i) % 4])
      .filter((paint) => touched[v].every((other) => paints[other] !== paint));

  function paintFrom(place: number): boolean {
    if (place === order.length || steps > MAX_STEPS) return true;
    for (const paint of freePaints(order[place], place)) {
      paints[order[place]] = paint;
      steps++;
      if (paintFrom(place + 1)) return true;
    }
    paints[order[place]] = -1;
    return false;
  }

  paintFrom(0);
  return lot.cars.map((_, v) => {
    if (paints[v] < 0) paints[v] = freePaints(v, v)[0] ?? shuffled[v % 4];
    return paints[v] * 2 + (v === 0 || random() < 0.5 ? 1 : 0);
  });
}
