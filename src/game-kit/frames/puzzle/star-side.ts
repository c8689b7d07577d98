import { Tavrin } from "../../../core/tavrin";
import { starsText } from "../../page/results";
import { middleRow } from "../../panels/elements";
import { makeTopRow } from "../../panels/top-row";

export interface StarSideText {
  daily: string;
  newPuzzle: string;
  /** The button that clears the board; without it there is none. */
  reset?: string;
  /** Names the row of stars that the puzzle would earn now; without it there is no row. */
  stars?(count: string): string;
}

export interface StarSideOptions {
  day: string | null;
  sizes: { value: number; label: string }[];
  text: StarSideText;
  /** Stands beside the sizes. */
  topButton?: HTMLElement;
  onSize(n: number): void;
  onReset(): void;
}

/** What stands around the board of a star puzzle: the sizes or the day, stars, status, reset. */
export function makeStarSide({ day, sizes, text, topButton, onSize, onReset }: StarSideOptions) {
  const { el, num } = Tavrin;
  const { daily, newPuzzle } = text;
  const top = makeTopRow({ choices: sizes, label: newPuzzle, daily, onChoose: onSize });
  top.root.classList.add("tv-startop");
  const stars = text.stars && el("p", { class: "tv-stars", role: "img" });
  const status = el("p", { class: "tv-starstatus", role: "status" });
  const reset = el(
    "button",
    { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick: onReset },
    [Tavrin.icon("rotate", 16), text.reset ?? ""],
  );

  /** Marks the size of the puzzle. */
  const showSize = (n: number) => top.show(day, n, ...(topButton ? [topButton] : []));

  function draw(count: number, line: string, canReset: boolean): void {
    status.textContent = unbroken(line);
    reset.disabled = !canReset;
    if (!stars) return;
    stars.setAttribute("aria-label", text.stars?.(num(count)) ?? "");
    stars.textContent = starsText(count);
    stars.append(el("span", { text: starsText(3 - count) }));
  }

  const root = el("div", { class: "tv-side" }, [
    top.root,
    stars,
    status,
    text.reset !== undefined && middleRow(reset),
  ]);
  return { root, showSize, draw };
}

/** A text that breaks only between its parts. */
const unbroken = (text: string): string =>
  text
    .split(" · ")
    .map((part) => part.replace(/ /g, "\u00a0"))
    .join(" · ");
