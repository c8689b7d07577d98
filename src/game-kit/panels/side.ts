import { Tavrin } from "../../core/tavrin";
import type { Size } from "../boards/canvas";
import { dailyBadge, middleRow } from "./elements";
import { inLine } from "./facts";
import { makeStatusLine } from "./status-line";

type Row = HTMLElement | false | undefined;

/**
 * A board as large as its room allows, with rows around it. A row marked `tv-above` stands over it.
 * `look` are further classes.
 */
export function boardWithSide(board: HTMLElement, rows: Row[], look = ""): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: `tv-split ${look}`.trim() }, [
    el("div", { class: "tv-fit" }, board),
    el("div", { class: "tv-side" }, rows),
  ]);
}

/** What the rows leave of such a box, for a board whose shape depends on its room. */
export function boardRoom(split: HTMLElement, rows: HTMLElement[]): Size {
  const { clientWidth: width, clientHeight: height } = split;
  const gap = Number.parseFloat(getComputedStyle(split).rowGap) || 12;
  if (width >= 1.25 * height) {
    return { width: width - Math.max(240, Math.min(380, 0.28 * width)) - gap, height };
  }
  return { width, height: rows.reduce((left, row) => left - row.offsetHeight - gap, height) };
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
    list: (parts: string[]) => say(inLine(...parts)),
  };
}
