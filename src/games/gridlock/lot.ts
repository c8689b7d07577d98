import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";

/** A car or a truck. */
export interface Car {
  h: number; // 1 runs left and right, 0 up and down
  n: number; // length in cells
  l: number; // its lane: a row or a column
  p: number; // its first cell along the lane
}

/** A car park. Cells are numbered row by row; the first car is the red one. */
export interface Lot {
  rows: number;
  cols: number;
  walls: number[];
  cars: Car[];
}

export const EXIT_ROW = 2;
export const MAXV = 24;
const MAXW = 2;
export const EMPTY = -1;
export const WALL = -2;

export const laneLength = ({ rows, cols }: Lot, { h }: Pick<Car, "h">): number => (h ? cols : rows);

/** The cell at a place in a car's lane. */
export const laneCell = ({ cols }: Lot, { h, l }: Car, place: number): number =>
  h ? l * cols + place : place * cols + l;

export const cellsUnder = (lot: Lot, car: Car): number[] =>
  Array.from({ length: car.n }, (_, i) => laneCell(lot, car, car.p + i));

/** A car's rectangle, in cells. */
export const boxOf = ({ h, n, l, p }: Car) =>
  h ? { x: p, y: l, width: n, height: 1 } : { x: l, y: p, width: 1, height: n };

/** A copy of a car park with its cars at the given places. */
export const withPlaces = ({ rows, cols, walls, cars }: Lot, places: number[]): Lot => ({
  rows,
  cols,
  walls: walls.slice(),
  cars: cars.map(({ h, n, l }, v) => ({ h, n, l, p: places[v] })),
});

export const placesOf = ({ cars }: Lot): number[] => cars.map(({ p }) => p);

/** For each cell, the car on it, `EMPTY` or `WALL`. */
export function grid(lot: Lot): number[] {
  const cells = new Array<number>(lot.rows * lot.cols).fill(EMPTY);
  for (const wall of lot.walls) cells[wall] = WALL;
  lot.cars.forEach((car, v) => {
    for (const cell of cellsUnder(lot, car)) cells[cell] = v;
  });
  return cells;
}

/** The lowest and highest place that a car can slide to. */
export function range(lot: Lot, v: number): { lo: number; hi: number } {
  const car = lot.cars[v];
  const cells = grid(lot);
  const isFree = (place: number) =>
    place >= 0 && place < laneLength(lot, car) && cells[laneCell(lot, car, place)] === EMPTY;
  let lo = car.p;
  let hi = car.p;
  while (isFree(lo - 1)) lo--;
  while (isFree(hi + car.n)) hi++;
  return { lo, hi };
}

export function canSlide(lot: Lot, v: number, to: number): boolean {
  const { lo, hi } = range(lot, v);
  return to >= lo && to <= hi && to !== lot.cars[v].p;
}

export const solved = ({ cars, cols }: Lot): boolean => cars[0].p === cols - 2;

/** Whether these make a valid car park. */
export function sound(rows: unknown, cols: unknown, walls: unknown, cars: unknown): boolean {
  if (!isWhole(rows, 5, 7) || !isWhole(cols, 5, 7)) return false;
  const isWall = (cell: unknown): cell is number =>
    isWhole(cell, 0, rows * cols - 1) && Math.floor(cell / cols) !== EXIT_ROW;
  const isCar = (car: unknown): car is Car => {
    const { h, n, l, p } = fieldsOf(car) ?? {};
    const [lanes, length] = h ? [rows, cols] : [cols, rows];
    return (
      isWhole(h, 0, 1) && isWhole(n, 2, 3) && isWhole(l, 0, lanes - 1) && isWhole(p, 0, length - n)
    );
  };
  if (!isList(walls, isWall) || walls.length > MAXW) return false;
  if (!isList(cars, isCar) || !isWhole(cars.length, 2, MAXV) || cars[0].n !== 2) return false;
  if (cars.some(({ h, l }, v) => (h === 1 && l === EXIT_ROW) !== (v === 0))) return false;
  const covered = [
    ...walls,
    ...cars.flatMap((car) => cellsUnder({ rows, cols, walls, cars }, car)),
  ];
  return new Set(covered).size === covered.length;
}
