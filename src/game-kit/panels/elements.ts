import { Tavrin } from "../../core/tavrin";

/** A row of small things in the middle of the line, such as a picker or a button. */
export const middleRow = (...nodes: HTMLElement[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-row tv-center tv-wrap" }, nodes);

/** The size of a square board. */
export const sizeText = (side: number): string => `${Tavrin.num(side)}×${Tavrin.num(side)}`;

/** The badge that stands on a daily in place of the pickers. */
export const dailyBadge = (text: string, day: string): HTMLElement =>
  Tavrin.el("span", { class: "tv-badge tv-badge--accent tv-badge--day" }, [
    Tavrin.icon("calendar", 14),
    ` ${text} — `,
    Tavrin.figure(Tavrin.num(day)),
  ]);

/** A badge that says what is played, and lets the player choose anew. */
export const choiceBadge = (text: string, onclick: () => void): HTMLElement =>
  Tavrin.el("button", { class: "tv-badge tv-tap", type: "button", text, onclick });

/** Shows the end of a list that has grown. A far place needs no measuring, and waits for the frame. */
export function scrollToEnd(list: HTMLElement): void {
  if (list.firstChild) requestAnimationFrame(() => (list.scrollTop = 1e6));
}
