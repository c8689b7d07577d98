export interface Point {
  x: number;
  y: number;
}

export interface PinchHandlers {
  start?(middle: Point): void;
  /** `scale` is relative to the start of the gesture; `middle` is a point in the window. */
  move(scale: number, middle: Point): void;
  end?(): void;
}

/**
 * Recognises zooming with two fingers, or with Ctrl and the wheel, which is how trackpads report
 * it. Pages switch off the browser's own zoom. Touches with one finger are ignored: they tap and
 * scroll.
 */
export function pinch(node: HTMLElement, { start, move, end }: PinchHandlers): void {
  let startDistance = 0; // between the two fingers; 0 when not pinching

  function onStart({ touches }: TouchEvent): void {
    if (touches.length < 2 || startDistance) return;
    startDistance = distance(touches) || 1;
    start?.(middle(touches));
  }

  function onMove(event: TouchEvent): void {
    if (event.touches.length < 2 || !startDistance) return;
    if (event.cancelable) event.preventDefault();
    move(distance(event.touches) / startDistance, middle(event.touches));
  }

  function onEnd({ touches }: TouchEvent): void {
    if (touches.length >= 2 || !startDistance) return;
    startDistance = 0;
    end?.();
  }

  function onWheel(event: WheelEvent): void {
    if (!event.ctrlKey) return;
    event.preventDefault();
    const point = { x: event.clientX, y: event.clientY };
    start?.(point);
    move(Math.exp(-0.0025 * event.deltaY), point);
    end?.();
  }

  node.addEventListener("touchstart", onStart, { passive: true });
  node.addEventListener("touchmove", onMove, { passive: false });
  node.addEventListener("touchend", onEnd);
  node.addEventListener("touchcancel", onEnd);
  node.addEventListener("wheel", onWheel, { passive: false });
}

const distance = (touches: TouchList): number =>
  Math.hypot(touches[0].clientX - touches[1].clientX, touches[0].clientY - touches[1].clientY);

const middle = (touches: TouchList): Point => ({
  x: (touches[0].clientX + touches[1].clientX) / 2,
  y: (touches[0].clientY + touches[1].clientY) / 2,
});
