import { Tavrin } from "../../core/tavrin";

/** A small card beside the board, with a label and the value below it. */
export const scoreCard = (label: string, value: HTMLElement): HTMLElement =>
  Tavrin.el("div", { class: "tv-score__card" }, [Tavrin.el("span", { text: label }), value]);
