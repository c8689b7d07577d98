import { Tavrin } from "../../../core/tavrin";

type Row = HTMLElement | false | undefined;

/** A board as large as its room allows, with rows around it. A row marked `tv-above` stands over it. */
export function boardWithSide(board: HTMLElement, rows: Row[]): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: "tv-split" }, [
    el("div", { class: "tv-fit" }, board),
    el("div", { class: "tv-side" }, rows),
  ]);
}

/** The line that says how a puzzle stands. A screen reader hears it when it changes. */
export function makeStatus() {
  const root = Tavrin.el("p", { class: "tv-puzzlestatus", role: "status" });

  function say(text: string): void {
    if (root.textContent !== text) root.textContent = text;
  }

  return {
    root,
    say,
    /** Shows figures side by side; the line breaks only between them. */
    list: (parts: string[]) => say(parts.map((part) => part.replace(/ /g, "\u00a0")).join(" · ")),
  };
}
