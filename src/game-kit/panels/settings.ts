import { Tavrin } from "../../core/tavrin";

/** A row with a setting's name and its control. */
export const settingRow = (label: string, control: HTMLElement): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    Tavrin.el("div", { class: "tv-item__label", text: label }),
    control,
  ]);

/**
 * Opens the settings sheet. Changes apply at once. `note` explains `rows`, and is shown between
 * them and `others`, to which it doesn't apply.
 */
export function openSettings(
  rows: HTMLElement[],
  note?: string | HTMLElement,
  others: HTMLElement[] = [],
): void {
  const { el, t, ui } = Tavrin;
  const list = (held: HTMLElement[]) => held.length > 0 && el("div", { class: "tv-list" }, held);
  ui.modal({
    title: t("settings"),
    body: [list(rows), note, list(others)],
    actions: [{ label: t("done"), kind: "primary" }],
  });
}

/** The gear button that opens the settings. */
export function settingsButton(open: () => void, title = Tavrin.t("settings")): HTMLElement {
  const onclick = () => {
    Tavrin.feedback("tap");
    open();
  };
  return Tavrin.el(
    "button",
    { class: "tv-iconbtn", type: "button", "aria-label": title, title, onclick },
    Tavrin.icon("gear", 20),
  );
}
