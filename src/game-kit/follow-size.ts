/**
 * Draws a board in its first frame, and anew whenever its box gets another size and when letters
 * have arrived: those that only a drawing shows are not fetched before it is drawn. With `isDrawn`
 * the page draws the board before its first frame by itself.
 */
export function followSize(box: Element, redraw: () => void, isDrawn = false): void {
  const again = () => redraw();
  if (typeof ResizeObserver === "function") {
    let isNews = !isDrawn; // it reports the size that the box begins with, too
    const report = () => {
      if (isNews) redraw();
      isNews = true;
    };
    new ResizeObserver(report).observe(box);
  } else {
    if (!isDrawn) requestAnimationFrame(again);
    addEventListener("resize", again);
  }
  document.fonts?.addEventListener?.("loadingdone", again);
}
