/** Runs `next` after the next frame has been drawn. The first of the callbacks runs before that. */
export function afterFrame(next: () => void): void {
  requestAnimationFrame(() => requestAnimationFrame(() => next()));
}

/** Runs `next` at once, or after the first frame if the page is still loading. */
export function afterStart(next: () => void): void {
  if (document.readyState === "loading") afterFrame(next);
  else next();
}
