import { Tavrin } from "../../core/tavrin";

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

/** What the help sheet says. Each line of a text is a paragraph. */
export interface Help {
  rules: string | (string | Node)[];
  keys: KeyRow[];
}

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
