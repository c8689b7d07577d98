import { Tavrin } from "../core/tavrin";

/** A setting: what it is called, and the control that changes it. */
export const settingRow = (label: string, control: HTMLElement): HTMLElement =>
  Tavrin.el("div", { class: "tv-item" }, [
    Tavrin.el("div", { class: "tv-item__label", text: label }),
    control,
  ]);

/** The button with the gear, which opens a sheet of settings. `note` says more about them. */
export function settingsButton(rows: () => HTMLElement[], note: string): HTMLElement {
  const { el, ui } = Tavrin;
  const title = Tavrin.t("settings");
  const open = () =>
    ui.modal({
      title,
      body: [el("div", { class: "tv-list" }, rows()), note],
      actions: [{ label: Tavrin.t("done"), kind: "primary" }],
    });
  return el(
    "button",
    { class: "tv-iconbtn", type: "button", "aria-label": title, title, onclick: open },
    Tavrin.icon("gear", 20),
  );
}
