/*
 * Builds a panel with a cell for each card and marks those that either player has taken. The
 * page's view calls show at every draw, which brings the marks in line with the current game, so
 * undo also clears them. The cells are made once and then reused.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { SUIT_ORDER } from "../../game-kit/rules/pack";
import type { Game } from "./game";
import type { texts } from "./texts";

/** A panel that shows which cards have been taken, as a help for beginners. */
export function makeGonePanel(t: TextOf<typeof texts>) {
  const { cards, el } = Tavrin;
  const root = el("div", { class: "ps-gone", role: "group", "aria-label": t("gone") });
  const cells: HTMLElement[] = []; // indexed by card; created when the panel is first shown

  function row(suit: number): HTMLElement {
    const ranks = cards.RANKS.map((_, rank) => {
      // The index is the card's own code, so cards in `caps` can be compared with it directly:
      // rank 9 of suit 1 is 37.
      cells[4 * rank + suit] = el("span", { role: "img", text: cards.rankText(rank) });
      return cells[4 * rank + suit];
    });
    const look = cards.isRed(suit) ? "ps-gone__row ps-gone__row--red" : "ps-gone__row";
    return el("div", { class: look }, [el("b", { text: cards.GLYPH[suit] }), ...ranks]);
  }

  function show({ level, caps }: Game): void {
    root.hidden = level !== "easy";
    if (root.hidden) return;
    // An empty `cells` means that the panel hasn't been built yet; calling row fills it.
    if (!cells.length) {
      const title = [
        el("b", { text: t("gone") }),
        el("span", { class: "tv-dim", text: t("goneSub") }),
      ];
      root.append(el("div", { class: "ps-gone__title" }, title), ...SUIT_ORDER.map(row));
    }
    const taken = caps.flat();
    cells.forEach((cell, card) => {
      cell.classList.toggle("ps-gone__out", taken.includes(card));
      cell.setAttribute("aria-label", cards.label(card) + (taken.includes(card) ? " ✓" : ""));
    });
  }

  return { root, show };
}
