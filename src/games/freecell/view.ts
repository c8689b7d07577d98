import { newPack } from "../../core/cards/code";
import { Tavrin } from "../../core/tavrin";
import { makeSurface, type Point } from "../../game-kit/boards/canvas";
import { followPress, type PressedTable } from "../../game-kit/cards/card-press";
import { type Cascade, cascade } from "../../game-kit/cards/cascade";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { makeArt } from "./art";
import { makeCursor } from "./cursor";
import type { FreecellEngine } from "./engine";
import { makeFlights } from "./flights";
import { dropAt, hitTest, layoutOf, positions } from "./layout";
import { type Freecell, pileAt, SOURCES, type Source } from "./position";
import { paintScene } from "./scene";

/** What the table needs from the game. */
export interface Play {
  /** Whether the player may move now. */
  canPlay(): boolean;
  /** Moves cards to the best place for them. */
  tap(source: Source): void;
  move(source: Source, to: number): void;
}

/** The table: draws the game, and turns taps, drags and keys into moves. */
export function makeView(engine: FreecellEngine, label: string, play: Play) {
  const { cards, feedback } = Tavrin;
  const surface = makeSurface({
    prefix: "fc",
    label,
    ratio: 4,
    redraw: refit,
  });
  surface.canvas.toggleAttribute("data-once", true); // a double tap would move the next card, too
  const board = surface.box;
  const flights = makeFlights();
  const cursor = makeCursor({ tap: play.tap, put });
  const animate = makeDrawLoop(paint);
  const held = new Map<number, Point>();
  let game: Freecell; // the game shown
  let layout = layoutOf(surface);
  let art = makeArt(layout);
  let places: Point[] = [];
  let isDealDue = false; // animate the deal once the board's size is known

  board.classList.add("fc-board");

  /** Draws a frame. Returns whether cards are still flying. */
  function paint(): boolean {
    if (!surface.isFitted()) return false;
    const flying = flights.now();
    const ring = engine.won(game) ? null : cursor.ring(game); // the keyboard does nothing after a win
    const keyboard = { picked: cursor.pickedCards(game), ring };
    paintScene(surface.begin(), art, { game, layout, places, flying, held, ...keyboard });
    return flying.size > 0;
  }

  /** Called when the board's size or the page's colours or font have changed. */
  function refit(): void {
    if (surface.width !== layout.width || surface.height !== layout.height) flights.stop();
    layout = layoutOf(surface);
    art = makeArt(layout);
    places = positions(game, layout);
    if (isDealDue) dealIn();
    paint();
  }

  /**
   * Animates the deal from the middle of the upper row: row by row, then what starts on the
   * foundations.
   */
  function dealIn(): void {
    isDealDue = false;
    const rows = [0, 1, 2, 3, 4, 5, 6];
    const dealt = rows.flatMap((row) => game.cols.flatMap((col) => col[row] ?? []));
    const order = [...dealt, ...newPack().filter((card) => !dealt.includes(card))];
    flights.deal(order, { x: Math.round((layout.width - layout.cw) / 2), y: layout.ty }, places);
    animate();
  }

  /** Slides every card from where it is shown to where it belongs. */
  function settle(): void {
    const flying = flights.now();
    const seen = places.map((at, card) => held.get(card) ?? flying.get(card) ?? at);
    held.clear();
    cursor.dropPick();
    places = positions(game, layout);
    flights.slide(seen, places);
    animate();
  }

  /** A card together with all cards on top of it, or null if it is on a foundation. */
  function sourceOf(card: number): Source | null {
    const src = SOURCES.find((place) => pileAt(game, place).includes(card));
    if (src === undefined) return null;
    const pile = pileAt(game, src);
    return { src, n: pile.length - pile.indexOf(card) };
  }

  function put({ src, n }: Source, to: number): boolean {
    const fitting = engine.fitCount(game, src, n, to);
    if (fitting) play.move({ src, n: fitting }, to);
    return fitting > 0;
  }

  /**
   * Drops a dragged card. Tries the column under the card's centre first, then the one under the
   * finger, which may be different if the card is held by its edge.
   */
  function drop(card: number, x: number, y: number, event: PointerEvent): void {
    const source = held.size && play.canPlay() ? sourceOf(card) : null;
    if (!held.size) feedback("bad"); // the cards aren't a run, so they were never picked up
    if (source) {
      const middle = { x: x + layout.cw / 2, y: y + layout.ch / 2 };
      const targets = [middle, surface.pointAt(event)]
        .map((point) => dropAt(game, layout, point, card))
        .filter((to) => to >= 0 && to !== source.src);
      if (targets.some((to) => put(source, to))) return;
      if (targets.length) feedback("bad");
    }
    settle();
  }

  const table: PressedTable = {
    board,
    cardAt: (spot) => hitTest(game, layout, surface.pointAt(spot)),
    placeOf: (card) => places[card],
    hold(pressed, dx, dy) {
      if (!engine.isRun(pressed, 0)) return;
      const { x, y } = places[pressed[0]];
      pressed.forEach((card, n) => {
        held.set(card, { x: x + dx, y: y + dy + n * layout.ov });
      });
      animate();
    },
    letGo() {}, // `settle` slides them on from where they are
  };

  followPress(table, {
    grab(card) {
      if (!play.canPlay()) return [];
      cursor.hide();
      cursor.dropPick();
      animate();
      const source = sourceOf(card);
      return source ? pileAt(game, source.src).slice(-source.n) : [];
    },
    tap(card) {
      const source = sourceOf(card);
      if (source && play.canPlay()) play.tap(source);
    },
    drop,
    giveBack: settle,
  });

  return {
    board,
    /** Shows a different game. The cards of a new deal fly in. */
    show(next: Freecell, isFresh: boolean): void {
      game = next;
      places = positions(game, layout);
      isDealDue = isFresh;
      held.clear();
      flights.stop();
      cursor.dropPick();
      cursor.reset();
      surface.reshape();
    },
    draw: settle,
    useKey({ key }: KeyboardEvent): boolean {
      const isUsed = cursor.useKey(game, key);
      if (isUsed) animate();
      return isUsed;
    },
    /** The animation after a win: the cards leap off the foundations, kings first. */
    cascade(): Cascade {
      const order = newPack().sort((a, b) => cards.rank(b) - cards.rank(a) || a - b);
      return cascade({
        board,
        className: "fc-cascade",
        cardWidth: layout.cw,
        stepsBetween: 7,
        delay: cards.pace(260),
        cards: order.map((card) => ({ card, ...places[card] })),
        paint(pen, card, x, y) {
          pen.direction = "ltr";
          art.card(pen, card, { x, y });
        },
      });
    },
  };
}
