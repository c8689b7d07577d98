/** Hidden content of this height is only the edge of something, and doesn't count. */
const IGNORED_PIXELS = 8;
/** After this time, flying pieces have landed. On their way, they can reach below all content. */
const LANDED_MS = 500;

/**
 * Sets the class `tv-more-below` on a scrolling box while there is more content below its visible
 * part. Keeps it up to date when the box or its content changes size.
 */
export function markMoreBelow(box: HTMLElement): void {
  function mark(): void {
    const hidden = box.scrollHeight - box.clientHeight - box.scrollTop;
    box.classList.toggle("tv-more-below", hidden > IGNORED_PIXELS);
  }

  box.addEventListener("scroll", mark, { passive: true });
  if (typeof ResizeObserver !== "function") return;
  // The observer also reports the initial sizes. The callback itself measures nothing: web views of
  // 2018 would then miss size changes of other boxes.
  const sizes = new ResizeObserver(() => {
    requestAnimationFrame(mark);
    setTimeout(mark, LANDED_MS);
  });
  for (const node of [box, ...Array.from(box.children)]) sizes.observe(node);
}
