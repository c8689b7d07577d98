import { Tavrin } from "../../core/tavrin";
import { followSize } from "../boards/follow-size";
import { dealBehindStart } from "./first-deal";
import { fitHand, type HandFit } from "./hand-fit";

export interface HandOptions {
  className: string;
  /** Names the hand to a screen reader. */
  label: string;
  /** A tap on a card, or Enter on the cursor's. */
  onTap(card: number, index: number): void;
  /** An arrow key has moved the cursor onto a card. */
  onCursor?(card: number): void;
  /** Draws the cards of a deck of the game's own. */
  face?(card: number): HTMLButtonElement;
  /** The least share of a card's width that the next one leaves in view. */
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
/** So long after cards have moved up a tap may still be meant for what lay there before, in ms. */
const SETTLE_MS = 400;

/** A face whose left edge alone tells the card: the suit is a second line under the index. */
export function cornerFace(card: number): HTMLButtonElement {
  const { cards, el } = Tavrin;
  const face = cards.el(card, "tv-pcard--corner");
  const suit = { class: "tv-pcard__mini", text: cards.GLYPH[cards.suit(card)] };
  const line = face.querySelector(".tv-pcard__mini") ?? el("span", suit);
  face.querySelector(".tv-pcard__r")?.append(line);
  return face;
}

/**
 * The player's cards in a row that runs from the left in every language. A card keeps its element
 * while it is held, so a redraw breaks off no flight, press or drag.
 */
export function makeHand(options: HandOptions) {
  const { el, ui } = Tavrin;
  const { className, label, onTap, onCursor, face = cornerFace, strip } = options;
  const gauge = el("span", { class: "tv-hand__gauge" }); // as wide as a card may be
  const root = el("div", { class: `tv-hand ${className}`, role: "group", "aria-label": label });
  let held: Held[] = [];
  let cursor = -1;
  let places: Place[] = []; // as they are laid out now
  let before: Place[] = []; // until the last card came or went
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

  /** A card that leaves by itself lets its neighbour slide under a finger that is on its way. */
  function isMeant({ detail, timeStamp, clientX }: MouseEvent, card: number): boolean {
    const from = before.find((place) => place.card === card);
    if (detail === 0 || !from || timeStamp - movedAt > SETTLE_MS) return true;
    const x = clientX - root.getBoundingClientRect().left;
    const under = before.filter(({ left, isBack }) => isBack === from.isBack && left <= x);
    return under.pop()?.card === card;
  }

  /** Shows these cards in this order. `marksOf` gives a card's classes; false ones are skipped. */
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

  /** Null for an empty hand, which is not worth laying out the page for. */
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

  /** Puts the keys' cursor on the card at an index; -1 takes it away. */
  function setCursor(index: number): void {
    cursor = index;
    held.forEach(({ node }, i) => {
      node.classList.toggle("tv-hand__cursor", i === cursor);
    });
  }

  /** The left and right arrows move the cursor, round and round; Enter taps its card. */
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

  /** The element of a card; of equal cards the last one. */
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
     * Says which card is picked, by its index; -1 for none. The second half of a double tap then leaves
     * it picked, and does not play it.
     */
    setPicked(index: number): void {
      held.forEach(({ node }, i) => {
        node.setAttribute("aria-pressed", String(i === index));
      });
    },
    /** The cards' elements from the left. */
    nodes: (): HTMLButtonElement[] => held.map(({ node }) => node),
    /** Where a card lies now: ask before the redraw that takes it away. */
    placeOf: (card: number): DOMRect | undefined => nodeOf(card)?.getBoundingClientRect(),
    /** Lets all the cards fly in from a place, `gap` ms apart, turning face up. */
    dealIn(from: Element, gap: number): void {
      dealBehindStart(root, () => {
        held.forEach(({ node }, i) => {
          ui.fly(node, from, { ms: FLIGHT_MS, delay: i * gap, flip: true });
        });
      });
    },
    /** Lets one new card fly in. */
    flyIn(card: number, from: Element, flip: boolean, delay = 0): void {
      ui.fly(nodeOf(card), from, { ms: FLIGHT_MS, delay, flip });
    },
    /** Says that a card can't be played. */
    refuse(card: number): void {
      Tavrin.feedback("bad");
      ui.shake(nodeOf(card));
    },
  };
}

export type Hand = ReturnType<typeof makeHand>;
