import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { isOn } from "../input/pointers";

/** Where a card lies on the table, and how. */
export interface CardPlace {
  x: number; // its left upper corner, in pixels of the board
  y: number;
  z: number; // its height among all that lies on the board
  down?: boolean; // it shows its back
  turn?: number; // so many cards set off before it, one after another
  strip?: number; // so many pixels of its face show above the next card of its column
  under?: boolean; // others cover it: it is not drawn, or their shadows would add up
}

/** A card keeps its element for the whole game; a step of play only moves it. */
interface CardNode {
  root: HTMLElement; // placed by its translation, and so it glides to a new place
  // The sides are made when they first show. They fly, shake and turn: the root's translation is taken.
  back: HTMLElement | null;
  face: HTMLElement | null;
  code: number; // of the face
  place: CardPlace;
  liesAt: number; // when a card that was dealt in turn will have come to rest
  index: number; // px, of rank and suit; 0 for the table's
  moved: boolean; // it lies above the others until it has come to rest
  hidden: boolean;
}

export interface CardTableOptions {
  /** Begins the names of its classes: `kl` makes `kl-card` and `kl-slot` on `kl-board`. */
  prefix: string;
  /** What it is, for a screen reader. */
  label: string;
  /** The size of rank and suit on a card of that width, in pixels. */
  indexOn?(cardWidth: number): number;
}

/** The time of a card on its way, and until it has come to rest for certain. */
const MOVE_MS = 180;
const REST_MS = 220;

/** From one card to the next of those that set off in turn. */
const TURN_MS = 40;

/** A card's height, in widths. */
const HEIGHT = 1.4;

