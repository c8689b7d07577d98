import type { Spot } from "../../core/ui/seen-things";

/** Whether a pointer was pressed on a button, and so is not meant for the board. */
export const isOnButton = ({ target }: Event): boolean =>
  target instanceof Element && target.closest("button") !== null;

/** Whether a point of the window is on an element, even if something covers it there. */
export function isOn(element: Element, { clientX, clientY }: Spot): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return clientX >= left && clientX < right && clientY >= top && clientY < bottom;
}

/** Sends a pointer's events to an element, wherever the pointer moves. */
export function capture(element: Element, { pointerId }: PointerEvent): void {
  try {
    element.setPointerCapture(pointerId);
  } catch {
    // the element still gets the events while the pointer is over it
  }
}

/**
 * Keeps the browser from using a finger's moves on an element while the game uses them. The browser
 * might scroll. Even where nothing scrolls, Chromium takes a flick for a fling, and the next tap
 * for the end of it.
 */
export function keepMoves(element: Element, areOurs: () => boolean): void {
  const keep = (event: Event) => event.cancelable && areOurs() && event.preventDefault();
  element.addEventListener("touchmove", keep, { passive: false });
}
