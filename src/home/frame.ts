/**
 * The frame of the home page: one tab at a time above the navigation bar.
 *
 * A tab is one module with one function that draws it, named in the table of `page.ts`:
 *
 *     export function viewLeague(): HTMLElement {
 *       return tabPage(tabHead(Tavrin.t("league")), [tierCard(), seasonTable()]);
 *     }
 *
 * It gets nothing handed in: it reads `Tavrin`, and `GAMES` of `catalogue.ts`, afresh whenever it
 * is drawn. What the player would miss in the next drawing, it notes in `place.ts`. It gives a new
 * element, made by `tabPage` of `pieces.ts`, where the parts that tabs share lie too.
 *
 * While it is shown it may call `render()` to be drawn anew from the top, `render(true)` to be drawn
 * anew where the player stands, and `goGame(game)` to open a game. A control that changes a part of
 * the tab redraws that part alone.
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
let drawnOn = ""; // a day key; empty before the first drawing

/** The day that the page shows as today. */
export const shownDay = (): string => drawnOn;

/** Whether the player waits for the page's first frame, in which nothing can be seen yet. */
export const isStarting = (): boolean => drawnOn === "";

/** Hands in the tabs, in the order of the navigation bar. The first is the one a page opens on. */
export function setTabs(list: readonly Tab[]): void {
  tabs = list;
}

/** Draws the current tab afresh, from the top or where the player stands. */
export function render(keep = false): void {
  if (keep) noteScrolls();
  else forgetPlace();
  draw(keep);
}

/** Draws the page as the player left it. */
export const resume = (): void => draw(true);

/** What is there already does not come in again: `still` shows it at once. */
function draw(still: boolean): void {
  const app = Tavrin.$("#app");
  const nav = Tavrin.$("#navIn");
  const current = tabs.find(({ id }) => id === place.tab) ?? tabs[0];
  if (!app || !nav || !current) return;
  place.tab = current.id;
  const today = Tavrin.dateKey();
  if (still) drawnOn = today; // so its first frame is worth filling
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
  Tavrin.achievements.tellNews(); // the League tab may have earned some just now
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

/** Opens a game, with the challenge of a day when its key is given. */
export function goGame(game: GameEntry, day?: string): void {
  Tavrin.markNav();
  Tavrin.feedback("tap");
  const address = day ? `${game.path}?daily=${day}` : game.path;
  setTimeout(() => {
    location.href = address; // the tap is seen and felt first
  }, 90);
}
