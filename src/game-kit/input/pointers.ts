import type { Spot } from "../../core/ui/seen-things";

/** Whether a pointer came down on a button, which then is all that it presses. */
export const isOnButton = ({ target }: Event): boolean =>
  target instanceof Element && target.closest("button") !== null;

/** Whether a point of the window lies on an element, whatever covers it. */
export function isOn(element: Element, { clientX, clientY }: Spot): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return clientX >= left && clientX < right && clientY >= top && clientY < bottom;
}

/** Keeps a pointer's events coming to an element, wherever the pointer goes. */
export function capture(element: Element, { pointerId }: PointerEvent): void {
  try {
    element.setPointerCapture(pointerId);
  } catch {
    // it is followed as long as it stays on the element
  }
}

/**
 * Keeps a finger's moves on an element from the browser as long as they are the game's. It could scroll; and
 * where nothing scrolls, Chromium takes a flick for a fling all the same, and the next tap for the end of it.
 */
export function keepMoves(element: Element, areOurs: () => boolean): void {
  const keep = (event: Event) => event.cancelable && areOurs() && event.preventDefault();
  element.addEventListener("touchmove", keep, { passive: false });
}
