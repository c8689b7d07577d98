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

/**
 * Makes cards fly in from a pile, `gap` ms apart. Faces turn up on their way. Cards cast no shadow
 * until they have landed: those of a whole pile would add up to a black rim.
 */
export function dealFrom(
  pile: Element,
  nodes: HTMLElement[],
  { ms, gap }: { ms: number; gap: number },
): void {
  for (const { classList } of nodes) classList.add("tv-dealt");
  nodes.forEach((node, i) => {
    const onDone = () => node.classList.remove("tv-dealt");
    const flip = !node.classList.contains("tv-pback");
    const flight = Tavrin.ui.fly(node, pile, { ms, delay: i * gap, flip, onDone });
    if (!flight) onDone();
  });
}
