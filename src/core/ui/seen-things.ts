/** A point in the window, by the properties that mouse and pointer events have. */
export type Spot = Pick<MouseEvent, "clientX" | "clientY">;

/** What a press hit. */
export interface Hit {
  thing: Element;
  /** The dialog that contains the thing, or else the page. */
  sheet: Element;
  /** Whether the second half of a double tap on it is ignored. */
  isOnce: boolean;
}

/**
 * Things that a double tap must press only once. `data-once` marks those on which a second press
 * would undo, confirm, buy, deal or draw again, such as a hint that costs coins, and boards full of
 * them. Its value, if any, is how far apart the two taps can be, in pixels. Options that are picked
 * or switched on need no mark: their ARIA state shows it.
 */
const ACTS_ONCE = "[data-once], [aria-pressed=true], [aria-checked=true], [aria-selected=true]";
const CONTROLS = "button, a[href], input, select, textarea, [role=button], [role=link]";
/** Whatever reacts to a press; `.tv-gamemain` stands for the game's area between its controls. */
const PRESSABLE = `${CONTROLS}, canvas, .tv-scrim, .tv-toast, .tv-gamemain, ${ACTS_ONCE}`;

export const isControl = (thing: Element): boolean => thing.matches(CONTROLS);

function hitAmong(things: string, target: EventTarget | null): Hit {
  const page = document.documentElement;
  const thing = (target instanceof Element && target.closest(things)) || page;
  return {
    thing,
    sheet: thing.closest("[role=dialog]") ?? page,
    isOnce: thing.closest(ACTS_ONCE) !== null,
  };
}

/** What a pointer hit. */
export const hitByPointer = (target: EventTarget | null): Hit => hitAmong(PRESSABLE, target);

/** The focused control, which the key presses; the page when the key is meant for the game. */
export const hitByKey = ({ target }: KeyboardEvent): Hit => hitAmong(CONTROLS, target);

const lookOf = (thing: Element) =>
  [thing.tagName, thing.classList[0], thing.getAttribute("aria-label") ?? thing.textContent].join();

/** Whether both presses hit the same thing, which may have been redrawn in between. */
export const isSame = ({ thing }: Hit, now: Hit): boolean =>
  thing === now.thing || (!thing.isConnected && lookOf(thing) === lookOf(now.thing));
