import { isArrow } from "./arrows";
import { isPress } from "./press-key";

export interface ArrowCursorOptions {
  /**
   * Called for an arrow key. `wasHidden` marks the first one, which usually only shows the cursor.
   */
  move(event: KeyboardEvent, wasHidden: boolean): void;
  /** Called for Space or Enter. */
  onTap(): void;
  /** Called when the cursor has moved, appeared or disappeared. */
  redraw(): void;
}

/**
 * A cursor that appears with the first arrow key; until then Space and Enter do nothing. The game
 * keeps its position.
 */
export function makeArrowCursor({ move, onTap, redraw }: ArrowCursorOptions) {
  let isShown = false;

  /** Returns whether the cursor used the key. */
  function useKey(event: KeyboardEvent): boolean {
    if (isShown && isPress(event)) {
      onTap();
      return true;
    }
    if (!isArrow(event)) return false;
    move(event, !isShown);
    isShown = true;
    redraw();
    return true;
  }

  /** Call it when the player touches the board. */
  function hide(): void {
    if (!isShown) return;
    isShown = false;
    redraw();
  }

  return { useKey, hide, isShown: () => isShown };
}
