/** A point of the window, as events have it. */
export type Spot = Pick<MouseEvent, "clientX" | "clientY">;

/** What a press meets. */
export interface Met {
  thing: Element;
  /** The second half of a double tap on it does nothing. */
  isOnce: boolean;
}

/**
 * What acts once. Marked is what would undo, confirm, spend, deal or draw once more with the second half of a
 * double tap, such as a hint that costs coins; or a board of such things. What is picked or switched on says so.
 */
const ONCE = "[data-once], [aria-pressed=true], [aria-checked=true], [aria-selected=true]";
const CONTROLS = "button, a[href], input, select, textarea, [role=button], [role=link]";
/** What takes a press: controls, and a game's area where it is none of these. All else is bare ground. */
const THINGS = `${CONTROLS}, canvas, .tv-scrim, .tv-toast, .tv-gamemain, ${ONCE}`;
/** Where a game's keys act while no control has the focus. */
const BOARD = ".tv-gamemain [data-once]";

export const isControl = (thing: Element): boolean => thing.matches(CONTROLS);

function met(thing: Element | null): Met {
  return { thing: thing ?? document.documentElement, isOnce: thing?.closest(ONCE) != null };
}

/** What a pointer meets. */
export const metBy = (target: EventTarget | null): Met =>
  met(target instanceof Element ? target.closest(THINGS) : null);

/** What a key presses: the control that has the focus, or else the board. */
export const pressedBy = ({ target }: KeyboardEvent): Met =>
  met((target instanceof Element && target.closest(CONTROLS)) || document.querySelector(BOARD));

const lookOf = (thing: Element) =>
  [thing.tagName, thing.classList[0], thing.getAttribute("aria-label") ?? thing.textContent].join();

/** Whether both met the same thing, which may have been drawn anew in between. */
export const isSame = ({ thing }: Met, now: Met): boolean =>
  thing === now.thing || (!thing.isConnected && lookOf(thing) === lookOf(now.thing));
