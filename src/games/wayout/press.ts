import type { Drag } from "../../game-kit/input/drag";
import { makeTimer } from "../../game-kit/time/timer";
import type { View } from "./view";

const HOLD_MS = 420;
const SLACK = 8; // px that a pointer can move and still tap

/**
 * Follows a pointer that was pressed on an arrow. Holding a finger there shows the arrow's way out.
 * Letting go still counts as a tap, unless it has shown that the way is blocked.
 */
export function pressArrow(view: View, a: number, down: PointerEvent, onTap: () => void): Drag {
  const hold = makeTimer();
  let isTap = true;

  function endGuide(): void {
    hold.stop();
    view.hideGuide();
  }

  if (down.pointerType !== "mouse") {
    hold.after(HOLD_MS, () => {
      isTap = view.showGuide(a);
    });
  }
  return {
    move({ clientX, clientY }) {
      if (Math.hypot(clientX - down.clientX, clientY - down.clientY) <= SLACK) return;
      isTap = false;
      endGuide();
    },
    end({ type }) {
      endGuide();
      if (type === "pointerup" && isTap) onTap();
    },
  };
}
