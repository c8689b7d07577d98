/** Runs `next` when the coming frame has been drawn; the first callback still belongs to it. */
export function afterFrame(next: () => void): void {
  requestAnimationFrame(() => requestAnimationFrame(() => next()));
}

/** Runs `next` at once, but on a page that is still starting behind its first frame, which it would delay. */
export function afterStart(next: () => void): void {
  if (document.readyState === "loading") afterFrame(next);
  else next();
}
