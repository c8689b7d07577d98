/** Runs `next` when the coming frame has been drawn; the first callback still belongs to it. */
export function afterFrame(next: () => void): void {
  requestAnimationFrame(() => requestAnimationFrame(() => next()));
}

/** Runs `next` at once. While the page still loads, it runs behind the first frame instead. */
export function afterStart(next: () => void): void {
  if (document.readyState === "loading") afterFrame(next);
  else next();
}
