import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { followPress } from "../../game-kit/cards/card-press";
import { makeSpots } from "../../game-kit/cards/card-spots";
import { makeCardTable } from "../../game-kit/cards/card-table";
import { type Cascade, cascade } from "../../game-kit/cards/cascade";
import type { TextOf } from "../../game-kit/page/page";
import type { SpiderEngine } from "./engine";
import { makeHintMarks } from "./hint-marks";
import {
  columnAt,
  columnUnder,
  type Layout,
  layoutOf,
  positions,
  runAt,
  sideWanted,
  stockAt,
} from "./layout";
import {
  CARDS,
  COLS,
  COLUMNS,
  type Hint,
  RUN_LENGTH,
  RUNS,
  type Source,
  type Spider,
} from "./position";
import type { texts } from "./texts";

/** What the table needs from the game's flow. */
export interface Play {
  /** Whether the player may move now. */
  canPlay(): boolean;
  dealRow(): void;
  /** Sends cards to their best place. */
  tap(source: Source): void;
  move(source: Source, column: number): void;
  hint(): void;
}

/** The table: shows a game, and turns taps, drags and keys into moves. */
export function makeView(engine: SpiderEngine, t: TextOf<typeof texts>, play: Play) {
  const { cards, el, feedback, num } = Tavrin;
  const table = makeCardTable({
    prefix: "sp",
    label: t("table"),
    indexOn: (cardWidth) => 0.4 * cardWidth,
  });
  const stockSlot = table.addSlot(t("stock"), undefined, "stock");
  const runSlots = Array.from({ length: RUNS }, () => table.addSlot(t("run")));
  const columnSlots = COLUMNS.map((col) => table.addSlot(t("column", { n: num(col + 1) })));
  const marks = makeHintMarks(table);
  const runsBadge = el("span", { class: "tv-badge" });
  let game: Spider; // the one being shown
  let layout: Layout | null = null; // null while the board has no size
  let stock: number[] = []; // as last drawn

  function countRuns(): void {
    runsBadge.textContent = t("runsN", { n: num(game.found.length) });
  }

  function measure(): Layout | null {
    const wrap = table.board.parentElement;
    const side = wrap?.classList.toggle("sp-wrap--side", sideWanted(wrap)) ?? false;
    return layoutOf(table.board, side);
  }

  /** Puts everything in its place. Cards glide there unless `isStill` is set. */
  function render(isStill = false): void {
    const dealt = stock.slice(game.stock.length).reverse();
    stock = game.stock.slice();
    countRuns();
    marks.clear();
    if (!layout) return;
    const places = positions(game, layout);
    dealt.forEach((card, turn) => {
      places[card].turn = turn;
    });
    placeSlots(layout);
    table.draw(places, layout.cw, isStill);
    spots.draw();
  }

  function placeSlots(layout: Layout): void {
    stockSlot.style.opacity = game.stock.length ? "0" : "";
    table.place(stockSlot, stockAt(layout));
    runSlots.forEach((slot, run) => {
      slot.style.visibility = layout.side && run > 0 ? "hidden" : "";
      table.place(slot, runAt(layout, run));
    });
    for (const col of COLUMNS) table.place(columnSlots[col], columnAt(layout, col));
  }

  /** Animates the columns' cards from the stock in a dealer's order, row by row. */
  function dealIn(): void {
    const order = game.tab[0].flatMap((_, row) => game.tab.flatMap((pile) => pile[row] ?? []));
    table.deal(order, stockSlot, { ms: 200, gap: 18 });
  }

  /** Returns null for a card that isn't face up in a column. */
  function sourceOf(card: number): Source | null {
    const col = game.tab.findIndex((column) => column.includes(card));
    const i = game.tab[col]?.indexOf(card);
    return i >= game.down[col] ? { col, i } : null;
  }

  /** Shakes a card that can't move. */
  function refuse({ col, i }: Source): void {
    feedback("bad");
    table.shake(game.tab[col][i]);
  }

  /** Does nothing while the previous row is still being dealt. */
  function dealRow(): void {
    if (!table.isDealing()) play.dealRow();
  }

  table.board.toggleAttribute("data-once", true); // a second tap would deal another row
  table.onStock(
    stockSlot,
    () => game.stock,
    () => play.canPlay() && dealRow(),
  );

  followPress(table, {
    grab(card) {
      if (!play.canPlay()) return [];
      spots.hide();
      // until its turn comes, a dealt card is still shown on the stock
      if (table.isDealing(card)) return [];
      const source = sourceOf(card);
      if (!source) return [];
      if (engine.movable(game, source.col, source.i)) return game.tab[source.col].slice(source.i);
      refuse(source);
      return [];
    },
    tap(card) {
      const source = sourceOf(card);
      if (source && play.canPlay()) play.tap(source);
    },
    drop(card, x) {
      const source = sourceOf(card);
      const column = layout ? columnUnder(layout, x) : -1;
      if (source && engine.legal(game, source, column) && play.canPlay()) play.move(source, column);
      else render();
    },
    giveBack: render,
  });

  /** The places that the keyboard can reach: the stock, then the columns. */
  const spots = makeSpots(table, {
    count: 1 + COLS,
    nodeAt(spot) {
      const pile = [game.stock, ...game.tab][spot];
      return pile.length ? table.nodeOf(pile[pile.length - 1]) : [stockSlot, ...columnSlots][spot];
    },
    act(spot) {
      if (spot === 0) dealRow();
      else if (game.tab[spot - 1].length) sendColumn(spot - 1);
      else feedback("bad");
    },
  });

  /** Moves the longest part of a column's run that has somewhere to go. */
  function sendColumn(col: number): void {
    const parts = game.tab[col].map((_, i) => ({ col, i }));
    const longest = parts.find((source) => engine.autoTarget(game, source) !== null);
    play.tap(longest ?? parts[parts.length - 1]);
  }

  followSize(table.board, () => {
    const before = layout;
    layout = measure();
    if (before?.width !== layout?.width || before?.height !== layout?.height) render(true);
  });

  return {
    board: table.board,
    runsBadge,
    refuse,
    /** Shows another game. The cards of a fresh deal fly in. */
    show(next: Spider, isFresh: boolean): void {
      game = next;
      stock = [];
      countRuns(); // first, as the badge takes space from the board
      layout = measure(); // fast only while there are no cards
      table.build(CARDS.map((card) => engine.face(game, card)));
      render(true);
      if (isFresh && layout) dealIn();
    },
    draw: () => render(),
    showHint(hint: Hint): void {
      if (layout) marks.show(game, layout, hint);
    },
    /** Celebrates the last finished run as it lands on its pile, unless it has been taken back. */
    burst(): void {
      const runs = game.found.length;
      const land = () => game.found.length >= runs && Tavrin.ui.burst(runSlots[runs - 1]);
      setTimeout(land, cards.pace(200));
    },
    useKey(event: KeyboardEvent): boolean {
      if (event.key === " ") dealRow();
      else if (Tavrin.keyIs(event, "h")) play.hint();
      else return spots.useKey(event);
      return true;
    },
    /** Makes the cards of a won game leap off their piles, kings first. */
    cascade(): Cascade {
      spots.hide();
      const leaping = (run: number[], i: number) => ({
        card: engine.face(game, run[i]),
        ...table.placeOf(run[i]),
        leave() {
          table.show(run[i], false);
          if (i + 1 < RUN_LENGTH) table.show(run[i + 1], true); // hidden beneath it until now
        },
      });
      return cascade({
        board: table.board,
        className: "sp-cascade",
        cardWidth: layout?.cw ?? 0,
        stepsBetween: 5,
        delay: cards.pace(400),
        cards: game.found[0].flatMap((_, i) => game.found.map((run) => leaping(run, i))),
      });
    },
  };
}
