import { followMedia } from "./media";

/** Returns a function that reads the page's current colours by the names of their CSS variables. */
export function colorReader(): (name: string) => string {
  const style = getComputedStyle(document.documentElement);
  return (name) => style.getPropertyValue(name).trim();
}

/** Redraws whenever the page's colours change: a drawing keeps the ones it was made with. */
export function followColors(redraw: () => void): void {
  const again = () => redraw();
  const attributeFilter = ["data-theme", "data-colors", "style"];
  new MutationObserver(again).observe(document.documentElement, { attributeFilter });
  followMedia("(prefers-color-scheme: dark)", again);
}
