import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { isOn } from "../input/pointers";
import { dealFrom } from "./first-deal";

/** Where and how a card lies on the table. */
export interface CardPlace {
  x: number; // its top left corner, in pixels of the board
  y: number;
  z: number; // its position in the stacking order of the board
  down?: boolean; // it shows its back
  turn?: number; // for cards that set off one after another: how many go before it
  strip?: number; // height in pixels of its face that shows above the next card of its column
  under?: boolean; // others cover it completely: it isn't drawn, or the shadows would add up
}

/** A card keeps its element for the whole game; a move only changes its place. */
interface CardNode {
  root: HTMLElement; // positioned by its translation, so that it glides to a new place
  // The sides are made when they first show. They fly, shake and turn, because the root's transform
  // is already in use.
  back: HTMLElement | null;
  face: HTMLElement | null;
  code: number; // of the face
  place: CardPlace;
  liesAt: number; // when a card that set off in turn will have come to rest
  index: number; // size of rank and suit in px; 0 for the table's default
  isMoving: boolean; // it is shown above the others until it has come to rest
  isHidden: boolean;
}

export interface CardTableOptions {
  /** The prefix of its class names: `kl` gives `kl-card` and `kl-slot` on `kl-board`. */
  prefix: string;
  /** What it is, for a screen reader. */
  label: string;
  /** The size of rank and suit on a card of this width, in pixels. */
  indexOn?(cardWidth: number): number;
}

/** How long a card moves, and after how long it has certainly come to rest. */
const MOVE_MS = 180;
const REST_MS = 220;

/** The delay between cards that set off one after another. */
const TURN_MS = 40;

/** A card's height relative to its width. */
const ASPECT = 1.4;

const MOVING_Z = 1000; // added to the `z` of a card that is moving
const HELD_Z = 3000; // the `z` of cards held by a finger

