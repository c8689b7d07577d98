import { keepMoves } from "./pointers";

/** A board whose pieces are picked and moved. A cell of -1 means none. */
export interface PieceBoard {
  cellAt(event: PointerEvent): number;
  /** The cell of the picked piece. */
  picked(): number;
  /**
   * Picks the piece on a cell unless it is already picked or can't move. Returns whether it did.
   */
  pick(cell: number): boolean;
  /** A cell was tapped, or the picked piece was let go over it. */
  tap(cell: number): void;
}

/**
 * Picks a piece as soon as it is touched, since it may be dragged. A move is made only when the
 * finger lifts, since the swipe back to the menu may start on the board.
 */
export function followPieces(root: HTMLElement, { cellAt, picked, pick, tap }: PieceBoard): void {
  let press: { cell: number; isPicked: boolean } | null = null; // the one under way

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
  root.addEventListener("mousedown", (event) => event.preventDefault()); // only keys set the focus
}
