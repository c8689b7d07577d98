import { Tavrin } from "../../core/tavrin";
import type { Size } from "../boards/canvas";
import { dailyBadge, middleRow } from "./elements";
import { inLine } from "./facts";
import { makeStatusLine } from "./status-line";

type Row = HTMLElement | false | undefined;

/**
 * A board as large as there is room for, with rows beside or below it. Rows with the class
 * `tv-above` go above it. `look` adds classes.
 */
export function boardWithSide(board: HTMLElement, rows: Row[], look = ""): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: `tv-split ${look}`.trim() }, [
    el("div", { class: "tv-fit" }, board),
    el("div", { class: "tv-side" }, rows),
  ]);
}

/**
 * The space that the rows leave in such a box, for a board whose shape depends on it. The numbers
 * are those of `.tv-split` and `.tv-side` in `layout.css`.
 */
export function boardRoom(split: HTMLElement, rows: HTMLElement[]): Size {
  const { clientWidth: width, clientHeight: height } = split;
  const gap = Number.parseFloat(getComputedStyle(split).rowGap) || 12;
  if (width >= 1.25 * height) {
    return { width: width - Math.max(240, Math.min(380, 0.28 * width)) - gap, height };
  }
  return { width, height: rows.reduce((left, row) => left - row.offsetHeight - gap, height) };
}

/** The row above a puzzle that has no picker: empty, or the badge of a daily. */
export function badgeAbove(day: string | null, text: string): HTMLElement {
  const row = day === null ? middleRow() : middleRow(dailyBadge(text, day));
  row.classList.add("tv-above");
  return row;
}

/** The line that says how a game is going; its style is `side.css`. */
export function makeStatus() {
  const { root, say } = makeStatusLine("tv-side");
  return {
    root,
    say,
    list: (parts: string[]) => say(inLine(...parts)),
  };
}
