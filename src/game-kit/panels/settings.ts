import { Tavrin } from "../../core/tavrin";

/** A setting: what it is called, and the control that changes it. */
export const settingRow = (label: string, control: HTMLElement): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    Tavrin.el("div", { class: "tv-item__label", text: label }),
    control,
  ]);

/**
 * Opens a sheet of settings. They hold at once; `note` says more about `rows`, and stands between them
 * and those that it doesn't mean.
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

/** The button with the gear. */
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
