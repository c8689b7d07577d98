import { Tavrin } from "../../../core/tavrin";
import { starsText } from "../../page/results";
import { middleRow } from "../../panels/elements";
import { makeStatus } from "../../panels/side";

export interface StarSideText {
  /** Label of the button that clears the board; without it there is no button. */
  reset?: string;
  /** Name of the row of stars that the puzzle would earn now; without it there is no row. */
  stars?(count: string): string;
}

/** What is below the board of a star puzzle: stars, status, reset. */
export function makeStarSide(text: StarSideText, onReset: () => void) {
  const { el, num } = Tavrin;
  const stars = text.stars && el("p", { class: "tv-stars", role: "img" });
  const status = makeStatus();
  const reset = el(
    "button",
    { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick: onReset },
    [Tavrin.icon("rotate", 16), text.reset ?? ""],
  );

  function draw(count: number, facts: string[], canReset: boolean): void {
    status.list(facts);
    reset.disabled = !canReset;
    if (!stars) return;
    stars.setAttribute("aria-label", text.stars?.(num(count)) ?? "");
    stars.textContent = starsText(count);
    stars.append(el("span", { text: starsText(3 - count) }));
  }

  return { rows: [stars, status.root, text.reset !== undefined && middleRow(reset)], draw };
}
