import { Tavrin } from "../../core/tavrin";

/** A centred row of small things, such as a picker or a button. */
export const middleRow = (...nodes: HTMLElement[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-row tv-center tv-wrap" }, nodes);

/** The size of a square board as text, such as 9×9. */
export const sizeText = (side: number): string => `${Tavrin.num(side)}×${Tavrin.num(side)}`;

/** The badge that a daily shows in place of the pickers. */
export const dailyBadge = (text: string, day: string): HTMLElement =>
  Tavrin.el("span", { class: "tv-badge tv-badge--accent tv-badge--day" }, [
    Tavrin.icon("calendar", 14),
    ` ${text} — `,
    Tavrin.figure(Tavrin.num(day)),
  ]);

/** A badge that says what is being played. A tap lets the player change it. */
export const choiceBadge = (text: string, onclick: () => void): HTMLElement =>
  Tavrin.el("button", { class: "tv-badge tv-tap", type: "button", text, onclick });

/** Sets an element's text if it has changed. A screen reader would read out the same text again. */
export function setText(node: HTMLElement, text: string): void {
  if (node.textContent !== text) node.textContent = text;
}

/** Scrolls to the end of a list, in the next frame. A huge offset needs no measuring. */
export function scrollToEnd(list: HTMLElement): void {
  if (list.firstChild) requestAnimationFrame(() => (list.scrollTop = 1e6));
}
