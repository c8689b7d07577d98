import { Tavrin } from "../core/tavrin";

/** Components of one kind, drawn again whenever the page's look changes. */
export interface Sample {
  title: string;
  parts(): HTMLElement[];
}

/** Persian or English text, depending on the reading direction. */
export const say = (persian: string, english: string): string =>
  Tavrin.isRtl() ? persian : english;

export const row = (...kids: HTMLElement[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-row tv-wrap" }, kids);

export const card = (...kids: HTMLElement[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-card" }, kids);
