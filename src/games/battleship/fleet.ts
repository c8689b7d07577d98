import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";

export const N = 10; // cells per side; cells are numbered row by row
export const FLEET = [5, 4, 3, 3, 2];
export const CELLS = Array.from({ length: N * N }, (_, cell) => cell);

/** A ship extends from its first cell downwards (`v`) or to the right. */
export interface Ship {
  r: number;
  c: number;
  len: number;
  v: boolean;
}

/** A fleet that is being placed; null for a ship that is still in the tray. */
export type Slots = (Ship | null)[];

const FLEET_ATTEMPTS = 500;
const SHIP_ATTEMPTS = 200;

export const rowOf = (cell: number): number => Math.floor(cell / N);
export const isCell = (value: unknown): value is number => isWhole(value, 0, N * N - 1);

export const cellsOf = ({ r, c, len, v }: Ship): number[] =>
  Array.from({ length: len }, (_, k) => r * N + c + k * (v ? N : 1));

/** Whether this is a ship that is entirely in the sea. */
export function fits(ship: unknown): ship is Ship {
  const { r, c, len, v } = fieldsOf(ship) ?? {};
  return isWhole(len, 1, N) && isWhole(r, 0, N - (v ? len : 1)) && isWhole(c, 0, N - (v ? 1 : len));
}

/** Returns 1 for these cells and all that touch them, even at a corner; 0 for the rest. */
export function halo(cells: number[]): number[] {
  const flags = CELLS.map(() => 0);
  for (const cell of cells) {
    const row = rowOf(cell);
    const column = cell % N;
    for (let r = Math.max(0, row - 1); r <= Math.min(N - 1, row + 1); r++) {
      flags.fill(1, r * N + Math.max(0, column - 1), r * N + Math.min(N, column + 2));
    }
  }
  return flags;
}

/** Whether a ship fits there without touching another. The one in slot `skip` is ignored. */
export function canPlace(ships: Slots, ship: Ship, skip = -1): boolean {
  const taken = halo(
    ships.flatMap((other, slot) => (other && slot !== skip ? cellsOf(other) : [])),
  );
  return fits(ship) && cellsOf(ship).every((cell) => !taken[cell]);
}

/** Whether this is a complete fleet in which no two ships touch. */
export function validFleet(ships: unknown): ships is Ship[] {
  if (!isList(ships, fits)) return false;
  const lengths = ships.map(({ len }) => len).sort((a, b) => b - a);
  return (
    lengths.join() === FLEET.join() && ships.every((ship, slot) => canPlace(ships, ship, slot))
  );
}

export const copyFleet = (ships: Ship[]): Ship[] =>
  ships.map(({ r, c, len, v }) => ({ r, c, len, v: Boolean(v) }));

/** Returns the slot of the ship on a cell; -1 for water. */
export const slotAt = (ships: Slots, cell: number): number =>
  ships.findIndex((ship) => ship !== null && cellsOf(ship).includes(cell));

function findPlace(ships: Ship[], len: number, random: () => number): Ship | null {
  for (let tries = 0; tries < SHIP_ATTEMPTS; tries++) {
    const v = random() < 0.5;
    const r = Math.floor(random() * (v ? N - len + 1 : N));
    const c = Math.floor(random() * (v ? N : N - len + 1));
    if (canPlace(ships, { r, c, len, v })) return { r, c, len, v };
  }
  return null;
}

/** Places a random fleet. Dailies depend on the order and number of the draws. */
export function randomFleet(random: () => number): Ship[] {
  for (let attempt = 0; attempt < FLEET_ATTEMPTS; attempt++) {
    const ships: Ship[] = [];
    for (const len of FLEET) {
      const ship = findPlace(ships, len, random);
      if (!ship) break;
      ships.push(ship);
    }
    if (ships.length === FLEET.length) return ships;
  }
  throw new Error("fleet");
}
