import { Tavrin } from "../../core/tavrin";
import { followSize } from "../boards/follow-size";
import { dealBehindStart, dealFrom } from "./first-deal";
import { fitHand, type HandFit } from "./hand-fit";

export interface HandOptions {
  className: string;
  /** The hand's name for screen readers. */
  label: string;
  /** Called for a tap on a card, or for Enter on the cursor's card. */
  onTap(card: number, index: number): void;
  /** Called when an arrow key has moved the cursor to a card. */
  onCursor?(card: number): void;
  /** Makes a card's face, for a game with its own deck. */
  face?(card: number): HTMLButtonElement;
  /** The smallest fraction of a card's width that the next card may leave visible. */
  strip?: number;
}

interface Held {
  card: number;
  node: HTMLButtonElement;
  marks: string[]; // the classes that the last `show` gave it
}

/** Where a card lies: its left edge in pixels of the hand, in the back row or the front one. */
interface Place {
  card: number;
  left: number;
  isBack: boolean;
}

const FLIGHT_MS = 220;
/**
 * How long after cards have moved up a tap may still be meant for the card that was there before.
 */
const SETTLE_MS = 400;

/** A face that can be read from its left edge alone: the suit is on a line below the rank. */
export function cornerFace(card: number): HTMLButtonElement {
  const { cards, el } = Tavrin;
  const face = cards.el(card, "tv-pcard--corner");
  const suit = { class: "tv-pcard__mini", text: cards.GLYPH[cards.suit(card)] };
  const line = face.querySelector(".tv-pcard__mini") ?? el("span", suit);
  face.querySelector(".tv-pcard__r")?.append(line);
  return face;
}

/**
 * The player's cards, in a row that runs from left to right in every language. A card keeps its
 * element while it is in the hand, so a redraw doesn't interrupt a flight, a press or a drag.
 */
