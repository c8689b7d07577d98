/** Less than this, in pixels, is no more than an edge of what lies below. */
const EDGE = 8;
/** Whatever was flying about has landed after so many ms. On its way it may reach below all that lies. */
const LANDED_MS = 500;

/**
 * Gives a box that scrolls the class `tv-more-below` for as long as it holds more below than can be seen,
 * also when its window is turned or what it holds grows.
 */
export function markMoreBelow(box: HTMLElement): void {
  function mark(): void {
    const hidden = box.scrollHeight - box.clientHeight - box.scrollTop;
    box.classList.toggle("tv-more-below", hidden > EDGE);
  }

  box.addEventListener("scroll", mark, { passive: true });
  if (typeof ResizeObserver !== "function") return;
  // It reports the sizes of the beginning, too. They are not measured on the spot: web views of 2018 would then
  // miss how other boxes change.
  const sizes = new ResizeObserver(() => {
    requestAnimationFrame(mark);
    setTimeout(mark, LANDED_MS);
  });
  for (const node of [box, ...Array.from(box.children)]) sizes.observe(node);
}
