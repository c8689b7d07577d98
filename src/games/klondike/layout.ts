import { columnPlaces, fitSteps } from "../../game-kit/cards/card-column";
import type { CardPlace } from "../../game-kit/cards/card-table";
import type { Klondike, Target } from "./position";

/**
 * The table's measurements, in pixels. It is seven slots wide: the columns are below; above them are
 * the stock, the waste, a free slot and the four foundations.
 */
export interface Layout {
  width: number; // of the board
  height: number;
  cw: number; // width of a card
  ch: number; // height of a card
  gap: number; // between slots
  x0: number; // left edge of the first slot
  ty: number; // top of the upper row
  cy: number; // top of the columns
  up: number; // vertical step after a face-up card in a column
  dn: number; // vertical step after a face-down card
  fan: number; // horizontal step between the cards of the waste
}

const MIN_STEPS = { up: 10, dn: 3 };

const STOCK = 0;
const WASTE = 1;
const FOUNDATIONS = 3; // and the slots after it

/** Null while the board has no size. */
export function layoutOf({ clientWidth: width, clientHeight: height }: Element): Layout | null {
  if (!width || !height) return null;
  const used = Math.min(width, 760);
  const gap = Math.max(4, Math.round(0.012 * used));
  // the upper row and a long column need about 4.6 card heights
  const room = Math.min((used - 8 * gap) / 7, 110, height / 4.6 / 1.4);
  const cw = Math.max(30, Math.floor(room));
  const ch = Math.round(1.4 * cw);
  return {
    width,
    height,
    cw,
    ch,
    gap,
    x0: Math.round((width - 7 * cw - 6 * gap) / 2),
    ty: gap,
    cy: 3 * gap + ch,
    up: Math.max(18, Math.round(0.3 * ch)),
    dn: Math.max(6, Math.round(0.12 * ch)),
    fan: Math.round(0.3 * cw),
  };
}

/** The left edge of a slot. */
const colX = ({ x0, cw, gap }: Layout, slot: number): number => x0 + slot * (cw + gap);

export const stockAt = (layout: Layout) => ({ x: colX(layout, STOCK), y: layout.ty });
export const wasteAt = (layout: Layout) => ({ x: colX(layout, WASTE), y: layout.ty });
export const homeAt = (layout: Layout, suit: number) => ({
  x: colX(layout, FOUNDATIONS + suit),
  y: layout.ty,
});
export const columnAt = (layout: Layout, col: number) => ({ x: colX(layout, col), y: layout.cy });

/** The place of every card, by card number. */
export function positions(game: Klondike, layout: Layout): CardPlace[] {
  const { tab, down, stock, waste, found, draw } = game;
  const places: CardPlace[] = [];

  stock.forEach((card, i) => {
    const under = i < stock.length - 2;
    places[card] = { ...stockAt(layout), z: 1 + i, down: true, under };
  });

  const fanStart = waste.length - (draw === 3 ? 3 : 1); // index of the first card in the fan
  waste.forEach((card, i) => {
    const { x, y } = wasteAt(layout);
    const steps = Math.max(0, i - Math.max(0, fanStart));
    const z = 1 + stock.length + i;
    places[card] = { x: x + steps * layout.fan, y, z, under: i < fanStart - 1 };
  });

  for (const suit of [0, 1, 2, 3]) {
    for (let rank = 0; rank < found[suit]; rank++) {
      const under = rank < found[suit] - 2;
      places[4 * rank + suit] = { ...homeAt(layout, suit), z: 100 + rank, under };
    }
  }

  tab.forEach((cards, col) => {
    const steps = fitSteps(layout, cards.length, down[col], MIN_STEPS);
    columnPlaces(columnAt(layout, col), cards.length, down[col], steps).forEach((place, i) => {
      places[cards[i]] = place;
    });
  });
  return places;
}

/** The target of cards dropped with their first card's corner at x, y. That card's centre decides. */
export function targetAt({ x0, cw, ch, gap, cy }: Layout, x: number, y: number): Target | null {
  const slot = Math.floor((x + cw / 2 - x0 + gap / 2) / (cw + gap));
  if (slot < 0 || slot > 6) return null;
  if (y + ch / 2 >= cy - gap) return { k: "tab", col: slot };
  return slot >= FOUNDATIONS ? { k: "found" } : null;
}
