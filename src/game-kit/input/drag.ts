import { onTurned } from "../boards/media";
import { capture, keepMoves } from "./pointers";

/** A finger comes so near to the window's edge, in pixels. */
export const EDGE = 12;

/** What a pointer does from its press on. */
export interface Drag {
  move(event: PointerEvent): void;
  /** It is lifted, or the device has cancelled it: the event's type tells. */
  end?(event: PointerEvent): void;
}

/**
 * Follows each pointer on an element by itself. `press` begins a drag, or gives null to let it pass.
 * What scrolls by finger is followed itself, and not its frame: its own `touch-action` is asked.
 * When the phone is turned, what is under way is cancelled: it would go on over another place.
 */
export function followFingers(element: HTMLElement, press: (event: PointerEvent) => Drag | null) {
  const drags = new Map<number, Drag>(); // by pointer
  let mayScroll = false; // on what scrolls, a drag may yet turn out to be that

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
    /** Forgets what is under way; it has no end. */
    drop: () => drags.clear(),
  };
}

/** Follows one pointer at a time on an element. A press that begins a drag ends the one under way. */
export function followDrags(element: HTMLElement, press: (event: PointerEvent) => Drag | null) {
  const fingers = followFingers(element, (event) => {
    const drag = press(event);
    if (drag) fingers.drop();
    return drag;
  });
  return fingers;
}
