/*
 * Builds the table once and afterwards only changes its texts and classes. Cards are plain
 * numbers, and `cells` is indexed by them, so `show` can look up each card's state in the deal
 * directly. `makeBox` and `makeRow` create the elements, and `show` must be called with a deal to
 * fill in the tokens and marks.
 */
import { Tavrin } from "../../core/tavrin";
import type { NainJauneEngine } from "./engine";
import type { Deal } from "./rules";

/** The five boxes, and below them a grid of the pack that shows which cards have been played. */
export function makeBoard(engine: NainJauneEngine, dwarfName: string) {
  const { cards, el, num } = Tavrin;
  // Made before the boxes, because `makeBox` puts `pots[box]` inside each of them.
  const pots = engine.HONOURS.map(() => el("span"));
  const boxes = engine.HONOURS.map(makeBox);
  const cells: HTMLElement[] = []; // indexed by card

  function makeBox(card: number, box: number): HTMLElement {
    const isDwarf = card === engine.DWARF;
    const node = el("div", { class: "nj-hon", dataset: { b: box } }, [
      el("b", null, [
        cards.rankText(cards.rank(card)),
        el("span", null, cards.GLYPH[cards.suit(card)]),
      ]),
      isDwarf && el("small", { text: dwarfName, dir: "auto" }),
      el("span", { class: "nj-pot" }, [Tavrin.icon("coin", 16), pots[box]]),
    ]);
    node.classList.toggle("nj-hon--red", cards.isRed(card));
    node.classList.toggle("nj-hon--dwarf", isDwarf);
    return node;
  }

  function makeRow(glyph: string, suit: number): HTMLElement[] {
    // A suit number is also the code of that suit's card of rank 0, since 4 * 0 + suit = suit.
    // That is why `isRed` can take it as a card.
    const look = cards.isRed(suit) ? "nj-suit nj-suit--red" : "nj-suit";
    const row = cards.RANKS.map((_, rank) => {
      // The grid is built suit by suit, but cards are numbered rank by rank: rank 9 of suit 2 is 4
      // * 9 + 2 = 38. The cells are therefore stored by code, not pushed in order.
      const card = 4 * rank + suit;
      cells[card] = el("span", { class: "nj-cell", dataset: { c: card } }, cards.rankText(rank));
      cells[card].classList.toggle("nj-cell--hon", engine.HONOURS.includes(card));
      return cells[card];
    });
    return [el("span", { class: look, text: glyph }), ...row];
  }

  /** `latest` is the last card played; -1 for none. */
  function show({ pots: tokens, playedBy, hands }: Deal, latest: number): void {
    // `playedBy` is negative until a card is played. A box is marked as gone once its card has
    // been played, whatever its tokens are.
    engine.HONOURS.forEach((card, box) => {
      pots[box].textContent = num(tokens[box]);
      boxes[box].classList.toggle("nj-hon--gone", playedBy[card] >= 0);
    });
    // Seat 0 is the player and higher seats are the bots. Each class is set or removed on every
    // call, so a new deal clears the marks of the last one.
    cells.forEach(({ classList }, card) => {
      classList.toggle("nj-cell--you", playedBy[card] === 0);
      classList.toggle("nj-cell--bot", playedBy[card] > 0);
      classList.toggle("nj-cell--mine", hands[0].includes(card));
      classList.toggle("nj-cell--last", card === latest);
    });
  }

  const root = el("div", { class: "nj-table" }, [
    el("div", { class: "nj-hons" }, boxes),
    el("div", { class: "nj-grid", "aria-hidden": "true" }, cards.GLYPH.flatMap(makeRow)),
  ]);
  return { root, boxes, cells, show };
}
