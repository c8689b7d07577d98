/** A point of the window, as events have it. */
export type Spot = Pick<MouseEvent, "clientX" | "clientY">;

/** What a press meets. */
export interface Met {
  thing: Element;
  /** The dialog in which it stands, or else the page. */
  sheet: Element;
  /** The second half of a double tap on it does nothing. */
  isOnce: boolean;
}

/**
 * What acts once. Marked is what would undo, confirm, spend, deal or draw once more with the second half of a
 * double tap, such as a hint that costs coins; or a board of such things. What is picked or switched on says so.
 * Where the mark has a number, a second half falls no further off than that, in pixels.
 */
const ONCE = "[data-once], [aria-pressed=true], [aria-checked=true], [aria-selected=true]";
const CONTROLS = "button, a[href], input, select, textarea, [role=button], [role=link]";
/** What takes a press: controls, and a game's area where it is none of these. All else is bare ground. */
const THINGS = `${CONTROLS}, canvas, .tv-scrim, .tv-toast, .tv-gamemain, ${ONCE}`;

export const isControl = (thing: Element): boolean => thing.matches(CONTROLS);

function met(target: EventTarget | null, things: string): Met {
  const page = document.documentElement;
  const thing = (target instanceof Element && target.closest(things)) || page;
  return {
    thing,
    sheet: thing.closest("[role=dialog]") ?? page,
    isOnce: thing.closest(ONCE) !== null,
  };
}

/** What a pointer meets. */
export const metBy = (target: EventTarget | null): Met => met(target, THINGS);

/** What a key presses: the control that has the focus. Without one the key is the game's. */
export const pressedBy = ({ target }: KeyboardEvent): Met => met(target, CONTROLS);

const lookOf = (thing: Element) =>
  [thing.tagName, thing.classList[0], thing.getAttribute("aria-label") ?? thing.textContent].join();

/** Whether both met the same thing, which may have been drawn anew in between. */
export const isSame = ({ thing }: Met, now: Met): boolean =>
  thing === now.thing || (!thing.isConnected && lookOf(thing) === lookOf(now.thing));
