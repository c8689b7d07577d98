import { Tavrin } from "../core/tavrin";
import { GAMES, type GameEntry } from "./catalogue";
import { CATS, catKey, PEOPLE, peopleFit } from "./filters";
import { render } from "./frame";
import { enterAt, gameCard, listView } from "./game-card";
import { SORTS, type Sort, sortGames } from "./order";
import { sectionHead, sortChooser, viewToggle } from "./pieces";
import { fold, gameMatches } from "./search";
import { offered, saveSettings } from "./settings";

const SORT_KEYS: Record<Sort, string> = {
  default: "sortDefault",
  name: "sortName",
  recent: "sortRecent",
  played: "sortPlayed",
  new: "sortNew",
  updated: "sortUpdated",
};

/** What the player chose above the list; all but the search text is stored. */
interface Choice {
  sort: Sort;
  cat: string;
  people: string;
  query: string;
}

/** Games that stand together in one grid, under a category's name when they have one. */
interface Group {
  cat?: string;
  games: GameEntry[];
}

/** Every game of the collection, with its sort, view, search and filters. */
export function gamesSection(): HTMLElement {
  const { el, t } = Tavrin;
  const { settings } = Tavrin.state;
  const choice: Choice = {
    sort: offered(SORTS, settings.gameSort),
    cat: offered(["all", ...CATS], settings.gameCat),
    people: offered(
      PEOPLE.map(({ value }) => value),
      settings.gamePeople,
    ),
    query: "",
  };
  const box = el("div", { class: "tv-cats__games" });
  const fill = gamesBox(box, choice);
  const draw = () => keepScroll(box, fill);

  const sort = sortChooser(SORTS, SORT_KEYS, choice.sort, (value) => {
    choice.sort = value;
    saveSettings({ gameSort: value });
    draw();
  });
  const view = viewToggle(listView, () => {
    saveSettings({ gameView: listView() ? "grid" : "list" });
    render();
  });
  const cats = chips(["all", ...CATS], catKey, choice.cat, (value) => {
    choice.cat = value;
    saveSettings({ gameCat: value });
    draw();
  });
  const people = chips(
    PEOPLE.map(({ value }) => value),
    (value) => PEOPLE.find((item) => item.value === value)?.key ?? value,
    choice.people,
    (value) => {
      choice.people = value;
      saveSettings({ gamePeople: value });
      draw();
    },
  );
  people.classList.add("tv-people");
  people.setAttribute("aria-label", t("peopleLabel"));

  const search = searchField((query) => {
    choice.query = query;
    const searching = fold(query) !== "";
    for (const row of [cats, people]) row.classList.toggle("tv-cats--off", searching);
    draw();
  });

  fill();
  const tools = el("div", { class: "tv-section__tools" }, [sort, view]);
  const head = sectionHead(t("allGames"), tools);
  return el("section", { class: "tv-section" }, [head, search, cats, people, box]);
}

/** What the choice shows: the groups of games, or the line that stands for none. */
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

/**
 * Gives the function that fills the box with what is chosen. Each game keeps its card, and the grid
 * of one list keeps its place, so results under a search narrow down without coming in anew at
 * every letter.
 */
function gamesBox(box: HTMLElement, choice: Choice): () => void {
  const { el, t } = Tavrin;
  const cards = new Map<string, HTMLElement>();
  const list = gamesGrid();

  function card(game: GameEntry, i: number): HTMLElement {
    const known = cards.get(game.id);
    if (known) {
      enterAt(known, i);
      return known;
    }
    const made = gameCard(game, i);
    cards.set(game.id, made);
    return made;
  }

  return () => {
    const chosen = chosenGames(choice);
    if (typeof chosen === "string") {
      setChildren(box, [el("p", { class: "tv-search__none", text: chosen })]);
      return;
    }
    const shown: HTMLElement[] = [];
    for (const { cat, games } of chosen) {
      if (cat) shown.push(el("h3", { class: "tv-cat__head", text: t(catKey(cat)) }));
      const grid = chosen.length === 1 && !cat ? list : gamesGrid();
      setChildren(grid, games.map(card));
      shown.push(grid);
    }
    setChildren(box, shown);
  };
}

/** Few results make a short page, which would slide under the player's finger: the box stays tall. */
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

/** Makes `wanted` the children of an element, without touching those that are in place. */
function setChildren(parent: HTMLElement, wanted: HTMLElement[]): void {
  const keep = new Set<Element>(wanted);
  for (const child of Array.from(parent.children)) if (!keep.has(child)) child.remove();
  wanted.forEach((child, i) => {
    const there = parent.children[i] ?? null;
    if (there !== child) parent.insertBefore(child, there);
  });
}

function chips(
  values: readonly string[],
  textKey: (value: string) => string,
  current: string,
  onChange: (value: string) => void,
): HTMLElement {
  const options = values.map((value) => ({ value, label: Tavrin.t(textKey(value)) }));
  const row = Tavrin.ui.segmented(options, current, onChange);
  row.classList.add("tv-seg--wrap", "tv-cats");
  return row;
}

function searchField(onInput: (query: string) => void): HTMLElement {
  const { el, t, icon } = Tavrin;
  const input = el("input", {
    class: "tv-search__input",
    type: "search",
    enterkeyhint: "search",
    autocomplete: "off",
    spellcheck: "false",
    placeholder: t("searchGames"),
    "aria-label": t("searchGames"),
  });
  const run = () => {
    clear.hidden = input.value === "";
    onInput(input.value);
  };
  const empty = () => {
    input.value = "";
    run();
  };
  const clear = el("button", {
    class: "tv-search__clear",
    hidden: true,
    "aria-label": t("clearSearch"),
    title: t("clearSearch"),
    onclick() {
      empty();
      input.focus();
    },
  });
  clear.appendChild(icon("close", 18));
  input.addEventListener("input", run);
  input.addEventListener("keydown", (event) => {
    if (event.key !== "Escape" || input.value === "") return;
    event.preventDefault();
    empty();
  });
  const field = el("div", { class: "tv-search" }, [icon("search", 20), input, clear]);
  input.addEventListener("focus", () => {
    // a phone's keyboard takes half the screen: at the top, the field leaves room for what it finds
    if (!matchMedia("(pointer: coarse)").matches) return;
    requestAnimationFrame(() => field.scrollIntoView());
  });
  return field;
}
