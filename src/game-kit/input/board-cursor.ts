import { makeArrowCursor } from "./arrow-cursor";
import { arrowTarget } from "./arrows";

export interface BoardCursorOptions {
  side: number; // cells per side of the board
  /** The cell where the cursor starts. */
  cell: number;
  /** Draws the cursor on its cell, or hides it. */
  redraw(): void;
  onTap(cell: number): void;
}

/**
 * Lets keyboard players use a drawn square board: the first arrow key shows a cursor, the next ones
 * move it, and Space and Enter tap its cell. It keeps its place while it is hidden.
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
    /** Call it when the player touches the board. */
    hide: cursor.hide,
  };
}
