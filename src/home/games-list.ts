/*
 * Puts the controls for sorting, searching and filtering above the box of games. They share one
 * mutable `Choice` with that box: a control first changes the object, then stores the value, then
 * calls `draw`, which reads the object again. Only the view toggle redraws the whole tab.
 */
import { Tavrin } from "../core/tavrin";
import { CATS, filterKey, PEOPLE } from "./filters";
import { render } from "./frame";
import { listView } from "./game-card";
import { type Choice, gamesBox } from "./games-box";
import { SORTS, type Sort } from "./order";
import { sectionHead, sortChooser, viewToggle } from "./pieces";
import { place } from "./place";
import { fold } from "./search";
import { searchField } from "./search-field";
import { knownChoice, saveSettings } from "./settings";

/**
 * The `Record` type makes a new sort fail to compile until it has a text key here.
 */
const SORT_KEYS: Record<Sort, string> = {
  default: "sortDefault",
  name: "sortName",
  recent: "sortRecent",
  played: "sortPlayed",
  new: "sortNew",
  updated: "sortUpdated",
};

/** Every game of the collection, with its sort, view, search and filters. */
export function gamesSection(): HTMLElement {
  const { el, t } = Tavrin;
  const { settings } = Tavrin.state;
  const choice: Choice = {
    sort: knownChoice(SORTS, settings.gameSort),
    cat: knownChoice(["all", ...CATS], settings.gameCat),
    people: knownChoice(PEOPLE, settings.gamePeople),
    query: place.query,
  };
  // The box keeps this very object, so handlers must change its fields; a new object would go
  // unnoticed.
  const { box, draw } = gamesBox(choice);

  const sort = sortChooser(SORTS, SORT_KEYS, choice.sort, (value) => {
    choice.sort = value;
    saveSettings({ gameSort: value });
    draw();
  });
  // The box reuses its cards and grids, which were built for one view. Only a full render makes
  // new ones.
  const view = viewToggle(listView, () => {
    saveSettings({ gameView: listView() ? "grid" : "list" });
    render();
  });
  const cats = chips("cat", ["all", ...CATS], choice.cat, (value) => {
    choice.cat = value;
    saveSettings({ gameCat: value });
    draw();
  });
  const people = chips("people", PEOPLE, choice.people, (value) => {
    choice.people = value;
    saveSettings({ gamePeople: value });
    draw();
  });
  people.classList.add("tv-people");
  people.setAttribute("aria-label", t("peopleLabel"));

  // A search looks through all games and ignores both filters, which the dimming shows; the sort
  // still applies. The test has to match the one in `chosenGames`.
  const dimChips = () => {
    const isSearching = fold(choice.query) !== "";
    for (const row of [cats, people]) row.classList.toggle("tv-cats--off", isSearching);
  };
  const search = searchField(choice.query, (query) => {
    // The box reads `choice`, while `place` carries the text over to a redraw of the tab.
    choice.query = query;
    place.query = query;
    dimChips();
    draw();
  });
  // A search restored from `place` has to dim the chips from the start, before any typing.
  dimChips();

  const tools = el("div", { class: "tv-section__tools" }, [sort, view]);
  const head = sectionHead(t("allGames"), tools);
  return el("section", { class: "tv-section" }, [head, search, cats, people, box]);
}

function chips(
  filter: "cat" | "people",
  values: readonly string[],
  current: string,
  onChange: (value: string) => void,
): HTMLElement {
  // For example, "people" and "2" give the text key "people2".
  const options = values.map((value) => ({ value, label: Tavrin.t(filterKey(filter, value)) }));
  const row = Tavrin.ui.segmented(options, current, onChange);
  row.classList.add("tv-seg--wrap", "tv-cats");
  return row;
}
