import { columnPlaces, fitSteps, type Steps } from "../../game-kit/cards/card-column";
import type { CardPlace } from "../../game-kit/cards/card-table";
import { COLS, RUN_LENGTH, type Spider } from "./position";

/**
 * The table's dimensions, in pixels of the board. The stock and the finished runs are in a row
 * above the ten columns, or at either side of them on a wide, low screen.
 */
export interface Layout extends Steps {
  width: number; // of the board
  height: number;
  side: boolean;
  cw: number; // width of a card
  ch: number; // height of a card
  gap: number; // between slots
  x0: number; // left edge of the first slot
  ty: number; // top of the stock and of the first finished run
  cy: number; // top of the columns
  off: number; // the slot of the first column
}

const MIN_STEPS = { up: 8, dn: 2 };

export const sideWanted = (wrap: Element): boolean => wrap.clientWidth > 1.9 * wrap.clientHeight;

/** Returns null while the board has no size. */
export function layoutOf(board: Element, side: boolean): Layout | null {
  const { clientWidth: width, clientHeight: height } = board;
  if (!width || !height) return null;
  const slots = side ? COLS + 2 : COLS;
  const used = Math.min(width, side ? 1100 : 900);
  const gap = Math.max(2, Math.round(used * (side ? 0.008 : 0.006)));
  const highest = side ? (height - 2 * gap) / 2.4 : height / 5; // a column needs room to grow
  const room = Math.min((used - gap * (slots + 1)) / slots, 96, highest / 1.4);
  const cw = Math.max(24, Math.floor(room));
  const ch = Math.round(1.4 * cw);
  return {
    width,
    height,
    side,
    cw,
    ch,
    gap,
    x0: Math.round((width - slots * cw - (slots - 1) * gap) / 2),
    ty: side ? height - gap - ch : gap,
    cy: side ? gap : 3 * gap + ch,
    off: side ? 1 : 0,
    up: Math.max(16, Math.round(0.4 * ch)),
    dn: Math.max(6, Math.round(0.14 * ch)),
  };
}

/** The left edge of a slot. */
const colX = ({ x0, cw, gap }: Layout, slot: number): number => x0 + slot * (cw + gap);

export const columnAt = (layout: Layout, col: number) => ({
  x: colX(layout, col + layout.off),
  y: layout.cy,
});

/** The stock shows one card back for each row left in it; row 0 is dealt last. */
export function stockAt({ side, x0, ty, cw }: Layout, row = 0) {
  const fan = row * Math.max(4, Math.round(0.16 * cw));
  return side ? { x: x0, y: ty - fan } : { x: x0 + fan, y: ty };
}

export function runAt(layout: Layout, run: number) {
  const { side, ty, ch } = layout;
  if (side) return { x: colX(layout, COLS + 1), y: ty - run * Math.round(0.16 * ch) };
  return { x: colX(layout, COLS - 1 - run), y: ty };
}

export const stepsOf = ({ tab, down }: Spider, layout: Layout, col: number): Steps =>
  fitSteps(layout, tab[col].length, down[col], MIN_STEPS);

/** The place of every card. */
export function positions(game: Spider, layout: Layout): CardPlace[] {
  const { tab, down, stock, found } = game;
  const places: CardPlace[] = [];

  stock.forEach((card, i) => {
    const under = i % COLS !== COLS - 1;
    places[card] = { ...stockAt(layout, Math.floor(i / COLS)), z: 1 + i, down: true, under };
  });

  found.forEach((cards, run) => {
    cards.forEach((card, i) => {
      places[card] = { ...runAt(layout, run), z: 100 + 20 * run + RUN_LENGTH - i, under: i > 1 };
    });
  });

  tab.forEach((cards, col) => {
    const steps = stepsOf(game, layout, col);
    columnPlaces(columnAt(layout, col), cards.length, down[col], steps).forEach((place, i) => {
      places[cards[i]] = place;
    });
  });
  return places;
}

/** The column under the centre of a card whose left edge is at `x`; may be none of the ten. */
export const columnUnder = ({ x0, cw, gap, off }: Layout, x: number): number =>
  Math.floor((x + cw / 2 - x0 + gap / 2) / (cw + gap)) - off;
