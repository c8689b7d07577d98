/** Where the cards of a hand lie, in pixels. */
export interface HandFit {
  width: number; // of a card
  step: number; // from one card's left edge to the next one's
  perRow: number;
  rows: number;
}

/** A covered card shows at least this share of its width: enough for its index. */
const STRIP = 0.38;
/** Cards get no narrower for the sake of one row. */
const NARROWEST = 40;
/** Cards that have all the room still touch. */
const LEAST_OVERLAP = 4;

/**
 * Fits a hand into one row: its cards overlap more and more, then they get narrower. Only a hand
 * that could no longer be read takes a second row. With a `strip` above 1 the cards keep apart.
 */
export function fitHand(count: number, room: number, natural: number, strip = STRIP): HandFit {
  const widthFor = (cards: number) => Math.min(natural, room / (1 + (cards - 1) * strip));
  const rows = widthFor(count) < Math.min(natural, NARROWEST) ? 2 : 1;
  const perRow = Math.max(1, Math.ceil(count / rows));
  const width = widthFor(perRow);
  const widest = Math.max(width - LEAST_OVERLAP, strip * width);
  const step = perRow > 1 ? Math.min(widest, (room - width) / (perRow - 1)) : widest;
  return { width, step, perRow, rows };
}
