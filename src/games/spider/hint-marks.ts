/*
 * Draws a hint as temporary elements on the board, without changing the game or moving its cards.
 * `show` works out both ends of the move from where the cards lie now, rings them and sends a copy
 * of each card across. Rings and copies all go into `marks`, which `clear` empties before the next
 * hint or when the time is up.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import type { CardTable } from "../../game-kit/cards/card-table";
import { makeTimer } from "../../game-kit/time/timer";
import { columnAt, type Layout, stepsOf, stockAt } from "./layout";
import { COLS, type Hint, type Spider, topOf } from "./position";

/** Must equal the duration of the rings' animation in the style sheet. */
const HINT_MS = 1400;

/** Shows a hint: rings at both ends of a move, and faint copies of the cards gliding across. */
export function makeHintMarks(table: CardTable) {
  const timer = makeTimer();
  const marks: HTMLElement[] = [];

  function clear(): void {
    for (const mark of marks.splice(0)) mark.remove();
  }

  function ring(at: Point, width: number, height: number): void {
    const style = { width: `${width}px`, height: `${height}px` };
    const mark = table.board.appendChild(Tavrin.el("div", { class: "sp-ring", style }));
    table.place(mark, at);
    marks.push(mark);
  }

  function glide(card: number, n: number, dx: number, dy: number): void {
    const { x, y } = table.placeOf(card);
    const ghost = table.nodeOf(card).cloneNode(true) as HTMLElement;
    ghost.className = "sp-card sp-ghost";
    ghost.setAttribute("aria-hidden", "true");
    ghost.style.zIndex = String(4500 + n);
    marks.push(table.board.appendChild(ghost));
    const there = `translate(${x + dx}px, ${y + dy}px)`;
    // The copies travel for the first 60% of the time, 840 of 1400 ms, and then fade where they
    // landed.
    ghost.animate(
      [
        { transform: `translate(${x}px, ${y}px)`, opacity: 0.85 },
        { transform: there, opacity: 0.85, offset: 0.6 },
        { transform: there, opacity: 0 },
      ],
      { duration: HINT_MS, easing: "ease-in-out" },
    );
  }

  /** Where the next card of a column would go. */
  function endOf(game: Spider, layout: Layout, col: number): Point {
    if (!game.tab[col].length) return columnAt(layout, col);
    const { x, y } = table.placeOf(topOf(game, col));
    return { x, y: Math.round(y + stepsOf(game, layout, col).up) };
  }

  function show(game: Spider, layout: Layout, hint: Hint): void {
    const { cw, ch } = layout;
    clear();
    timer.after(HINT_MS, clear);
    if ("deal" in hint) {
      const first = stockAt(layout);
      const last = stockAt(layout, game.stock.length / COLS - 1);
      // The fan of rows grows to the right, or upwards at the side, so the ring's corner takes `x`
      // from the first row and `y` from the last. With 30 cards and `cw` 50, the last row is 16
      // pixels away and the ring that much longer than a card.
      ring({ x: first.x, y: last.y }, last.x - first.x + cw, first.y - last.y + ch);
      return;
    }
    const { src, dst } = hint;
    const cards = game.tab[src.col].slice(src.i);
    const from = table.placeOf(cards[0]);
    const to = endOf(game, layout, dst);
    ring(from, cw, table.placeOf(topOf(game, src.col)).y - from.y + ch);
    ring(to, cw, ch);
    if (Tavrin.ui.reduceMotion()) return;
    // One shared offset keeps the cards' spacing, and the rising `n` keeps later cards in front.
    cards.forEach((card, n) => {
      glide(card, n, to.x - from.x, to.y - from.y);
    });
  }

  return { show, clear };
}