/** A board with playing cards. Its style is `card-table.css`. */
export function makeCardTable(options: CardTableOptions) {
  const { prefix, label, indexOn = (cardWidth) => 0.2 * cardWidth + 7 } = options;
  const { el } = Tavrin;
  const board = el("div", {
    class: `${prefix}-board tv-cardtable`,
    role: "application",
    "aria-label": label,
    dir: "ltr",
  });
  let cards: CardNode[] = [];
  let width = 0; // of a card, in pixels
  let resting = 0; // the timer of the last drawing

  function place(node: HTMLElement, { x, y }: { x: number; y: number }): void {
    node.style.transform = `translate(${x}px, ${y}px)`;
  }

  /** Adds the slot of a pile. `content` shows while the pile is empty. */
  function addSlot(name: string, content?: Node | string, kind?: string): HTMLElement {
    const look = `${prefix}-slot${kind ? ` ${prefix}-slot--${kind}` : ""}`;
    return board.appendChild(el("div", { class: look, role: "img", "aria-label": name }, content));
  }

  /** Replaces all cards, one for each face. They appear with the next drawing. */
  function build(faces: number[]): void {
    for (const { root } of cards) root.remove();
    cards = faces.map((code) => {
      const root = board.appendChild(el("div", { class: `${prefix}-card` }));
      const nowhere = { x: Number.NaN, y: Number.NaN, z: 0 };
      const still = { liesAt: 0, index: 0, isMoving: false, isHidden: false };
      return { root, back: null, face: null, code, place: nowhere, ...still };
    });
  }

  /** Moves every card to its place; with `still`, without animation. */
  function draw(places: CardPlace[], cardWidth: number, still = false): void {
    width = cardWidth;
    const largest = indexOn(width);
    const turnMs = Tavrin.ui.reduceMotion() ? 0 : Tavrin.cards.pace(TURN_MS);
    const restMs = Tavrin.cards.pace(REST_MS);
    const drawnAt = performance.now();
    board.style.setProperty("--cw", `${width}px`);
    board.style.setProperty("--index", `${largest}px`);
    board.style.setProperty("--move", `${Tavrin.cards.pace(MOVE_MS)}ms`);
    cards.forEach((card, i) => {
      const { root } = card;
      const before = card.place;
      const now = places[i];
      const hasMoved = before.x !== now.x || before.y !== now.y;
      card.isMoving = !still && (hasMoved || card.isMoving);
      card.place = now;
      if (now.turn !== undefined) {
        const wait = turnMs * now.turn;
        card.liesAt = drawnAt + wait + restMs;
        root.style.setProperty("--wait", `${wait}ms`);
      } else if (hasMoved) root.style.removeProperty("--wait");
      // rank and suit have to fit in the visible strip of a covered card, even if its column has
      // closed up
      const index = now.strip === undefined ? 0 : Math.min(largest, 0.93 * now.strip);
      if (index !== card.index) {
        card.index = index;
        root.style.setProperty("--index", index ? `${index}px` : "");
      }
      root.classList.toggle(`${prefix}-card--still`, still);
      root.classList.toggle(`${prefix}-card--down`, now.down === true);
      place(root, now);
      stack(card, still);
      const hasTurned = (before.down === true) !== (now.down === true);
      if (hasTurned && !still && !card.isHidden) root.classList.add(`${prefix}-flip`);
    });
    clearTimeout(resting);
    const lastAt = Math.max(drawnAt + restMs, ...cards.map(({ liesAt }) => liesAt));
    resting = window.setTimeout(rest, lastAt - drawnAt);
  }

  function rest(): void {
    for (const card of cards) {
      card.isMoving = false;
      stack(card, true);
    }
  }

  /**
   * A moving card passes above the others. One that ends below them stays visible until all rest:
   * those that will cover it may still be on their way.
   */
  function stack(card: CardNode, isAtRest: boolean): void {
    const { root, place, isMoving } = card;
    card.isHidden = place.under === true && (card.isHidden || isAtRest);
    root.style.zIndex = String(place.z + (isMoving ? MOVING_Z : 0));
    root.style.visibility = card.isHidden ? "hidden" : "";
    root.classList.toggle(`${prefix}-card--under`, place.under === true);
    root.style.pointerEvents = isMoving ? "none" : ""; // a finger reaches what is underneath
    if (card.isHidden) return;
    if (place.down) card.back ??= root.appendChild(Tavrin.cards.back());
    else card.face ??= root.appendChild(faceOf(card.code));
  }

  board.addEventListener("animationend", ({ target }) => {
    if (target instanceof Element) target.parentElement?.classList.remove(`${prefix}-flip`);
  });

  /**
   * Calls `draw` for taps on the stock, whether it is a card or the empty slot. A tap counts when
   * the finger lifts, since the swipe back to the menu may start there.
   */
  function onStock(slot: HTMLElement, stock: () => number[], draw: () => void): void {
    const isStock = (spot: Spot) => isOn(slot, spot) || stock().includes(cardAt(spot));
    let isPressed = false; // false when a card is dragged there from elsewhere
    board.addEventListener("pointerdown", (event) => (isPressed = isStock(event)));
    board.addEventListener("click", (event) => {
      const isSlot = event.target instanceof Node && slot.contains(event.target);
      // the click's target is the board if a card that was flying over the stock has left it since
      // the press
      if (isSlot || (isPressed && isStock(event))) draw();
    });
  }

  /** The card whose place is at a point of the window, whatever flies over it; -1 for none. */
  function cardAt({ clientX, clientY }: Spot): number {
    const { left, top } = board.getBoundingClientRect();
    const isThere = ({ place: { x, y, under } }: CardNode) =>
      !under &&
      Math.abs(clientX - left - x - width / 2) < width / 2 &&
      Math.abs(clientY - top - y - (ASPECT * width) / 2) < (ASPECT * width) / 2;
    return cards.reduce(
      (found, card, i) => (isThere(card) && !(cards[found]?.place.z > card.place.z) ? i : found),
      -1,
    );
  }

  return {
    board,
    prefix,
    addSlot,
    onStock,
    cardAt,
    place,
    build,
    draw,
    nodeOf: (card: number): HTMLElement => cards[card].root,
    /** Whether a card that set off in turn is still moving; without `card`, whether any is. */
    isDealing: (card?: number): boolean =>
      cards.some(({ liesAt }, i) => liesAt > performance.now() && i === (card ?? i)),
    placeOf: (card: number): CardPlace => cards[card].place,
    /** Deals cards from a pile, one after another. Those that end face up turn over in flight. */
    deal(order: number[], from: Element, { ms, gap }: { ms: number; gap: number }): void {
      const { ui } = Tavrin;
      if (ui.reduceMotion()) return;
      // a page that is loading shows its table first, with the cards still in the pile
      const dealt = order.map((card) => cards[card]);
      for (const { root } of dealt) root.hidden = true;
      ui.afterStart(() => {
        for (const { root } of dealt) root.hidden = false;
        const sides = dealt.flatMap(({ face, back, place }) => (place.down ? back : face) ?? []);
        dealFrom(from, sides, { ms, gap });
      });
    },
    /** Shows cards that follow a finger, at this distance from their places. */
    hold(held: number[], dx: number, dy: number): void {
      held.forEach((i, n) => {
        const { root, place: from } = cards[i];
        root.classList.add(`${prefix}-card--drag`);
        root.style.zIndex = String(HELD_Z + n);
        place(root, { x: from.x + dx, y: from.y + dy });
      });
    },
    letGo(held: number[]): void {
      for (const i of held) {
        cards[i].root.classList.remove(`${prefix}-card--drag`);
        cards[i].root.style.removeProperty("--wait"); // the delay of a dealt card
        cards[i].isMoving = true;
      }
    },
    shake: (card: number): void => Tavrin.ui.shake(cards[card].face),
    /** Shows or hides a card until the next drawing. */
    show(card: number, shown: boolean): void {
      cards[card].place = { ...cards[card].place, under: !shown };
      cards[card].isMoving = false;
      stack(cards[card], true);
    },
  };
}

/** A face whose suit stays visible above the next card; only court cards already have it there. */
function faceOf(card: number): HTMLElement {
  const { GLYPH, el, suit } = Tavrin.cards;
  const face = el(card);
  face.tabIndex = -1;
  if (!face.querySelector(".tv-pcard__mini")) {
    face.append(Tavrin.el("span", { class: "tv-pcard__mini", text: GLYPH[suit(card)] }));
  }
  return face;
}

export type CardTable = ReturnType<typeof makeCardTable>;
