import type { Cage } from "./cages";
import { CELLS, columnOf, rowOf } from "./grid";

/**
 * A straight piece of a cage's outline along one side of a cell. Its ends are measured inwards from
 * the cell's edges, in px. A negative end extends beyond that edge, into the gap or even the next cell.
 */
export interface CagePiece {
  side: "top" | "bottom" | "start" | "end";
  from: number; // from the top edge or the start edge
  to: number; // from the opposite edge
}

/** Distance from the cell's edge to the outline, in px. */
const INSIDE = 3;

/** The gap between a row or column and the one before it, in px: wider between two boxes. */
const gapBefore = (line: number): number => (line === 3 || line === 6 ? 5 : 2);
const gapBetween = (a: number, b: number): number => gapBefore(Math.max(a, b));

/** Returns the pieces of every cell, in the order top, start, bottom, end. */
export function cageLines(cages: Cage[]): CagePiece[][] {
  const cageAt: number[] = new Array(CELLS).fill(-1);
  cages.forEach(({ cells }, cage) => {
    for (const cell of cells) cageAt[cell] = cage;
  });

  function cageOf(row: number, column: number): number {
    const isOnBoard = row >= 0 && row < 9 && column >= 0 && column < 9;
    return isOnBoard ? cageAt[9 * row + column] : -1;
  }

  return cageAt.map((cage, cell) => {
    if (cage < 0) return [];
    const row = rowOf(cell);
    const column = columnOf(cell);
    const isMine = (down: number, along: number) => cageOf(row + down, column + along) === cage;
    /**
     * Where a piece ends. `isNextMine`: the next cell along it is in the cage too; `isOuterMine`: so is
     * the cell diagonally next to this one.
     */
    const end = (isNextMine: boolean, isOuterMine: boolean, gap: number) => {
      if (!isNextMine) return INSIDE; // the outline continues on another side of this cell
      return isOuterMine ? -(gap + INSIDE) : -gap / 2; // turns inwards, or goes straight on
    };
    const pieces: CagePiece[] = [];
    for (const d of [-1, 1]) {
      if (!isMine(d, 0)) {
        const toward = (e: number) =>
          end(isMine(0, e), isMine(d, e), gapBetween(column, column + e));
        pieces.push({ side: d < 0 ? "top" : "bottom", from: toward(-1), to: toward(1) });
      }
      if (!isMine(0, d)) {
        const toward = (e: number) => end(isMine(e, 0), isMine(e, d), gapBetween(row, row + e));
        pieces.push({ side: d < 0 ? "start" : "end", from: toward(-1), to: toward(1) });
      }
    }
    return pieces;
  });
}
