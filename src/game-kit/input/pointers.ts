/** Whether a pointer came down on a button, which then is all that it presses. */
export const isOnButton = ({ target }: Event): boolean =>
  target instanceof Element && target.closest("button") !== null;

/** Keeps a pointer's events coming to an element, wherever the pointer goes. */
export function capture(element: Element, { pointerId }: PointerEvent): void {
  try {
    element.setPointerCapture(pointerId);
  } catch {
    // it is followed as long as it stays on the element
  }
}