export function makeHand(options: HandOptions) {
  const { el, ui } = Tavrin;
  const { className, label, onTap, onCursor, face = cornerFace, strip } = options;
  const gauge = el("span", { class: "tv-hand__gauge" }); // as wide as a whole card
  const root = el("div", { class: `tv-hand ${className}`, role: "group", "aria-label": label });
  let held: Held[] = [];
  let cursor = -1;
  let places: Place[] = []; // as they are laid out now
  let before: Place[] = []; // as they were before cards last left the hand
  let movedAt = Number.NEGATIVE_INFINITY;

  root.append(gauge);
  followSize(root, layOut, true);

  function takeUp(card: number): Held {
    const entry = { card, node: face(card), marks: [] };
    entry.node.addEventListener("click", (event) => {
      if (isMeant(event, card)) onTap(card, held.indexOf(entry));
    });
    return entry;
  }

  /**
   * Whether a tap was meant for this card. When a card leaves by itself, its neighbour can slide
   * under a finger that is about to tap.
   */
  function isMeant({ detail, timeStamp, clientX }: MouseEvent, card: number): boolean {
    const from = before.find((place) => place.card === card);
    if (detail === 0 || !from || timeStamp - movedAt > SETTLE_MS) return true;
    const x = clientX - root.getBoundingClientRect().left;
    const under = before.filter(({ left, isBack }) => isBack === from.isBack && left <= x);
    return under.pop()?.card === card;
  }

  /** Shows these cards in this order. `marksOf` returns a card's classes; false is skipped. */
  function show(cards: number[], marksOf?: (card: number, index: number) => (string | false)[]) {
    const old = held;
    held = cards.map((card) => {
      const place = old.findIndex((entry) => entry.card === card);
      return place < 0 ? takeUp(card) : old.splice(place, 1)[0];
    });
    for (const { node } of old) node.remove();
    if (old.length > 0) {
      before = places;
      movedAt = performance.now();
    }
    const fit = measure(); // before new cards join: they are laid out once, in their final size
    held.forEach((entry, i) => {
      if (root.children[i] !== entry.node) insert(entry.node, i);
      entry.node.classList.remove(...entry.marks);
      entry.marks = (marksOf?.(entry.card, i) ?? []).filter((mark) => mark !== false);
      entry.node.classList.add(...entry.marks);
    });
    setCursor(cursor < held.length ? cursor : -1);
    layOut(fit);
  }

  function insert(node: HTMLElement, index: number): void {
    const wasHeld = node.parentNode === root;
    root.insertBefore(node, root.children[index]);
    if (wasHeld) void node.offsetLeft; // or it would jump to its new place instead of gliding
  }

  /** Returns null for an empty hand: there is no need to make the browser lay out the page. */
  function measure(): (HandFit & { room: number }) | null {
    if (!held.length) return null;
    const room = root.clientWidth || 360;
    return { room, ...fitHand(held.length, room, gauge.offsetWidth || 56, strip) };
  }

  function layOut(fit = measure()): void {
    if (!fit) return;
    const { room, width, step, perRow, rows } = fit;
    root.classList.toggle("tv-hand--rows", rows > 1);
    root.classList.toggle("tv-hand--tight", step < 0.62 * width);
    root.style.setProperty("--fit", `${width.toFixed(1)}px`);
    root.style.setProperty("--index", `${Math.min(0.3 * width, 0.72 * step).toFixed(1)}px`);
    places = held.map(({ card, node }, i) => {
      const inRow = i < perRow ? perRow : held.length - perRow;
      const start = (room - width - (inRow - 1) * step) / 2;
      const left = start + (i % perRow) * step;
      const isBack = rows > 1 && i < perRow;
      node.style.left = `${left.toFixed(1)}px`;
      node.classList.toggle("tv-hand__back", isBack);
      return { card, left, isBack };
    });
  }

  /** Moves the keyboard cursor to the card at an index; -1 removes it. */
  function setCursor(index: number): void {
    cursor = index;
    held.forEach(({ node }, i) => {
      node.classList.toggle("tv-hand__cursor", i === cursor);
    });
  }

  /** The left and right arrows move the cursor, wrapping around; Enter taps its card. */
  function useKey({ key }: KeyboardEvent): boolean {
    if (key === "Enter" && cursor >= 0) {
      onTap(held[cursor].card, cursor);
      return true;
    }
    const step = Number(key === "ArrowRight") - Number(key === "ArrowLeft");
    if (!step || !held.length) return false;
    setCursor(cursor < 0 ? 0 : (cursor + step + held.length) % held.length);
    onCursor?.(held[cursor].card);
    return true;
  }

  /** The element of a card; if the hand has several equal ones, the last. */
  const nodeOf = (card: number): HTMLButtonElement | undefined =>
    held.filter((entry) => entry.card === card).pop()?.node;

  return {
    root,
    show,
    useKey,
    cursor: () => cursor,
    setCursor,
    nodeOf,
    /**
     * Marks the card at an index as picked; -1 for none. The second tap of a double tap then leaves
     * it picked, and doesn't play it.
     */
    setPicked(index: number): void {
      held.forEach(({ node }, i) => {
        node.setAttribute("aria-pressed", String(i === index));
      });
    },
    /** The cards' elements from the left. */
    nodes: (): HTMLButtonElement[] => held.map(({ node }) => node),
    /** Where a card is now. Call it before the redraw that removes the card. */
    placeOf: (card: number): DOMRect | undefined => nodeOf(card)?.getBoundingClientRect(),
    /** Makes all cards fly in from an element, `gap` ms apart, turning face up. */
    dealIn(from: Element, gap: number): void {
      dealBehindStart(root, () => {
        const nodes = held.map(({ node }) => node);
        dealFrom(from, nodes, { ms: FLIGHT_MS, gap });
      });
    },
    /** Makes one new card fly in. */
    flyIn(card: number, from: Element, flip: boolean, delay = 0): void {
      ui.fly(nodeOf(card), from, { ms: FLIGHT_MS, delay, flip });
    },
    /** Shows that a card can't be played. */
    refuse(card: number): void {
      Tavrin.feedback("bad");
      ui.shake(nodeOf(card));
    },
  };
}

export type Hand = ReturnType<typeof makeHand>;
