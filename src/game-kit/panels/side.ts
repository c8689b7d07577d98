import { Tavrin } from "../../core/tavrin";
import { dailyBadge, middleRow } from "./elements";
import { makeStatusLine } from "./status-line";

type Row = HTMLElement | false | undefined;

/** A board as large as its room allows, with rows around it. A row marked `tv-above` stands over it. */
export function boardWithSide(board: HTMLElement, rows: Row[]): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: "tv-split" }, [
    el("div", { class: "tv-fit" }, board),
    el("div", { class: "tv-side" }, rows),
  ]);
}

/** The row over a puzzle that has nothing to pick: empty, or the badge of a daily. */
export function badgeAbove(day: string | null, text: string): HTMLElement {
  const row = day === null ? middleRow() : middleRow(dailyBadge(text, day));
  row.classList.add("tv-above");
  return row;
}

/** The line that says how a game stands; its style is `side.css`. */
export function makeStatus() {
  const { root, say } = makeStatusLine("tv-side");
  return {
    root,
    say,
    /** Shows figures side by side; the line breaks only between them. */
    list: (parts: string[]) => say(parts.map((part) => part.replace(/ /g, "\u00a0")).join(" · ")),
  };
}
