import type { Point } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import type { Art } from "./art";
import { type Layout, overlap, slotAt } from "./layout";
import { CELL, COLUMNS, FOUND, type Freecell, pileAt, type Source, SUITS } from "./position";

/** Everything that a frame shows. */
export interface Scene {
  game: Freecell;
  layout: Layout;
  places: Point[]; // of cards at rest
  flying: Map<number, Point>; // bottom card first
  held: Map<number, Point>; // cards being dragged
  picked: number[]; // cards picked up with the keyboard
  ring: Source | null; // of the keyboard cursor
}

export function paintScene(pen: Pen, art: Art, scene: Scene): void {
  const { game, layout, places, flying, held, picked, ring } = scene;
  const isAtRest = (card: number) => !flying.has(card) && !held.has(card);
  pen.clearRect(0, 0, layout.width, layout.height);

  for (const i of SUITS) {
    const parked = game.cells[i];
    art.slot(pen, slotAt(layout, CELL + i));
    if (parked >= 0 && isAtRest(parked)) {
      art.card(pen, parked, places[parked], picked.includes(parked));
    }
    art.slot(pen, slotAt(layout, FOUND + i), i);
    // while a card flies to its foundation, show the one below it
    let top = 4 * (game.found[i] - 1) + i;
    while (flying.has(top)) top -= 4;
    if (top >= 0) art.card(pen, top, places[top]);
  }

  for (const col of COLUMNS) {
    const cards = game.cols[col];
    if (!cards.length || !isAtRest(cards[0])) art.slot(pen, slotAt(layout, col));
    cards.forEach((card, k) => {
      const isCovered = k + 1 < cards.length && isAtRest(cards[k + 1]);
      const strip = isCovered ? overlap(layout, cards.length) : layout.ch;
      if (isAtRest(card)) art.card(pen, card, places[card], picked.includes(card), strip);
    });
  }

  if (ring && !held.size) {
    const spanned = ring.n ? pileAt(game, ring.src).slice(-ring.n) : [];
    const points = spanned.length
      ? spanned.map((card) => flying.get(card) ?? places[card])
      : [slotAt(layout, ring.src)];
    art.cursor(pen, points[0], points[points.length - 1].y);
  }

  // of the cards still on the dealer's pile, only the top one is visible
  [...flying].forEach(([card, at], i, all) => {
    const above = all[i + 1]?.[1];
    if (!held.has(card) && (above?.x !== at.x || above.y !== at.y)) art.card(pen, card, at);
  });
  for (const [card, at] of held) art.card(pen, card, at, true);
}
