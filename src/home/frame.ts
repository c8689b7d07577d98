/**
 * The shell of the home page: one tab at a time above the navigation bar.
 *
 * A tab is a module with a function that draws it, which is listed in `page.ts`:
 *
 *     export function viewLeague(): HTMLElement {
 *       return tabPage(tabHead(Tavrin.t("league")), [tierCard(), seasonTable()]);
 *     }
 *
 * The function has no parameters: each time it is called, it reads `Tavrin`, and `GAMES` of
 * `catalogue.ts`. Whatever has to survive a redraw, it stores in `place.ts`. It returns a new
 * element, made by `tabPage` of `pieces.ts`, which also has the elements that several tabs share.
 *
 * A tab may call `render()` to be redrawn from the top, `render(true)` to be redrawn at the current
 * scroll position, and `goGame(game)` to open a game. A control that changes only a part of the tab
 * redraws only that part.
 */
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";
import { keepFocus } from "./focus";
import { forgetPlace, noteScrolls, place, scrollBack } from "./place";

export interface Tab {
  id: string;
  icon: IconName;
  label: string; // text key
  view(): HTMLElement;
}

let tabs: readonly Tab[] = [];
let drawnOn = ""; // day key of the last drawing; empty before the first one

/** The day that the page shows as today. */
export const shownDay = (): string => drawnOn;

/**
 * Whether the page hasn't been drawn yet, or is being drawn for the first time. Elements fade in, so
 * they can't be seen in that first frame.
 */
export const isStarting = (): boolean => drawnOn === "";

/** Sets the tabs, in the order of the navigation bar. The page opens on the first one. */
export function setTabs(list: readonly Tab[]): void {
  tabs = list;
}

/** Redraws the current tab, from the top or, with `keep`, at the current scroll position. */
export function render(keep = false): void {
  if (keep) noteScrolls();
  else forgetPlace();
  draw(keep);
}

/** Draws the page as the player left it. */
export const resume = (): void => draw(true);

/** Draws the current tab. `still` shows it at once, without its elements fading in. */
function draw(still: boolean): void {
  const app = Tavrin.$("#app");
  const nav = Tavrin.$("#navIn");
  const current = tabs.find(({ id }) => id === place.tab) ?? tabs[0];
  if (!app || !nav || !current) return;
  place.tab = current.id;
  const today = Tavrin.dateKey();
  if (still) drawnOn = today; // not "starting": everything can be seen in the first frame
  keepFocus(() => {
    app.textContent = "";
    app.classList.toggle("tv-still", still);
    app.appendChild(current.view());
    nav.textContent = "";
    nav.append(...tabs.map(navButton));
    Tavrin.ui.refreshCoins();
    scrollBack();
  });
  drawnOn = today;
  Tavrin.achievements.announceAwards(); // drawing the League tab may have earned some
}

function navButton({ id, icon, label }: Tab): HTMLElement {
  const open = () => {
    if (id === place.tab) {
      window.scrollTo({ top: 0, behavior: Tavrin.ui.reduceMotion() ? "auto" : "smooth" });
      return;
    }
    place.tab = id;
    Tavrin.feedback("select");
    render();
  };
  const props = {
    class: "tv-nav__item",
    role: "tab",
    "aria-selected": String(id === place.tab),
    onclick: open,
  };
  return Tavrin.el("button", props, [
    Tavrin.icon(icon, 24),
    Tavrin.el("span", { text: Tavrin.t(label) }),
  ]);
}

/** Opens a game, or its challenge of a day if a day key is given. */
export function goGame(game: GameEntry, day?: string): void {
  Tavrin.markNav();
  Tavrin.feedback("tap");
  const address = day ? `${game.path}?daily=${day}` : game.path;
  setTimeout(() => {
    location.href = address; // delayed, so that the tap is seen and felt first
  }, 90);
}
