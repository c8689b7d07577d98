import { suit } from "../../core/cards/code";
import type { Point, Size } from "../../game-kit/boards/canvas";
import { CELL, FOUND, type Freecell, SUITS } from "./position";

/**
 * The sizes and positions on the table, in pixels. Eight slots are side by side: the columns below,
 * and four free cells and four foundations above them.
 */
export interface Layout extends Size {
  gap: number; // between slots
  cw: number; // width of a card
  ch: number; // height of a card
  x0: number; // left edge of the first slot
  ty: number; // top of the upper row
  cy: number; // top of the columns
  ov: number; // visible strip of a covered card
}

/** Maximum width of the table. Cards can be dragged over the whole board. */
const BOARD_MAX = 680;

export function layoutOf({ width, height }: Size): Layout {
  const used = Math.min(width, BOARD_MAX);
  const gap = Math.max(3, Math.round(0.014 * used));
  const cw = Math.max(20, Math.floor(Math.min((used - 9 * gap) / 8, 92, (0.2 * height) / 1.4)));
  const ch = Math.round(1.4 * cw);
  return {
    width,
    height,
    gap,
    cw,
    ch,
    x0: Math.round((width - 8 * cw - 7 * gap) / 2),
    ty: 2,
    cy: 2 + ch + Math.round(2.5 * gap),
    ov: Math.max(16, Math.round(0.48 * cw)),
  };
}

/** The top left corner of a place. */
export const slotAt = ({ x0, cw, gap, ty, cy }: Layout, place: number): Point => ({
  x: x0 + (place % CELL) * (cw + gap),
  y: place < CELL ? cy : ty,
});

/** The distance between the cards in a column of `n`, reduced if the column would leave the board. */
export const overlap = ({ height, cy, ch, ov }: Layout, n: number): number =>
  n <= 1 ? ov : Math.max(5, Math.min(ov, (height - cy - ch - 4) / (n - 1)));

/** The position of every card. */
export function positions({ cols, cells, found }: Freecell, layout: Layout): Point[] {
  const places: Point[] = [];
  cols.forEach((cards, col) => {
    const { x, y } = slotAt(layout, col);
    cards.forEach((card, k) => {
      places[card] = { x, y: y + k * overlap(layout, cards.length) };
    });
  });
  for (const i of SUITS) {
    if (cells[i] >= 0) places[cells[i]] = slotAt(layout, CELL + i);
    for (let rank = 0; rank < found[i]; rank++) places[4 * rank + i] = slotAt(layout, FOUND + i);
  }
  return places;
}

/** The slot at an x, or -1 beside the table. Half of each gap belongs to the slot next to it. */
function colAt({ x0, cw, gap }: Layout, x: number): number {
  const slot = Math.floor((x - x0 + gap / 2) / (cw + gap));
  return slot >= 0 && slot < CELL ? slot : -1;
}

/** The card visible at a point, in a column or free cell, or -1. */
export function hitTest({ cols, cells }: Freecell, layout: Layout, { x, y }: Point): number {
  const { ty, cy, ch } = layout;
  const slot = colAt(layout, x);
  if (slot < 0) return -1;
  if (y >= ty && y <= ty + ch) return cells[slot] ?? -1;
  const cards = cols[slot];
  const step = overlap(layout, cards.length);
  const last = cards.length - 1;
  if (y > cy + last * step + ch) return -1;
  return cards[Math.min(last, Math.floor((y - cy) / step))] ?? -1;
}

/** Where a card dropped on the upper row goes: its own foundation for any of them, or a free cell. */
export function topTarget({ cells }: Freecell, slot: number, card: number): number {
  if (slot >= cells.length) return FOUND + suit(card);
  const isTaken = cells[slot] >= 0 && cells[slot] !== card;
  return CELL + (isTaken && cells.includes(-1) ? cells.indexOf(-1) : slot);
}

/** The place for a card dropped at a point, or -1 beside the table. */
export function dropAt(game: Freecell, layout: Layout, { x, y }: Point, card: number): number {
  const slot = colAt(layout, x);
  return slot >= 0 && y < layout.cy - layout.gap ? topTarget(game, slot, card) : slot;
}
