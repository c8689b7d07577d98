import { followDrags } from "../../game-kit/input/drag";
import type { View } from "./view";

/** Pixels, across and down together, that make a press a drag. */
const SLOP = 8;

export interface DragOptions {
  /** A pointer comes down on a hole, or on none for -1. Tells whether it has taken a peg there. */
  press(cell: number): boolean;
  /** That peg was dragged and let go. */
  drop(cell: number): void;
}

/** Turns presses on the board into taps and drags. */
export function followPointer(
  { root, cellAt, showGhost }: View,
  { press, drop }: DragOptions,
): void {
  followDrags(root, (start) => {
    if (!press(cellAt(start))) return null;
    let isMoved = false;
    return {
      move(event) {
        const way =
          Math.abs(event.clientX - start.clientX) + Math.abs(event.clientY - start.clientY);
        isMoved ||= way >= SLOP;
        showGhost(isMoved ? event : null);
      },
      end(event) {
        showGhost(null);
        if (isMoved && event.type === "pointerup") drop(cellAt(event));
      },
    };
  });
}
