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
