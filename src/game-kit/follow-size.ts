/**
 * Draws a board in its first frame, and anew whenever its box gets another size and when letters
 * have arrived: those that only a drawing shows are not fetched before it is drawn.
 */
export function followSize(box: Element, redraw: () => void): void {
  const again = () => redraw();
  if (typeof ResizeObserver === "function") new ResizeObserver(again).observe(box);
  else {
    requestAnimationFrame(again);
    addEventListener("resize", again);
  }
  document.fonts?.addEventListener?.("loadingdone", again);
}
