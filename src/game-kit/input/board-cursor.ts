import { makeArrowCursor } from "./arrow-cursor";
import { arrowTarget } from "./arrows";

export interface BoardCursorOptions {
  side: number; // cells a side of the board
  /** Where it stands at first. */
  cell: number;
  /** Shows it where it stands now, or no longer. */
  redraw(): void;
  onTap(cell: number): void;
}

/**
 * Plays a drawn square board by keys: the first arrow brings out a cursor, the next ones move it, and
 * Space and Enter tap its cell. It keeps its place while a finger plays.
 */
export function makeBoardCursor({ side, cell, redraw, onTap }: BoardCursorOptions) {
  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      if (!wasHidden) cell = arrowTarget(event, cell, side);
    },
    onTap: () => onTap(cell),
    redraw,
  });

  return {
    useKey: cursor.useKey,
    /** Its cell; null while it is hidden. */
    cell: (): number | null => (cursor.isShown() ? cell : null),
    /** A finger plays now. */
    hide: cursor.hide,
  };
}
