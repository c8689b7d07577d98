/**
 * Marks what acts once on a double tap: what looks the same after each press and isn't, such as a stock
 * that deals whole rows, or what the next press would undo, such as a lamp; or a board of such things.
 */
const ONCE = "[data-once]";

/** Whether the second half of a double tap on it does nothing. */
export const actsOnce = (thing: Element): boolean => thing.closest(ONCE) !== null;

/** What takes a press: controls, and a game's area where it is none of these. All else is bare ground. */
const THINGS = `button, a[href], input, select, textarea, canvas, [role=button], .tv-scrim, .tv-toast, .tv-gamemain, ${ONCE}`;

export const ground = (): Element => document.documentElement;

export const thingAt = (target: EventTarget | null): Element =>
  (target instanceof Element && target.closest(THINGS)) || ground();

/** What another press on a button would do, as far as its name says it; other things keep their place. */
const nameOf = (thing: Element): string =>
  thing.matches("button, a, [role=button]")
    ? (thing.getAttribute("aria-label") ?? thing.textContent ?? "")
    : "";

const SWITCHES = ["aria-pressed", "aria-checked", "aria-selected"];

/**
 * Another press might do something else if it changes. A count may: "Hint (3)" is still that hint. The
 * mark belongs to it, since the first half of a double tap may take it away.
 */
export const stateOf = (thing: Element): string =>
  [
    actsOnce(thing),
    nameOf(thing).replace(/[\p{N}\s]/gu, ""),
    ...SWITCHES.map((name) => thing.getAttribute(name)),
  ].join();

/** Whether `now` is the thing that was `before`, or that thing drawn anew. */
export const isSame = (before: Element, now: Element): boolean =>
  before === now ||
  (!before.isConnected &&
    before.tagName === now.tagName &&
    before.classList[0] === now.classList[0] &&
    nameOf(before) === nameOf(now));
