import type { Drag } from "../../game-kit/input/drag";
import { makeTimer } from "../../game-kit/time/timer";
import type { View } from "./view";

const HOLD_MS = 420;
/** A pointer that strays further, in pixels, does not tap. */
const SLACK = 8;

/**
 * A pointer on an arrow. A held finger sees its way out, and still taps when it lets go, unless what
 * it has seen is that the way is blocked.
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
