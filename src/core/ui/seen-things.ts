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
 * What acts once on a double tap. `data-once` marks what the next press would undo, such as a lamp, and what
 * would go on to the next thing, such as a stock that deals whole rows; or a board of such things. What is
 * picked or switched on would be put back, or played.
 */
const ONCE = "[data-once], [aria-pressed=true], [aria-checked=true]";

const CONTROLS = "button, a[href], input, select, textarea, [role=button], [role=link]";
/** What takes a press: controls, and a game's area where it is none of these. All else is bare ground. */
const THINGS = `${CONTROLS}, canvas, .tv-scrim, .tv-toast, .tv-gamemain, ${ONCE}`;
/** Boards that tell their parts apart. */
const BOARDS = "[data-parts]";

/** A cell or a card, by its number or name. */
export type Part = number | string | null | undefined;

/** What a board tells of its parts. */
export interface Parts {
  /** What lies at a point of the window. */
  at(spot: Spot): Part;
  /** Whether that part acts once on a double tap; none does without it. */
  isOnce?(part: Part): boolean;
}

const partsOf = new WeakMap<Element, Parts>();

/** For a board whose elements don't tell what a press meets: its cells are drawn, or its cards fly. */
export function tellParts(board: Element, parts: Parts): void {
  board.toggleAttribute("data-parts", true);
  partsOf.set(board, parts);
}

export const ground = (): Element => document.documentElement;

const isMarked = (thing: Element): boolean => thing.closest(ONCE) !== null;

/** What a pointer meets. */
export function metBy(target: EventTarget | null, spot: Spot): Met {
  const node = target instanceof Element ? target : ground();
  const thing = node.closest(BOARDS) ?? node.closest(THINGS) ?? ground();
  const parts = partsOf.get(thing);
  const part = parts?.at(spot);
  return { thing, part, isOnce: isMarked(thing) || parts?.isOnce?.(part) === true };
}

/** What a key presses: the control that has the focus, or else the page. */
export function pressedBy({ target }: KeyboardEvent): Met {
  const thing = (target instanceof Element && target.closest(CONTROLS)) || ground();
  return { thing, isOnce: isMarked(thing) };
}

const lookOf = (thing: Element) =>
  [thing.tagName, thing.classList[0], thing.getAttribute("aria-label") ?? thing.textContent].join();

/** Whether both met the same thing, which may have been drawn anew in between. */
export const isSame = ({ thing, part }: Met, now: Met): boolean =>
  thing === now.thing
    ? part === now.part
    : !thing.isConnected && lookOf(thing) === lookOf(now.thing);
