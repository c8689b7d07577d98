import { Tavrin } from "../../core/tavrin";
import type { Box } from "../../core/ui/flights";

/** Makes a face a plain part of the table, which can't be tapped or focused. */
export function makeStill(face: HTMLButtonElement): HTMLButtonElement {
  face.disabled = true;
  face.tabIndex = -1;
  face.classList.add("tv-pcard--still");
  return face;
}

/** A stack of face-down cards, or its empty place. */
export function makeStack(className = "") {
  const back = Tavrin.cards.back();
  const root = Tavrin.el("span", { class: `tv-pile tv-stack ${className}` }, back);

  function show(cards: number): void {
    back.hidden = cards === 0;
    root.classList.toggle("tv-stack--deep", cards > 2);
  }

  return { root, back, show };
}

/** The stock as a button, with the number of its cards under it. `prefix` is the game's. */
export function makeStock(prefix: string, label: string, onclick: () => void) {
  const { el, num } = Tavrin;
  const stack = makeStack();
  const left = el("span", { class: `tv-stock__left ${prefix}-left` });
  const props = { class: `tv-stock ${prefix}-stock`, type: "button", "aria-label": label, onclick };
  const root = el("button", props, [stack.root, left]);
  root.toggleAttribute("data-once", true); // a double tap draws once

  function show(cards: number, isOpen: boolean): void {
    stack.show(cards);
    left.textContent = num(cards);
    root.disabled = !isOpen;
  }

  return { root, show, /** Where drawn cards come from. */ place: stack.root };
}

/** The top card, and the edges of two beneath it. */
const VISIBLE_DISCARDS = 3;

/**
 * The discard pile, face up. A card keeps its element while it is visible, so a redraw doesn't
 * interrupt its flight.
 */
export function makeDiscards(className: string, face = (card: number) => Tavrin.cards.el(card)) {
  const root = Tavrin.el("div", { class: `tv-pile ${className}` });
  let seen = new Map<string, HTMLElement>(); // by position in the pile and card

  function show(cards: number[]): void {
    const old = seen;
    seen = new Map();
    for (let i = Math.max(0, cards.length - VISIBLE_DISCARDS); i < cards.length; i++) {
      const key = `${i}:${cards[i]}`;
      const node = old.get(key) ?? root.appendChild(makeStill(face(cards[i])));
      const isCovered = i < cards.length - 1;
      old.delete(key);
      seen.set(key, node);
      node.style.zIndex = String(i);
      node.style.setProperty("--tilt", isCovered ? `${i % 2 ? 6 : -7}deg` : "0deg");
      node.setAttribute("aria-hidden", String(isCovered));
    }
    for (const node of old.values()) node.remove();
  }

  const top = (): HTMLElement | undefined => [...seen.values()].pop();

  return {
    root,
    show,
    top,
    /** Makes the top card fly in; `flip` turns it face up on its way. */
    flyIn(from: Element | Box | undefined, flip: boolean): void {
      Tavrin.ui.fly(top(), from, { ms: 240, flip });
    },
  };
}
