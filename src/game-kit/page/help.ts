import { Tavrin } from "../../core/tavrin";

/** A list row with a text and a short badge. */
export const badgeRow = (text: string, badge?: string): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    Tavrin.el("span", { class: "tv-item__label", text }),
    badge && Tavrin.el("span", { class: "tv-badge", dir: "auto", text: badge }),
  ]);

/** Some keys, and what they do. */
export type KeyRow = [keys: string, what: string];

/** A heading between the paragraphs of a sheet. */
export const heading = (text: string): HTMLElement =>
  Tavrin.el("h3", { text, style: { "margin-top": "var(--s-4)" } });

/** The contents of the help sheet. If `rules` is a string, each line is a paragraph. */
export interface Help {
  rules: string | (string | Node)[];
  keys: KeyRow[];
}

/** Opens the help sheet: the rules, the keys, and a button that shows the tutorial again. */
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
      ...(typeof rules === "string" ? rules.split("\n") : rules),
      heading(t("keyboard")),
      el("div", { class: "tv-list" }, rows),
    ],
    actions: [
      { label: t("tutorial"), onClick: tutorial },
      { label: t("done"), kind: "primary" },
    ],
  });
}
