/** A point of the window, as events have it. */
export type Spot = Pick<MouseEvent, "clientX" | "clientY">;

/** What a press meets. */
export interface Met {
  thing: Element;
  part?: Part;
  /** The second half of a double tap on it does nothing. */
  isOnce: boolean;
}

/**
 * Marks what would spend, deal or draw once more with the second half of a double tap, such as a hint that
 * costs coins; or a board of such things.
 */
const ONCE = "[data-once]";
/** What is picked or switched on. To a hand it is another thing than before: a press would put it back. */
const ON = "[aria-pressed=true], [aria-checked=true], [aria-selected=true]";

const CONTROLS = "button, a[href], input, select, textarea, [role=button], [role=link]";
/** What takes a press: controls, and a game's area where it is none of these. All else is bare ground. */
const THINGS = `${CONTROLS}, canvas, .tv-scrim, .tv-toast, .tv-gamemain, ${ONCE}, ${ON}`;
/** Boards that tell their parts apart. */
const BOARDS = "[data-parts]";

/** A cell or a card, by its number or name; for other things, whether they are on. */
export type Part = number | string | boolean | null | undefined;

const partsOf = new WeakMap<Element, (spot: Spot) => Part>();

/**
 * For a board whose elements don't tell what a press meets: its cells are drawn, or its cards fly. `at` names
 * what lies at a point of the window. What is picked there, or only shown yet, has another name.
 */
export function tellParts(board: Element, at: (spot: Spot) => Part): void {
  board.toggleAttribute("data-parts", true);
  partsOf.set(board, at);
}

export const ground = (): Element => document.documentElement;

const isOnce = (thing: Element): boolean => thing.closest(ONCE) !== null;

/** What a pointer meets. */
export function metBy(target: EventTarget | null, spot: Spot): Met {
  const node = target instanceof Element ? target : ground();
  const thing = node.closest(BOARDS) ?? node.closest(THINGS) ?? ground();
  const partAt = partsOf.get(thing);
  return { thing, part: partAt ? partAt(spot) : thing.matches(ON), isOnce: isOnce(thing) };
}

/** What a key presses: the control that has the focus, or else the page. */
export function pressedBy({ target }: KeyboardEvent): Met {
  const thing = (target instanceof Element && target.closest(CONTROLS)) || ground();
  return { thing, isOnce: isOnce(thing) };
}

const lookOf = (thing: Element) =>
  [thing.tagName, thing.classList[0], thing.getAttribute("aria-label") ?? thing.textContent].join();

/** Whether both met the same thing, which may have been drawn anew in between. */
export const isSame = ({ thing, part }: Met, now: Met): boolean =>
  part === now.part &&
  (thing === now.thing || (!thing.isConnected && lookOf(thing) === lookOf(now.thing)));
