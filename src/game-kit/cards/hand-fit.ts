/** Where the cards of a hand lie, in pixels. */
export interface HandFit {
  width: number; // of a card
  step: number; // from one card's left edge to the next one's
  perRow: number;
  rows: number;
}

/** A covered card shows at least this share of its width: enough for its index. */
const STRIP = 0.38;
/** How much of a covered card a finger needs, in pixels. */
const MIN_STEP = 17;
/** How much cards overlap when there is plenty of room, in pixels. */
const MIN_OVERLAP = 4;

/**
 * Fits a hand into one row: first its cards overlap more, then they get narrower. Only a hand whose
 * cards would be too close together to tap takes a second row. With a `strip` above 1, the cards
 * don't touch.
 */
export function fitHand(count: number, room: number, natural: number, strip = STRIP): HandFit {
  function fitInto(rows: number): HandFit {
    const perRow = Math.ceil(count / rows);
    const width = Math.min(natural, room / (1 + (perRow - 1) * strip));
    const widest = Math.max(width - MIN_OVERLAP, strip * width);
    const step = perRow > 1 ? Math.min(widest, (room - width) / (perRow - 1)) : widest;
    return { width, step, perRow, rows };
  }
  const row = fitInto(1);
  return row.step < MIN_STEP ? fitInto(2) : row;
}
