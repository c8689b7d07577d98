import { followMedia } from "./media";

/** Reads the colours of the page as it looks now, by the names that the style sheet gives them. */
export function colorReader(): (name: string) => string {
  const style = getComputedStyle(document.documentElement);
  return (name) => style.getPropertyValue(name).trim();
}

/** Draws anew whenever the page takes other colours: a drawing keeps those it was made with. */
export function followColors(redraw: () => void): void {
  const again = () => redraw();
  const attributeFilter = ["data-theme", "data-colors", "style"];
  new MutationObserver(again).observe(document.documentElement, { attributeFilter });
  followMedia("(prefers-color-scheme: dark)", again);
}
