import { onTurned } from "../boards/media";
import { capture, keepMoves } from "./pointers";

/** How close to the window's edge a finger can get, in pixels. */
export const WINDOW_EDGE = 12;

/** Follows a pointer that was pressed. */
export interface Drag {
  move(event: PointerEvent): void;
  /** The pointer was lifted, or the device has cancelled it; the event's type says which. */
  end?(event: PointerEvent): void;
}

/**
 * Follows each pointer on an element separately. `press` starts a drag, or returns null to ignore
 * the pointer. If a finger can also scroll, pass the element that scrolls and not one around it:
 * its own `touch-action` is checked. When the phone is rotated, drags are cancelled: they would
 * continue at the wrong place.
 */
export function followFingers(element: HTMLElement, press: (event: PointerEvent) => Drag | null) {
  const drags = new Map<number, Drag>(); // by pointer
  let mayScroll = false; // the drag may still turn into a scroll

  function end(event: PointerEvent): void {
    const drag = drags.get(event.pointerId);
    drags.delete(event.pointerId);
    drag?.end?.(event);
  }

  element.addEventListener("pointerdown", (event) => {
    const drag = event.button === 0 && press(event);
    if (!drag) return;
    drags.set(event.pointerId, drag);
    event.preventDefault();
    capture(element, event);
    mayScroll = getComputedStyle(element).touchAction.includes("pan");
  });
  element.addEventListener("pointermove", (event) => drags.get(event.pointerId)?.move(event));
  element.addEventListener("pointerup", end);
  element.addEventListener("pointercancel", end);
  keepMoves(element, () => drags.size > 0 && !mayScroll);
  onTurned(() => {
    for (const pointerId of Array.from(drags.keys())) {
      end(new PointerEvent("pointercancel", { pointerId }));
    }
  });

  return {
    isHeld: () => drags.size > 0,
    /** Forgets the drags under way, without calling `end`. */
    drop: () => drags.clear(),
  };
}

/**
 * Follows one pointer at a time on an element. A press that starts a drag replaces the one under
 * way, whose `end` is then never called.
 */
export function followDrags(element: HTMLElement, press: (event: PointerEvent) => Drag | null) {
  const fingers = followFingers(element, (event) => {
    const drag = press(event);
    if (drag) fingers.drop();
    return drag;
  });
  return fingers;
}