/** Heights over those of resting cards. */
const MOVING = 1000;
const HELD = 3000;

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

  /** Adds the place of a pile, with what it shows while it is empty. */
  function addSlot(name: string, content?: Node | string, kind?: string): HTMLElement {
    const look = `${prefix}-slot${kind ? ` ${prefix}-slot--${kind}` : ""}`;
    return board.appendChild(el("div", { class: look, role: "img", "aria-label": name }, content));
  }

  /** Makes the cards anew, one for each face. They show with the next drawing. */
  function build(faces: number[]): void {
    for (const { root } of cards) root.remove();
    cards = faces.map((code) => {
      const root = board.appendChild(el("div", { class: `${prefix}-card` }));
      const nowhere = { x: Number.NaN, y: Number.NaN, z: 0 };
      const still = { liesAt: 0, index: 0, moved: false, hidden: false };
      return { root, back: null, face: null, code, place: nowhere, ...still };
    });
  }

  /** Brings every card to its place. `still` ones are there at once. */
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
      const moves = before.x !== now.x || before.y !== now.y;
      card.moved = !still && (moves || card.moved);
      card.place = now;
      if (now.turn !== undefined) {
        const wait = turnMs * now.turn;
        card.liesAt = drawnAt + wait + restMs;
        root.style.setProperty("--wait", `${wait}ms`);
      } else if (moves) root.style.removeProperty("--wait");
      // rank and suit stay within what shows of a covered card, also in a column that has closed up
      const index = now.strip === undefined ? 0 : Math.min(largest, 0.93 * now.strip);
      if (index !== card.index) {
        card.index = index;
        root.style.setProperty("--index", index ? `${index}px` : "");
      }
      root.classList.toggle(`${prefix}-card--still`, still);
      root.classList.toggle(`${prefix}-card--down`, now.down === true);
      place(root, now);
      stack(card);
      if (now.down) root.classList.remove(`${prefix}-flip`);
      else if (before.down && !still && !card.hidden) root.classList.add(`${prefix}-flip`);
    });
    clearTimeout(resting);
    const lastAt = Math.max(drawnAt + restMs, ...cards.map(({ liesAt }) => liesAt));
    resting = window.setTimeout(rest, lastAt - drawnAt);
  }

  function rest(): void {
    for (const card of cards) {
      card.moved = false;
      stack(card);
    }
  }

  /** A card that moves passes above the others, and stays in sight even if it ends under them. */
  function stack(card: CardNode): void {
    const { root, place, moved } = card;
    card.hidden = place.under === true && (card.hidden || !moved);
    root.style.zIndex = String(place.z + (moved ? MOVING : 0));
    root.style.visibility = card.hidden ? "hidden" : "";
    root.style.pointerEvents = moved ? "none" : ""; // a finger meets what lies beneath
    if (card.hidden) return;
    if (place.down) card.back ??= root.appendChild(Tavrin.cards.back());
    else card.face ??= root.appendChild(faceOf(card.code));
  }

  board.addEventListener("animationend", ({ target }) => {
    if (target instanceof Element) target.parentElement?.classList.remove(`${prefix}-flip`);
  });

  /**
   * Tells of taps on the stock, be it a card or the empty slot, as the finger lifts: the swipe back to
   * the menu may begin there.
   */
  function onStock(slot: HTMLElement, stock: () => number[], draw: () => void): void {
    const isStock = (spot: Spot) => isOn(slot, spot) || stock().includes(cardAt(spot));
    let isPressed = false; // a card that was carried there began elsewhere
    board.addEventListener("pointerdown", (event) => (isPressed = isStock(event)));
    board.addEventListener("click", (event) => {
      const isSlot = event.target instanceof Node && slot.contains(event.target);
      // a click is the board's own where a card that flew over the stock has left it meanwhile
      if (isSlot || (isPressed && isStock(event))) draw();
    });
  }

  /** The card that belongs to a point of the window, whatever flies over it; -1 for none. */
  function cardAt({ clientX, clientY }: Spot): number {
    const { left, top } = board.getBoundingClientRect();
    const isThere = ({ place: { x, y, under } }: CardNode) =>
      !under &&
      Math.abs(clientX - left - x - width / 2) < width / 2 &&
      Math.abs(clientY - top - y - (HEIGHT * width) / 2) < (HEIGHT * width) / 2;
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
    /** Whether a card that was dealt in turn is on its way; any of them, if none is named. */
    isDealing: (card?: number): boolean =>
      cards.some(({ liesAt }, i) => liesAt > performance.now() && i === (card ?? i)),
    placeOf: (card: number): CardPlace => cards[card].place,
    /** Lets cards come from a pile, one after another; those that lie face up turn on their way. */
    deal(order: number[], from: Element, { ms, gap }: { ms: number; gap: number }): void {
      const { ui } = Tavrin;
      if (ui.reduceMotion()) return;
      // a page that starts shows its table first, with the cards still in the pile
      const dealt = order.map((card) => cards[card]);
      for (const { root } of dealt) root.hidden = true;
      ui.afterStart(() => {
        for (const { root } of dealt) root.hidden = false;
        dealt.forEach(({ face, back, place }, n) => {
          const flip = !place.down;
          ui.fly(flip ? face : back, from, { ms, delay: n * gap, flip });
        });
      });
    },
    /** Carries cards along with a finger, that far from their places. */
    hold(held: number[], dx: number, dy: number): void {
      held.forEach((i, n) => {
        const { root, place: from } = cards[i];
        root.classList.add(`${prefix}-card--drag`);
        root.style.zIndex = String(HELD + n);
        place(root, { x: from.x + dx, y: from.y + dy });
      });
    },
    letGo(held: number[]): void {
      for (const i of held) {
        cards[i].root.classList.remove(`${prefix}-card--drag`);
        cards[i].root.style.removeProperty("--wait"); // its turn is over
        cards[i].moved = true;
      }
    },
    shake: (card: number): void => Tavrin.ui.shake(cards[card].face),
    /** Shows or hides a card until the next drawing. */
    show(card: number, shown: boolean): void {
      cards[card].place = { ...cards[card].place, under: !shown };
      cards[card].moved = false;
      stack(cards[card]);
    },
  };
}

/** A face whose suit shows above the card that lies on it; only court cards have it there already. */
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
