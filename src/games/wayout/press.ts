import type { Drag } from "../../game-kit/input/drag";
import { makeTimer } from "../../game-kit/time/timer";
import type { View } from "./view";

const HOLD_MS = 420;
/** A pointer that strays further, in pixels, does not tap. */
const SLACK = 8;

const hold = makeTimer();

/** A pointer on an arrow. A held finger sees its way out, and still taps when it lets go. */
export function pressArrow(view: View, a: number, down: PointerEvent, onTap: () => void): Drag {
  let hasStrayed = false;

  function endGuide(): void {
    hold.stop();
    view.hideGuide();
  }

  endGuide();
  if (down.pointerType !== "mouse") hold.after(HOLD_MS, () => view.showGuide(a));
  return {
    move({ clientX, clientY }) {
      hasStrayed ||= Math.hypot(clientX - down.clientX, clientY - down.clientY) > SLACK;
      if (hasStrayed) endGuide();
    },
    end({ type }) {
      endGuide();
      if (type === "pointerup" && !hasStrayed) onTap();
    },
  };
}
