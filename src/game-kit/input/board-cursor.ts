import { arrowTarget, isArrow } from "./arrows";
import { dropFocus } from "./focus";
import { isPress } from "./press-key";

export interface BoardCursorOptions {
  side: number; // cells a side of the board
  /** Where it stands at first. */
  cell: number;
  /** Shows it where it stands now, or no longer. */
  redraw(): void;
  onTap(cell: number): void;
}

/**
 * Plays a drawn square board by keys: the arrows move a cursor, Space and Enter tap its cell. It
 * shows with the first key and keeps its place.
 */
export function makeBoardCursor({ side, cell, redraw, onTap }: BoardCursorOptions) {
  let isShown = false;

  function show(next: boolean): void {
    isShown = next;
    redraw();
  }

  /** Tells whether the key was one of the cursor's. */
  function useKey(event: KeyboardEvent): boolean {
    const taps = isPress(event);
    if (!taps && !isArrow(event)) return false;
    if (isShown && !taps) cell = arrowTarget(event, cell, side);
    if (!taps) dropFocus();
    show(true);
    if (taps) onTap(cell);
    return true;
  }

  return {
    useKey,
    /** Its cell; null while it is hidden. */
    cell: (): number | null => (isShown ? cell : null),
    /** A finger plays now. */
    hide: () => show(false),
  };
}
