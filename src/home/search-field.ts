import { Tavrin } from "../core/tavrin";

/** Whether typing opens an on-screen keyboard, which covers half of the page. */
const hasKeyboardOnScreen = () => matchMedia("(pointer: coarse)").matches;

/** The field that searches for games, filled with `query`. `onInput` is called on every change. */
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
    // with the field at the top, there is room for the results
    if (hasKeyboardOnScreen()) requestAnimationFrame(() => field.scrollIntoView());
  });
  return field;
}
