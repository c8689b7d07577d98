import { Tavrin } from "../core/tavrin";

/** What the player is looking at, as far as it would be lost when the page is redrawn. */
export const place = {
  tab: "home",
  query: "", // in the search field
  month: "", // a day key in the calendar's month; empty for the current one
  day: "", // the key of the day whose challenges are listed
  scrolls: [] as number[], // the scroll position of each of `boxes`, in px
};

/** The page, and the elements that scroll by themselves. */
const boxes = () => [document.documentElement, Tavrin.$(".tv-pergame"), Tavrin.$(".tv-modal")];

/**
 * Their scroll positions, recorded while they scroll. If they were read when the page is left, the
 * browser would lay out the whole page again before it opens the game.
 */
const tops = new WeakMap<Element, number>();
document.addEventListener(
  "scroll",
  ({ target }) => {
    const box = target instanceof Element ? target : document.documentElement;
    tops.set(box, box.scrollTop);
  },
  { capture: true, passive: true },
);

export function noteScrolls(): void {
  place.scrolls = boxes().map((box) => (box && tops.get(box)) ?? 0);
}

export function scrollBack(): void {
  boxes().forEach((box, i) => {
    if (box) box.scrollTop = place.scrolls[i] ?? 0;
  });
}

/** Called when the player goes to the top of a tab. */
export function forgetPlace(): void {
  Object.assign(place, { query: "", month: "", scrolls: [] } satisfies Partial<typeof place>);
}

/** Stores the place, when the page is left or hidden. */
export function keepPlace(): void {
  noteScrolls();
  Tavrin.keepPlace(place);
}

/** Restores the place that the player comes back to. Returns false on any other start. */
export function recallPlace(): boolean {
  const kept = Tavrin.recallPlace();
  if (typeof kept !== "object" || !kept) return false;
  const { tab, query, month, day, scrolls } = kept as Record<string, unknown>;
  const text = (value: unknown) => (typeof value === "string" ? value : "");
  const dayKey = (value: unknown) => {
    const key = text(value);
    return key === Tavrin.dateKey(Tavrin.keyToDate(key)) ? key : "";
  };
  Object.assign(place, {
    tab: text(tab),
    query: text(query),
    month: dayKey(month),
    day: dayKey(day),
    scrolls: Array.isArray(scrolls) ? scrolls.map(Number) : [],
  } satisfies Partial<typeof place>);
  return true;
}
