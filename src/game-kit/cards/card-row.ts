import { Tavrin } from "../../core/tavrin";

/**
 * Face-up cards side by side, laid out by the game's style. A card keeps its element while it is in
 * the row, so a redraw doesn't interrupt a flight or a press. Without `onTap` the cards can't be
 * tapped.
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

  /** Shows these cards in this order; `dress` can mark each of them. Returns the new elements. */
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
    /** Where a card is now. Call it before the redraw that removes the card. */
    placeOf: (card: number): DOMRect | undefined => nodes.get(card)?.getBoundingClientRect(),
  };
}

/** Sets an element's classes: true adds one, false removes it. */
export function setClasses(node: Element, classes: Record<string, boolean>): void {
  for (const [name, isOn] of Object.entries(classes)) node.classList.toggle(name, isOn);
}

/**
 * Calls `goOn` when the last of these flights has ended or was cancelled; at once if there is none.
 */
export function afterFlights(flights: (Animation | null)[], goOn: () => void): void {
  const last = flights.filter((flight) => flight !== null).pop();
  if (!last) goOn();
  else last.onfinish = last.oncancel = goOn;
}

/**
 * The choice next to the cursor, in the direction of an arrow key and wrapping around. If the
 * cursor isn't on a choice, the first one.
 */
export function nextChoice(choices: number[], cursor: number, { key }: KeyboardEvent): number {
  const place = choices.indexOf(cursor);
  const step = key === "ArrowRight" ? 1 : choices.length - 1;
  return choices[place < 0 ? 0 : (place + step) % choices.length];
}

export const isSideways = ({ key }: KeyboardEvent): boolean =>
  key === "ArrowLeft" || key === "ArrowRight";
