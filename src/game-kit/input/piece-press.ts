import { keepMoves } from "./pointers";

/** A board whose pieces are picked and moved. -1 is no cell. */
export interface PieceBoard {
  cellAt(event: PointerEvent): number;
  /** Where the picked piece stands. */
  picked(): number;
  /** Picks the piece on a cell, unless it is picked or may not move. Tells whether it did. */
  pick(cell: number): boolean;
  /** A cell was tapped, or the picked piece was let go over it. */
  tap(cell: number): void;
}

/**
 * A piece is picked as soon as it is touched, for it may be dragged. A move waits until the finger
 * lifts: the swipe back to the menu may begin on the board.
 */
export function followPieces(root: HTMLElement, { cellAt, picked, pick, tap }: PieceBoard): void {
  let press: { cell: number; isPicked: boolean } | null = null; // that is under way

  root.addEventListener("pointerdown", (event) => {
    const cell = cellAt(event);
    if (event.button === 0) press = { cell, isPicked: pick(cell) };
  });
  root.addEventListener("pointerup", (event) => {
    if (!press) return;
    const { cell, isPicked } = press;
    press = null;
    const to = cell === picked() ? cellAt(event) : cell;
    if (!isPicked || to !== cell) tap(to);
  });
  root.addEventListener("pointercancel", () => {
    press = null;
  });
  keepMoves(root, () => press !== null);
  root.addEventListener("mousedown", (event) => event.preventDefault()); // keys alone bring the focus
}
