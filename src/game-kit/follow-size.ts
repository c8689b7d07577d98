/**
 * Draws a board anew whenever its box gets another size, and when letters have arrived: those that
 * only a drawing shows are not fetched before it is drawn.
 */
export function followSize(box: Element, redraw: () => void): void {
  const again = () => redraw();
  if (typeof ResizeObserver === "function") new ResizeObserver(again).observe(box);
  else addEventListener("resize", again);
  document.fonts?.addEventListener?.("loadingdone", again);
}
