import { Tavrin } from "../../core/tavrin";

/**
 * Deals cards that are already in a row. While the page loads, the table is shown first, with the
 * row still empty: measuring the cards and starting their flights takes a good part of the loading
 * time.
 */
export function dealBehindStart(row: HTMLElement, deal: () => void): void {
  const { ui } = Tavrin;
  if (ui.reduceMotion()) return; // nothing flies: the cards are shown at once
  row.classList.add("tv-undealt");
  ui.afterStart(() => {
    row.classList.remove("tv-undealt");
    deal();
  });
}
