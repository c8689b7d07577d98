/** Elements that several tabs of the home page show. */

import type { Lang } from "../core/language/locale";
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";
import { offered } from "./settings";

/** A tab's page: its head, then its parts from top to bottom. */
export const tabPage = (head: HTMLElement, parts: (HTMLElement | null)[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-page" }, [head, ...parts]);

/** A tab's title, a line under it, the coin balance, and what else stands at the head's end. */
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

/** A row of a list: what it is about, and at its end the control or the value. */
export const itemRow = (label: string, end: HTMLElement, icon?: IconName): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    icon && Tavrin.icon(icon, 22),
    Tavrin.el("div", { class: "tv-item__label", text: label }),
    end,
  ]);

/** A link out of the app; the page that it opens cannot reach back. */
export const outLink = (href: string, content: Node | string, look = ""): HTMLElement =>
  Tavrin.el("a", { class: look, href, target: "_blank", rel: "noopener" }, content);

/** A number over what it counts. */
export const statBox = (value: string, label: string): HTMLElement =>
  Tavrin.el("div", { class: "tv-stat" }, [
    Tavrin.el("b", { text: value }),
    Tavrin.el("span", { text: label }),
  ]);

/** A line filled to a share of 0 to 100; the number always stands beside it. */
export const progressBar = (percent: number): HTMLElement =>
  Tavrin.el("div", { class: "tv-bar" }, [
    Tavrin.el("div", { class: "tv-bar__fill", style: { width: `${percent}%` } }),
  ]);

/** Asks the phone's game service to sign the player in, once; `look` is its width and size. */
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

/** The days in a row with a game; one without ends them, and today has not ended yet. */
export function streakDays(): number {
  const { count, last } = Tavrin.stats.get().streak;
  const yesterday = new Date();
  yesterday.setDate(yesterday.getDate() - 1);
  return last < Tavrin.dateKey(yesterday) ? 0 : count;
}

/** The streak; a flame burns beside it. */
export function streakBox(): HTMLElement {
  const count = streakDays();
  const box = statBox(Tavrin.num(count), Tavrin.t("streak"));
  if (count > 0) box.firstElementChild?.prepend(Tavrin.icon("flame", 22));
  return box;
}

/** Chooses the order of a list; `names` holds the text key of each. */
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
    onChange(offered(sorts, select.value));
  });
  return select;
}

/** Changes between columns and a list; it names and shows the view that a tap leads to. */
export function viewToggle(isList: () => boolean, flip: () => void): HTMLElement {
  // a second tap would flip it back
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

/** The nine languages, each by its own name. */
export function langPicker(current: Lang, onChange: (lang: Lang) => void): HTMLElement {
  const languages = Tavrin.locales().map(({ code, label }) => ({ value: code, label }));
  const picker = Tavrin.ui.segmented(languages, current, onChange, Tavrin.t("language"));
  picker.classList.add("tv-seg--wrap", "tv-langs");
  return picker;
}

/**
 * A game's colours, as the style sheet reads them on any element. The soft one of the catalogue is
 * as bright as paper; in the dark theme the text on it would not read.
 */
export const gameColors = (game: GameEntry): Record<string, string> => ({
  "--game": game.color,
  "--game-soft": `var(--light, ${game.soft}) var(--dark, ${Tavrin.alpha(game.color, 0.16)})`,
  "--game-text-light": Tavrin.textOnLight(game.color),
  "--game-text-dark": Tavrin.textOnDark(game.color),
});

/** A game's icon; its name always stands beside it. */
export const gameIcon = (game: { icon: string }, size: number): HTMLImageElement =>
  Tavrin.el("img", {
    loading: "lazy", // before the source, or it comes too late
    src: game.icon,
    width: size,
    height: size,
    alt: "",
    draggable: "false",
    decoding: "async",
  });
