/** Elements that several tabs of the home page share. */

import type { Lang } from "../core/language/locale";
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";
import { knownChoice } from "./settings";

/** A tab's page: its head, then its parts from top to bottom. */
export const tabPage = (head: HTMLElement, parts: (HTMLElement | null)[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-page" }, [head, ...parts]);

/** The head of a tab: its title, a line below that, the coin balance, and further tools. */
export function tabHead(title: string, under = "", tools: (HTMLElement | null)[] = []) {
  const { el } = Tavrin;
  return el("header", { class: "tv-head" }, [
    el("div", { class: "tv-head__title" }, [
      el("h1", { text: title }),
      under !== "" && el("p", { class: "tv-dim tv-sm", text: under }),
    ]),
    coinPill(),
    ...tools,
  ]);
}

/** The coin balance; the core keeps its number up to date. */
const coinPill = (): HTMLElement =>
  Tavrin.el("span", { class: "tv-coin" }, [
    Tavrin.icon("coin", 18),
    Tavrin.el("b", { "data-coin-view": true, text: Tavrin.num(Tavrin.coins.get()) }),
  ]);

/** The heading of a section, with its tools at the end. */
export const sectionHead = (title: string, tools?: HTMLElement): HTMLElement =>
  Tavrin.el("div", { class: "tv-section__head" }, [Tavrin.el("h2", { text: title }), tools]);

/** A row of a list: a label, and at its end a control or a value. */
export const itemRow = (label: string, end: HTMLElement, icon?: IconName): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    icon && Tavrin.icon(icon, 22),
    Tavrin.el("div", { class: "tv-item__label", text: label }),
    end,
  ]);

/** A link out of the app. The page that it opens has no access to this one. */
export const outLink = (href: string, content: Node | string, look = ""): HTMLElement =>
  Tavrin.el("a", { class: look, href, target: "_blank", rel: "noopener" }, content);

/** A number above the label that says what it counts. */
export const statBox = (value: string, label: string): HTMLElement =>
  Tavrin.el("div", { class: "tv-stat" }, [
    Tavrin.el("b", { text: value }),
    Tavrin.el("span", { text: label }),
  ]);

/** A bar that is filled to 0 to 100 percent. The page always shows the number as well. */
export const progressBar = (percent: number): HTMLElement =>
  Tavrin.el("div", { class: "tv-bar" }, [
    Tavrin.el("div", { class: "tv-bar__fill", style: { width: `${percent}%` } }),
  ]);

/** A button that signs the player in to the phone's games service; `look` sets its width and size. */
export function signInButton(look: string, signIn: () => void): HTMLElement {
  const button = Tavrin.el("button", {
    class: `tv-btn tv-btn--soft ${look}`,
    text: Tavrin.t("playSignIn"),
    onclick() {
      button.disabled = true;
      signIn();
    },
  });
  return button;
}

/** The number of days in a row with a game played. Today can't break the streak yet. */
export function streakDays(): number {
  const { count, last } = Tavrin.stats.get().streak;
  const yesterday = new Date();
  yesterday.setDate(yesterday.getDate() - 1);
  return last < Tavrin.dateKey(yesterday) ? 0 : count;
}

/** The streak, with a flame beside it unless it is 0. */
export function streakBox(): HTMLElement {
  const count = streakDays();
  const box = statBox(Tavrin.num(count), Tavrin.t("streak"));
  if (count > 0) box.firstElementChild?.prepend(Tavrin.icon("flame", 22));
  return box;
}

/** The menu for the order of a list; `names` holds the text keys. */
export function sortChooser<Sort extends string>(
  sorts: readonly Sort[],
  names: Record<Sort, string>,
  current: Sort,
  onChange: (sort: Sort) => void,
): HTMLElement {
  const { el, t } = Tavrin;
  const label = t("sortLabel");
  const options = sorts.map((sort) =>
    el("option", { value: sort, selected: sort === current, text: t(names[sort]) }),
  );
  const select = el("select", { class: "tv-sort", "aria-label": label, title: label }, options);
  select.addEventListener("change", () => {
    Tavrin.feedback("select");
    onChange(knownChoice(sorts, select.value));
  });
  return select;
}

/** The button that switches between grid and list. It shows the view that a tap leads to. */
export function viewToggle(isList: () => boolean, flip: () => void): HTMLElement {
  // the second half of a double tap would flip it back
  const button = Tavrin.el("button", { class: "tv-iconbtn", "data-once": true });
  const show = () => {
    const label = Tavrin.t(isList() ? "viewGrid" : "viewList");
    button.title = label;
    button.setAttribute("aria-label", label);
    button.textContent = "";
    button.appendChild(Tavrin.icon(isList() ? "grid" : "list"));
  };
  button.addEventListener("click", () => {
    Tavrin.feedback("select");
    flip();
    show();
  });
  show();
  return button;
}

/** The language picker. Each language is listed under its own name. */
export function langPicker(current: Lang, onChange: (lang: Lang) => void): HTMLElement {
  const languages = Tavrin.locales().map(({ code, label }) => ({ value: code, label }));
  const picker = Tavrin.ui.segmented(languages, current, onChange, Tavrin.t("language"));
  picker.classList.add("tv-seg--wrap", "tv-langs");
  return picker;
}

/**
 * A game's colours, as variables that the style sheet reads on any element. The catalogue's soft
 * colour is as bright as paper, so text on it would be unreadable in the dark theme.
 */
export const gameColors = (game: GameEntry): Record<string, string> => ({
  "--game": game.color,
  "--game-soft": `var(--light, ${game.soft}) var(--dark, ${Tavrin.alpha(game.color, 0.16)})`,
  "--game-text-light": Tavrin.textOnLight(game.color),
  "--game-text-dark": Tavrin.textOnDark(game.color),
});

/** A game's icon. It has no text of its own, because the name is always beside it. */
export const gameIcon = (game: { icon: string }, size: number): HTMLImageElement =>
  Tavrin.el("img", {
    loading: "lazy", // has no effect if it is set after the source
    src: game.icon,
    width: size,
    height: size,
    alt: "",
    draggable: "false",
    decoding: "async",
  });
