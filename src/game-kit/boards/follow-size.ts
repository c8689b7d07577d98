/**
 * Draws a board in the page's first frame, and again whenever its box changes size or fonts have
 * loaded: a font that only the drawing uses isn't fetched until it is drawn. With `isDrawn`, the
 * page makes the first drawing itself.
 */
export function followSize(box: Element, redraw: () => void, isDrawn = false): void {
  // The event comes a while after the fonts have loaded, often just after the first drawing, so the
  // loaded fonts are counted to see whether any is new.
  let fonts = isDrawn ? loadedFonts() : null; // loaded at the last drawing; null before the first

  function draw(): void {
    fonts = loadedFonts();
    redraw();
  }

  if (typeof ResizeObserver === "function") {
    let isNews = !isDrawn; // the observer reports the initial size, too
    const report = () => {
      if (isNews) draw();
      isNews = true;
    };
    new ResizeObserver(report).observe(box);
  } else {
    if (!isDrawn) requestAnimationFrame(draw);
    addEventListener("resize", draw);
  }
  document.fonts?.addEventListener?.("loadingdone", () => {
    if (fonts !== null && fonts !== loadedFonts()) draw();
  });
}

function loadedFonts(): number {
  let count = 0;
  document.fonts?.forEach?.(({ status }) => {
    if (status === "loaded") count++;
  });
  return count;
}
