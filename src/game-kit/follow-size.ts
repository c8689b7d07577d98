/** Draws a board anew whenever its box gets another size, and when the page's letters have come. */
export function followSize(box: Element, redraw: () => void): void {
  if (typeof ResizeObserver === "function") new ResizeObserver(redraw).observe(box);
  else addEventListener("resize", redraw);
  document.fonts?.ready.then(redraw);
}
