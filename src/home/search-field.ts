import { Tavrin } from "../core/tavrin";

/** On a touch screen, writing brings up a keyboard that takes half of it. */
const hasKeyboardOnScreen = () => matchMedia("(pointer: coarse)").matches;

/** Where a player writes a game's name, beginning with `query`; tells of every letter. */
export function searchField(query: string, onInput: (query: string) => void): HTMLElement {
  const { el, t, icon } = Tavrin;
  const input = el("input", {
    class: "tv-search__input",
    type: "search",
    enterkeyhint: "search",
    autocomplete: "off",
    spellcheck: "false",
    placeholder: t("searchGames"),
    "aria-label": t("searchGames"),
    value: query,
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
    hidden: query === "",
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
    if (event.key === "Enter" && hasKeyboardOnScreen()) input.blur();
    if (event.key !== "Escape" || input.value === "") return;
    event.preventDefault();
    empty();
  });
  const field = el("div", { class: "tv-search" }, [icon("search", 20), input, clear]);
  input.addEventListener("focus", () => {
    // at the top, the field leaves room for what it finds
    if (hasKeyboardOnScreen()) requestAnimationFrame(() => field.scrollIntoView());
  });
  return field;
}
