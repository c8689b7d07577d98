import { followDrags } from "../../game-kit/input/drag";
import type { View } from "./view";

/** Distance in px, across plus down, from which a press counts as a drag. */
const DRAG_DISTANCE = 8;

export interface DragOptions {
  /** Called for a press on a hole, or with -1 elsewhere. Returns whether it picks up a peg. */
  press(cell: number): boolean;
  /** Called when that peg has been dragged and dropped. */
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
        const distance =
          Math.abs(event.clientX - start.clientX) + Math.abs(event.clientY - start.clientY);
        isMoved ||= distance >= DRAG_DISTANCE;
        showGhost(isMoved ? event : null);
      },
      end(event) {
        showGhost(null);
        if (isMoved && event.type === "pointerup") drop(cellAt(event));
      },
    };
  });
}
