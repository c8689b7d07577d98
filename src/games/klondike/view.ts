import { newPack } from "../../core/cards/code";
import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { followPress } from "../../game-kit/cards/card-press";
import { makeSpots } from "../../game-kit/cards/card-spots";
import { makeCardTable } from "../../game-kit/cards/card-table";
import { type Cascade, cascade } from "../../game-kit/cards/cascade";
import type { TextOf } from "../../game-kit/page/page";
import type { KlondikeEngine } from "./engine";
import {
  columnAt,
  homeAt,
  type Layout,
  layoutOf,
  positions,
  stockAt,
  targetAt,
  wasteAt,
} from "./layout";
import type { Klondike, Source, Target } from "./position";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

/** What the table needs from the game's flow. */
export interface Play {
  /** Whether the player may move now. */
  canPlay(): boolean;
  draw(): void;
  /** Sends tapped cards to the best place for them. */
  tap(source: Source): void;
  move(source: Source, target: Target): void;
}

const SUITS = [0, 1, 2, 3];
const RANKS_DOWN = [12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0];
const COLUMNS = [0, 1, 2, 3, 4, 5, 6];
const CARDS = newPack();

/** The table: shows a game, and turns taps, drags and keys into moves. */
export function makeView(engine: KlondikeEngine, t: Text, play: Play) {
  const { cards, feedback, icon, num } = Tavrin;
  const table = makeCardTable({ prefix: "kl", label: t("table") });
  const stockSlot = table.addSlot(t("stock"), icon("refresh", 22), "stock");
  const wasteSlot = table.addSlot(t("waste"));
  const homeSlots = SUITS.map((suit) => table.addSlot(t("home"), cards.GLYPH[suit]));
  const columnSlots = COLUMNS.map((col) => table.addSlot(t("column", { n: num(col + 1) })));
  let game: Klondike;
  let layout: Layout | null = null; // null while the board has no size

  /** Puts everything in its place. The cards glide there, unless `still` is set. */
  function render(still = false, measured = layoutOf(table.board)): void {
    layout = measured;
    if (!layout) return;
    stockSlot.style.opacity = game.stock.length ? "0" : "";
    table.place(stockSlot, stockAt(layout));
    table.place(wasteSlot, wasteAt(layout));
    for (const suit of SUITS) table.place(homeSlots[suit], homeAt(layout, suit));
    for (const col of COLUMNS) table.place(columnSlots[col], columnAt(layout, col));
    const fanned = game.draw === 3 ? game.waste.slice(-3, -1) : [];
    for (const card of CARDS) {
      table.nodeOf(card).classList.toggle("kl-fanned", fanned.includes(card));
    }
    table.draw(positions(game, layout), layout.cw, still);
    spots.draw();
  }

  /** Makes the columns' cards fly in from the stock, row by row as a dealer lays them out. */
  function dealIn(): void {
    const order = COLUMNS.flatMap((row) => game.tab.slice(row).map((cards) => cards[row]));
    table.deal(order, stockSlot, { ms: 220, gap: 28 });
  }

  /** Where a card can be taken from; null if it can't be taken. */
  function sourceOf(card: number): Source | null {
    const { tab, down, waste, found } = game;
    if (card === waste[waste.length - 1]) return { k: "waste" };
    const s = cards.suit(card);
    if (found[s] === cards.rank(card) + 1) return { k: "found", s };
    const col = tab.findIndex((column) => column.includes(card));
    const i = tab[col]?.indexOf(card);
    return i >= down[col] ? { k: "tab", col, i } : null;
  }

  table.onStock(
    stockSlot,
    () => game.stock,
    () => play.canPlay() && play.draw(),
  );

  followPress(table, {
    grab(card) {
      if (!play.canPlay()) return [];
      spots.hide();
      const source = sourceOf(card);
      return (source && engine.cardsAt(game, source)) ?? [];
    },
    tap(card) {
      const source = sourceOf(card);
      if (source && play.canPlay()) play.tap(source);
    },
    drop(card, x, y) {
      const source = sourceOf(card);
      const target = layout && targetAt(layout, x, y);
      const fits = source && target && engine.legal(game, source, target);
      if (fits && play.canPlay()) play.move(source, target);
      else render();
    },
    giveBack: render,
  });

  /** The arrow keys step through the stock, the waste and the columns. */
  const spots = makeSpots(table, {
    count: 9,
    nodeAt(spot) {
      const { tab, waste } = game;
      const pile = [[], waste, ...tab][spot];
      const slot = [stockSlot, wasteSlot, ...columnSlots][spot];
      return pile.length ? table.nodeOf(pile[pile.length - 1]) : slot;
    },
    act(spot) {
      const { tab, waste } = game;
      if (spot === 0) play.draw();
      else if (spot === 1 && waste.length) play.tap({ k: "waste" });
      else if (spot > 1 && tab[spot - 2].length) sendColumn(spot - 2);
      else feedback("bad");
    },
  });

  /** Sends a column's top card home, else all its open cards, else the top card alone. */
  function sendColumn(col: number): void {
    const top: Source = { k: "tab", col, i: game.tab[col].length - 1 };
    const run: Source = { k: "tab", col, i: game.down[col] };
    const topGoesHome = engine.autoTarget(game, top)?.k === "found";
    play.tap(topGoesHome || !engine.autoTarget(game, run) ? top : run);
  }

  followSize(table.board, () => {
    const { clientWidth, clientHeight } = table.board;
    if (clientWidth !== layout?.width || clientHeight !== layout.height) render(true);
  });

  return {
    board: table.board,
    /** Puts another game on the table; the cards of a fresh deal fly in. */
    show(next: Klondike, isFresh: boolean): void {
      game = next;
      const measured = layoutOf(table.board); // measuring is faster before the cards are there
      table.build(CARDS);
      render(true, measured);
      if (isFresh) dealIn();
    },
    draw: () => render(),
    /** Shakes the tapped cards to show that they can't move. */
    shake(source: Source): void {
      const held = engine.cardsAt(game, source);
      if (held) table.shake(held[0]);
    },
    useKey(event: KeyboardEvent): boolean {
      if (event.key !== " ") return spots.useKey(event);
      play.draw();
      return true;
    },
    /** Makes the cards of a won game leap off the foundations, kings first. */
    cascade(): Cascade {
      spots.hide();
      const order = RANKS_DOWN.flatMap((rank) => SUITS.map((suit) => 4 * rank + suit));
      return cascade({
        board: table.board,
        className: "kl-cascade",
        cardWidth: layout?.cw ?? 0,
        stepsBetween: 7,
        delay: cards.pace(180),
        cards: order.map((card) => ({
          card,
          ...table.placeOf(card),
          leave() {
            table.show(card, false);
            if (card >= 4) table.show(card - 4, true); // the one below it may still be hidden
          },
        })),
      });
    },
  };
}
