/**
 * Marks what looks the same after each press and isn't, such as a stock that deals whole rows, or what
 * the next press would undo, such as a lamp; or a board of such things.
 */
const ONCE = "[data-once]";

/** Whether the second half of a double tap on it does nothing. */
export const actsOnce = (thing: Element): boolean => thing.closest(ONCE) !== null;

/** What takes a press by itself. All else is the ground on which these stand. */
const CONTROLS = `button, a[href], input, select, textarea, canvas, [role=button], .tv-scrim, .tv-toast, ${ONCE}`;

/**
 * What lies round a press is looked up where these lines cross, in pixels from it: so nothing is
 * missed that is 20 pixels wide and within reach of a second tap.
 */
const LINES = [-30, -10, 10, 30];

/** What a press met, and what lay round it. */
export interface Sight {
  x: number;
  y: number;
  met: Element;
  state: string; // of what it met
  boxes: Map<Element, Box>; // of all that was seen
}

type Box = Pick<DOMRect, "left" | "top" | "right" | "bottom">;

const EVERYWHERE = { left: -Infinity, top: -Infinity, right: Infinity, bottom: Infinity };

const ground = (): Element => document.documentElement;

export const thingAt = (target: EventTarget | null): Element =>
  (target instanceof Element && target.closest(CONTROLS)) || ground();

const boxOf = (thing: Element): Box =>
  thing === ground() ? EVERYWHERE : thing.getBoundingClientRect();

/** Counts may change from tap to tap: "Hint (3)" is still that hint. */
const withoutCounts = (text: string | null) => (text ?? "").replace(/[\p{N}\s]/gu, "");

const wordsOn = (thing: Element) =>
  thing.matches("button, a, [role=button]") ? withoutCounts(thing.textContent) : "";

const nameOf = (thing: Element) =>
  withoutCounts(thing.getAttribute("aria-label")) || wordsOn(thing);

const SWITCHES = ["aria-pressed", "aria-checked", "aria-selected"];

/** What another press would do: a button may say something else now, or would be switched back. */
export const stateOf = (thing: Element): string =>
  [wordsOn(thing), ...SWITCHES.map((name) => thing.getAttribute(name))].join();

/** Whether `now` is the thing that was `before`, or that thing drawn anew. */
export const isSame = (before: Element, now: Element): boolean =>
  before === now ||
  (!before.isConnected &&
    before.tagName === now.tagName &&
    before.classList[0] === now.classList[0] &&
    nameOf(before) === nameOf(now));

/** Call it before the page answers the press. */
export function look({ target, clientX: x, clientY: y }: MouseEvent): Sight {
  const met = thingAt(target);
  const boxes = new Map([[met, boxOf(met)]]);
  for (const dx of LINES) {
    for (const dy of LINES) {
      const thing = thingAt(document.elementFromPoint(x + dx, y + dy));
      if (!boxes.has(thing)) boxes.set(thing, boxOf(thing));
    }
  }
  return { x, y, met, state: stateOf(met), boxes };
}

/**
 * Whether what a press meets now is what the earlier one met, or lay in this place by then. `inRow`:
 * nothing else was pressed between the two.
 */
export function wasThere(
  sight: Sight,
  { target, clientX: x, clientY: y }: MouseEvent,
  inRow = true,
): boolean {
  const { met, state, boxes } = sight;
  const thing = thingAt(target);
  if (isSame(met, thing)) return stateOf(thing) === state && !(inRow && actsOnce(thing));
  const covers = (box: Box | undefined) =>
    box !== undefined && x >= box.left && x <= box.right && y >= box.top && y <= box.bottom;
  const [seen] = Array.from(boxes.keys()).filter((one) => isSame(one, thing));
  if (!seen || !covers(boxes.get(seen))) return false;
  // it may have lain beneath what the earlier press met, and is bare now
  const isBared = () => !isSame(met, thingAt(document.elementFromPoint(sight.x, sight.y)));
  return !covers(boxes.get(met)) || !isBared();
}
