import { dropFocus } from "./focus";
import { capture } from "./pointers";

/** What a pointer does from its press on. */
export interface Drag {
  move(event: PointerEvent): void;
  /** It is lifted, or the device has cancelled it: the event's type tells. */
  end?(event: PointerEvent): void;
}

/**
 * Follows one pointer at a time on an element. `press` begins a drag, in place of one under way, or
 * gives null to let that press pass.
 */
export function followDrags(element: HTMLElement, press: (event: PointerEvent) => Drag | null) {
  let held: { pointer: number; drag: Drag } | null = null;

  function end(event: PointerEvent): void {
    if (held?.pointer !== event.pointerId) return;
    const { drag } = held;
    held = null;
    drag.end?.(event);
  }

  element.addEventListener("pointerdown", (event) => {
    const drag = event.button === 0 && press(event);
    if (!drag) return;
    held = { pointer: event.pointerId, drag };
    event.preventDefault();
    dropFocus();
    capture(element, event);
  });
  element.addEventListener("pointermove", (event) => {
    if (held?.pointer === event.pointerId) held.drag.move(event);
  });
  element.addEventListener("pointerup", end);
  element.addEventListener("pointercancel", end);

  return {
    isHeld: () => held !== null,
    /** Forgets the drag under way; it has no end. */
    drop(): void {
      held = null;
    },
  };
}
