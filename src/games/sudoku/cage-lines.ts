import type { Cage } from "./cages";
import { CELLS, columnOf, rowOf } from "./grid";

/**
 * A straight stretch of a cage's outline inside one cell: where it runs, and how far its two ends
 * stay inside the cell, in px. A negative end reaches out over the gap to the next cell.
 */
export interface CagePiece {
  side: "top" | "bottom" | "start" | "end";
  from: number; // from the top edge or the start edge
  to: number; // from the opposite edge
}

/** How far inside the cell the outline runs. */
const INSIDE = 3;

/** The gap between a line of cells and the one before it: wider between two boxes. */
const gapBefore = (line: number): number => (line === 3 || line === 6 ? 5 : 2);
const gapBetween = (a: number, b: number): number => gapBefore(Math.max(a, b));

/** The pieces of every cell, in the order top, start, bottom, end. */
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
    /** Where a piece on one side ends toward a neighbour; beyond lies the cell outside of it. */
    const end = (neighbour: boolean, beyond: boolean, gap: number) => {
      if (!neighbour) return INSIDE; // turns away: the cell's own next piece begins here
      return beyond ? -(gap + INSIDE) : -gap / 2; // turns inward, or runs on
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
