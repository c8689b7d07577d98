/**
 * Draws a board in its first frame, and anew whenever its box gets another size and when letters
 * have arrived: those that only a drawing shows are not fetched before it is drawn. With `isDrawn`
 * the page draws the board before its first frame by itself.
 */
export function followSize(box: Element, redraw: () => void, isDrawn = false): void {
  // The page hears of its fonts a while after they are there, mostly just behind the first drawing.
  let fonts = isDrawn ? loadedFonts() : null; // at the last drawing; null before the first

  function draw(): void {
    fonts = loadedFonts();
    redraw();
  }

  if (typeof ResizeObserver === "function") {
    let isNews = !isDrawn; // it reports the size that the box begins with, too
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
