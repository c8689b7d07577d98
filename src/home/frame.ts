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
 * is drawn, and keeps no state between two drawings that the player would miss. It gives a new
 * element, made by `tabPage` of `pieces.ts`, where the parts that tabs share lie too.
 *
 * While it is shown it may call `render()` to be drawn anew from the top, `render(true)` to be drawn
 * anew where the player stands, and `goGame(game)` to open a game. A control that changes a part of
 * the tab redraws that part alone.
 */
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";

export interface Tab {
  id: string;
  icon: IconName;
  label: string; // text key
  view(): HTMLElement;
}

let tabs: readonly Tab[] = [];
let tab = "home";
let isDrawn = false;

/** Whether the page is being drawn for the first time: the player waits for that frame. */
export const isStarting = (): boolean => !isDrawn;

/** Hands in the tabs, in the order of the navigation bar. The first is the one a page opens on. */
export function setTabs(list: readonly Tab[]): void {
  tabs = list;
}

/** Draws the current tab afresh, from the top or where the page is scrolled to. */
export function render(keep = false): void {
  const app = Tavrin.$("#app");
  const current = tabs.find(({ id }) => id === tab) ?? tabs[0];
  if (!app || !current) return;
  const scroll = keep ? window.scrollY : 0;
  app.textContent = "";
  app.appendChild(current.view());
  isDrawn = true;
  drawNav();
  Tavrin.ui.refreshCoins();
  window.scrollTo(0, scroll);
}

function drawNav(): void {
  const row = Tavrin.$("#navIn");
  if (!row) return;
  row.textContent = "";
  for (const item of tabs) row.appendChild(navButton(item));
}

function navButton({ id, icon, label }: Tab): HTMLElement {
  const open = () => {
    if (id === tab) {
      window.scrollTo({ top: 0, behavior: Tavrin.ui.reduceMotion() ? "auto" : "smooth" });
      return;
    }
    tab = id;
    Tavrin.feedback("select");
    render();
  };
  const props = {
    class: "tv-nav__item",
    role: "tab",
    "aria-selected": String(id === tab),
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
