import type { Strings } from "../core/locale";
import { Tavrin } from "../core/tavrin";
import type { STR } from "../core/texts";
import type { GameAbout } from "../games/types";
import { isPress } from "./press-key";

export type CoreKey = keyof (typeof STR)["en"];

/** A page's text lookup: a key that neither the page nor the core has fails the type check. */
export type PageText<Key extends string> = (
  key: Key | CoreKey,
  vars?: Record<string, unknown>,
) => string;

/** The text lookup of a page with these texts: `TextOf<typeof texts>`. */
export type TextOf<Texts extends { en: object }> = PageText<keyof Texts["en"] & string>;

export interface PageOptions {
  mood?: "menu" | "sudoku" | "dots" | "minesweeper" | "tower-defence";
  /** The game area scrolls instead of fitting its view. */
  scroll?: boolean;
  /** Card flights follow the player's card pace. */
  cardSpeed?: boolean;
}

/** Starts the page of a game: its frame, its texts and, on a daily, its day. */
export function openPage<Key extends string>(
  about: GameAbout,
  texts: Strings<Key>,
  options: PageOptions = {},
) {
  Tavrin.boot({});
  const ctx = Tavrin.game({
    id: about.id,
    name: about.name,
    accent: about.color,
    strings: texts,
    ...options,
  });
  return { about, ctx, t: Tavrin.t as PageText<Key>, day: dailyDay() };
}

export type GamePage<Key extends string = never> = ReturnType<typeof openPage<Key>>;

/** The day whose challenge the page was opened for, as its address says it; null for none. */
function dailyDay(): string | null {
  try {
    return new URLSearchParams(location.search).get("daily") || null;
  } catch {
    return null;
  }
}

/**
 * Tells that the day's challenge is already recorded; it can be played again. `say` makes a sentence
 * of the short result.
 */
export function tellAlreadyDone(
  id: string,
  day: string | null,
  say = (label: string) => label,
): void {
  if (day === null || !Tavrin.stats.dailyDone(id, day)) return;
  const label = Tavrin.stats.dailyOf(day)[id]?.label;
  Tavrin.ui.toast({ icon: "check", title: Tavrin.t("dailyDone"), sub: label && say(label) });
}

/** A row of small things in the middle of the line, such as a picker or a button. */
export const middleRow = (...nodes: HTMLElement[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-row tv-center tv-wrap" }, nodes);

/** The size of a square board. */
export const sizeText = (side: number): string => `${Tavrin.num(side)}×${Tavrin.num(side)}`;

/** The badge that stands on a daily in place of the pickers. */
export const dailyBadge = (text: string, day: string): HTMLElement =>
  Tavrin.el("span", { class: "tv-badge tv-badge--accent" }, [
    Tavrin.icon("calendar", 14),
    ` ${text} — `,
    Tavrin.figure(Tavrin.num(day)),
  ]);

/** Does it at once, or asks first when the game under way would be lost. */
export function askFirst(
  atStake: boolean,
  title: string,
  go: () => void,
  onCancel?: () => void,
): void {
  if (!atStake) go();
  else Tavrin.ui.confirm({ title, body: Tavrin.t("resetWarn"), onOk: go, onCancel });
}

/** A line of a list: a text and a short badge. */
export const badgeRow = (text: string, badge?: string): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    Tavrin.el("span", { class: "tv-item__label", text }),
    badge && Tavrin.el("span", { class: "tv-badge", dir: "auto", text: badge }),
  ]);

/** What to do and the keys that do it. */
export type KeyRow = [keys: string, what: string];

/** A heading between the paragraphs of a sheet. */
export const heading = (text: string): HTMLElement =>
  Tavrin.el("h3", { text, style: { "margin-top": "var(--s-4)" } });

/** The sheet behind the help button: rules, keys, and the way back to the tutorial. */
export function showRules(
  rules: string | (string | Node)[],
  keys: KeyRow[],
  tutorial: () => void,
): void {
  const { el, t } = Tavrin;
  const rows = keys.map(([key, what]) => badgeRow(what, key));
  Tavrin.ui.modal({
    title: t("help"),
    body: [
      ...(typeof rules === "string" ? [rules] : rules),
      heading(t("keyboard")),
      el("div", { class: "tv-list" }, rows),
    ],
    actions: [
      { label: t("tutorial"), onClick: tutorial },
      { label: t("done"), kind: "primary" },
    ],
  });
}

/**
 * Hands the page's keys to `act`, which tells whether it used the key. Keys are left alone while a
 * dialog is open, and where a field or a button uses them itself.
 */
export function onKey(act: (event: KeyboardEvent) => boolean): void {
  window.addEventListener("keydown", (event) => {
    if (Tavrin.$(".tv-scrim") || isControls(event)) return;
    if (act(event)) event.preventDefault();
  });
}

const FIELDS = "input, textarea, select, [contenteditable]";

function isControls(event: KeyboardEvent): boolean {
  const controls = isPress(event) ? `${FIELDS}, button` : FIELDS;
  return event.target instanceof Element && event.target.closest(controls) !== null;
}

/** Whether a key is held together with Ctrl, Cmd or Alt, and so means something else. */
export const withModifier = (event: KeyboardEvent): boolean =>
  event.ctrlKey || event.metaKey || event.altKey;

/** Persian and Arabic keyboards type digits of their own. */
const DIGITS = ["0123456789", "۰۱۲۳۴۵۶۷۸۹", "٠١٢٣٤٥٦٧٨٩"];

/** The digit that a key types, in whatever script; null for any other key. */
export function typedDigit(key: string): number | null {
  const digit = key.length === 1 ? Math.max(...DIGITS.map((digits) => digits.indexOf(key))) : -1;
  return digit < 0 ? null : digit;
}
