import { Tavrin } from "../../core/tavrin";

/**
 * Faces side by side, which the game's style lays out. A card keeps its element while it lies there,
 * so a redraw breaks off no flight or press. Without `onTap` the cards are only looked at.
 */
export function makeCardRow(className: string, label: string, onTap?: (card: number) => void) {
  const root = Tavrin.el("div", { class: className, role: "group", "aria-label": label });
  const nodes = new Map<number, HTMLButtonElement>();

  function add(card: number): HTMLButtonElement {
    const node = Tavrin.cards.el(card);
    if (onTap) node.addEventListener("click", () => onTap(card));
    else node.disabled = true;
    nodes.set(card, node);
    return node;
  }

  /** Shows these cards in this order, each as `dress` marks it. Gives the elements that are new. */
  function show(
    cards: number[],
    dress?: (node: HTMLButtonElement, card: number, index: number) => void,
  ): HTMLButtonElement[] {
    for (const [card, node] of nodes) {
      if (cards.includes(card)) continue;
      node.remove();
      nodes.delete(card);
    }
    const known = new Set(nodes.values());
    const shown = cards.map((card, i) => {
      const node = nodes.get(card) ?? add(card);
      dress?.(node, card, i);
      if (root.children[i] !== node) root.insertBefore(node, root.children[i] ?? null);
      return node;
    });
    return shown.filter((node) => !known.has(node));
  }

  return {
    root,
    show,
    nodeOf: (card: number): HTMLButtonElement | undefined => nodes.get(card),
    /** Where a card lies now: ask before the redraw that takes it away. */
    placeOf: (card: number): DOMRect | undefined => nodes.get(card)?.getBoundingClientRect(),
  };
}

/** Gives an element those of these classes that hold, and takes the others away. */
export function mark(node: Element, classes: Record<string, boolean>): void {
  for (const [name, holds] of Object.entries(classes)) node.classList.toggle(name, holds);
}

/** Goes on when the last of these flights has ended or was broken off; at once when none flies. */
export function afterFlights(flights: (Animation | null)[], goOn: () => void): void {
  const last = flights.filter((flight) => flight !== null).pop();
  if (!last) goOn();
  else last.onfinish = last.oncancel = goOn;
}

/** The choice beside a cursor's, round and round; the first one when the cursor is on none. */
export function nextChoice(choices: number[], cursor: number, { key }: KeyboardEvent): number {
  const place = choices.indexOf(cursor);
  const step = key === "ArrowRight" ? 1 : choices.length - 1;
  return choices[place < 0 ? 0 : (place + step) % choices.length];
}

export const isSideways = ({ key }: KeyboardEvent): boolean =>
  key === "ArrowLeft" || key === "ArrowRight";
