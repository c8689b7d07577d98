import { Tavrin } from "../core/tavrin";
import { GAMES, type GameEntry } from "./catalogue";
import { CATS, filterKey, peopleFit } from "./filters";
import { isStarting } from "./frame";
import { enterAt, gameCard, listView } from "./game-card";
import { type Sort, sortGames } from "./order";
import { fold, gameMatches } from "./search";

/** What the player chose above the list. Everything except the search text is stored. */
export interface Choice {
  sort: Sort;
  cat: string;
  people: string;
  query: string;
}

/** Games that share a grid, below the name of their category if they have one. */
interface Group {
  cat?: string;
  games: GameEntry[];
}

/** The groups of games that match the choice, or the text to show if there are none. */
function chosenGames({ sort, cat, people, query }: Choice): Group[] | string {
  const { t } = Tavrin;
  if (fold(query) !== "") {
    const found = GAMES.filter((game) => gameMatches(game, query));
    return found.length > 0
      ? [{ games: sortGames(found, sort) }]
      : t("noMatch", { q: query.trim() });
  }

  const fit = GAMES.filter((game) => peopleFit(game, people));
  const all = cat === "all";
  const inCat = (wanted: string) => fit.filter((game) => game.cat === wanted);
  let groups: Group[];
  if (sort !== "default" || (people !== "all" && all)) {
    groups = [{ games: sortGames(all ? fit : inCat(cat), sort) }];
  } else if (all) {
    const others = fit.filter((game) => !CATS.some((known) => known === game.cat));
    groups = [...CATS.map((known) => ({ cat: known, games: inCat(known) })), { games: others }];
  } else {
    groups = [{ games: inCat(cat) }];
  }
  groups = groups.filter(({ games }) => games.length > 0);
  return groups.length > 0 ? groups : t("noFit");
}

/** About as many cards as fit on a phone's screen. */
const FIRST_CARDS = 9;

/**
 * The box with the chosen games, and the function that redraws it after a change. Each game keeps its
 * card and each category its grid, so that search results don't fade in again at every letter.
 */
export function gamesBox(choice: Choice): { box: HTMLElement; draw(): void } {
  const { el, t } = Tavrin;
  const box = el("div", { class: "tv-cats__games" });
  const cards = new Map<string, HTMLElement>();
  const grids = new Map<string, HTMLElement>(); // by category; "" for a grid without one

  function card(game: GameEntry, i: number): HTMLElement {
    const known = cards.get(game.id) ?? gameCard(game, i);
    cards.set(game.id, known);
    enterAt(known, i);
    return known;
  }

  function gridOf(cat: string): HTMLElement {
    const known = grids.get(cat) ?? gamesGrid();
    grids.set(cat, known);
    return known;
  }

  function fill(most = GAMES.length): void {
    const chosen = chosenGames(choice);
    if (typeof chosen === "string") {
      setChildren(box, [el("p", { class: "tv-search__none", text: chosen })]);
      return;
    }
    const shown: HTMLElement[] = [];
    let room = most;
    for (const { cat = "", games } of chosen) {
      if (room <= 0) break;
      if (cat) shown.push(el("h3", { class: "tv-cat__head", text: t(filterKey("cat", cat)) }));
      const grid = gridOf(cat);
      setChildren(grid, games.slice(0, room).map(card));
      shown.push(grid);
      room -= games.length;
    }
    setChildren(box, shown);
  }

  /** Makes the cards over several frames, with three times as many cards in each as in the last. */
  function fillByFrames(most: number): void {
    Tavrin.ui.afterFrame(() => {
      fill(most);
      if (most < GAMES.length) fillByFrames(3 * most);
      else box.style.minHeight = "";
    });
  }

  if (isStarting()) {
    // cards fade in after a delay: the first frame would show none, so it only reserves space
    box.style.minHeight = "100vh";
    fillByFrames(FIRST_CARDS);
  } else fill();
  return { box, draw: () => keepScroll(box, fill) };
}

/**
 * Runs `change` without letting the page scroll. If the box gets too short for the current scroll
 * position, as it does with few results, it is kept taller.
 */
function keepScroll(box: HTMLElement, change: () => void): void {
  const { scrollX, scrollY } = window;
  box.style.minHeight = "";
  change();
  const missing = scrollY - window.scrollY;
  if (missing <= 0) return;
  box.style.minHeight = `${box.offsetHeight + missing}px`;
  window.scrollTo(scrollX, scrollY);
}

export const gamesGrid = (): HTMLElement =>
  Tavrin.el("div", { class: listView() ? "tv-games" : "tv-games tv-games--grid" });

/** Makes `wanted` the children of an element, without touching those that are already in place. */
function setChildren(parent: HTMLElement, wanted: HTMLElement[]): void {
  const keep = new Set<Element>(wanted);
  for (const child of Array.from(parent.children)) if (!keep.has(child)) child.remove();
  wanted.forEach((child, i) => {
    const there = parent.children[i] ?? null;
    if (there !== child) parent.insertBefore(child, there);
  });
}
