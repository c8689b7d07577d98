import { CELLS, cellsOf, copyFleet, halo, isCell, type Ship, slotAt } from "./fleet";

export const UNFIRED = 0;
export const MISS = 1;
export const HIT = 2;

/** One side's sea. */
export interface Board {
  ships: Ship[];
  shots: number[]; // by cell: UNFIRED, MISS or HIT
  sunk: boolean[]; // by ship
}

export const RESULTS = ["miss", "hit", "sunk"] as const;
export type Result = (typeof RESULTS)[number];

export const makeBoard = (ships: Ship[]): Board => ({
  ships: copyFleet(ships),
  shots: CELLS.map(() => UNFIRED),
  sunk: ships.map(() => false),
});

export const shipAt = ({ ships }: Board, cell: number): number => slotAt(ships, cell);

export const wrecksOf = ({ ships, sunk }: Board): Ship[] => ships.filter((_, slot) => sunk[slot]);

/** Returns 1 for the cells on and around sunk ships, where no other ship can be; 0 for the rest. */
export const blocked = (board: Board): number[] => halo(wrecksOf(board).flatMap(cellsOf));

export const canFire = (board: Board, cell: unknown): cell is number =>
  isCell(cell) && board.shots[cell] === UNFIRED && !blocked(board)[cell];

export const isAllHit = (shots: number[], ship: Ship): boolean =>
  cellsOf(ship).every((cell) => shots[cell] === HIT);

/** Records a shot. `ship` is the slot of the ship that was hit; -1 for none. */
export function fire(board: Board, cell: number): { result: Result | "repeat"; ship: number } {
  if (board.shots[cell] !== UNFIRED) return { result: "repeat", ship: -1 };
  const ship = shipAt(board, cell);
  board.shots[cell] = ship < 0 ? MISS : HIT;
  if (ship < 0) return { result: "miss", ship };
  board.sunk[ship] = isAllHit(board.shots, board.ships[ship]);
  return { result: board.sunk[ship] ? "sunk" : "hit", ship };
}

export const allSunk = ({ sunk }: Board): boolean => sunk.length > 0 && !sunk.includes(false);
