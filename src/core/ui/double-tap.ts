const SOON = 400; // ms from one tap to the next
const NEAR = 24; // pixels

/**
 * Some players tap everything twice. When the first tap brings something onto the page, the second
 * one must neither close it again nor press what has come to lie under the finger.
 */
export function makeDoubleTaps(): (node: HTMLElement) => void {
  let last = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
  if (typeof document !== "undefined") {
    const remember = ({ clientX, clientY, timeStamp }: PointerEvent) => {
      last = { x: clientX, y: clientY, time: timeStamp };
    };
    document.addEventListener("pointerdown", remember, true);
    document.addEventListener("pointerup", remember, true);
  }

  /** Keeps the second half of a double tap from a node that is put onto the page right now. */
  return function shield(node) {
    const { x, y, time } = last;
    const onClick = (event: MouseEvent) => {
      const isKey = event.detail === 0;
      if (isKey || event.timeStamp - time > SOON) return;
      if (Math.hypot(event.clientX - x, event.clientY - y) < NEAR) event.stopImmediatePropagation();
    };
    node.addEventListener("click", onClick, true);
  };
}
