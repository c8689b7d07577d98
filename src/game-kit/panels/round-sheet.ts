import { Tavrin } from "../../core/tavrin";
import type { DialogOptions } from "../../core/ui/dialogs";

/** How a round went, and the label of the button that continues. */
export interface RoundSheet {
  title: string;
  body: DialogOptions["body"];
  action: string;
}

/** Opens the sheet between two rounds. However it is closed, `goOn` runs once. */
export function openRoundSheet({ title, body, action }: RoundSheet, goOn: () => void): void {
  Tavrin.ui.modal({ title, body, actions: [{ label: action, kind: "primary" }], onClose: goOn });
}

/**
 * A list of the seats' names, each with its score in bold. Scores run from left to right in every
 * language.
 */
export function scoreList(rows: [name: string, score: string][]): HTMLElement {
  const { el } = Tavrin;
  const items = rows.map(([name, score]) =>
    el("div", { class: "tv-item" }, [
      el("span", { class: "tv-item__label", text: name }),
      el("b", { class: "tv-num", dir: "ltr", text: score }),
    ]),
  );
  return el("div", { class: "tv-list" }, items);
}
