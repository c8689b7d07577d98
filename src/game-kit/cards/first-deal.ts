import { Tavrin } from "../../core/tavrin";

/**
 * Deals cards that lie in a row already. While the page loads, its table shows first and the row waits
 * empty: measuring the cards and setting them off is a good part of a new game's start.
 */
export function dealBehindStart(row: HTMLElement, deal: () => void): void {
  const { ui } = Tavrin;
  if (ui.reduceMotion()) return; // nothing flies: the cards show at once
  row.classList.add("tv-undealt");
  ui.afterStart(() => {
    row.classList.remove("tv-undealt");
    deal();
  });
}
