import { isArrow } from "./arrows";
import { isPress } from "./press-key";

export interface ArrowCursorOptions {
  /** An arrow key. `wasHidden` tells the first one, which in most games only brings the cursor out. */
  move(event: KeyboardEvent, wasHidden: boolean): void;
  /** Space or Enter, where the cursor stands. */
  onTap(): void;
  /** It has moved, come out or gone. */
  redraw(): void;
}

/**
 * A cursor that only an arrow key brings out: until then Space and Enter do nothing. The game knows
 * where it stands.
 */
export function makeArrowCursor({ move, onTap, redraw }: ArrowCursorOptions) {
  let isShown = false;

  /** Tells whether the key was one of the cursor's. */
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

  /** A finger plays now. */
  function hide(): void {
    if (!isShown) return;
    isShown = false;
    redraw();
  }

  return { useKey, hide, isShown: () => isShown };
}
