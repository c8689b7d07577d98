import { TAB } from "./cut";

/** Columns and rows, by number of pieces. */
export const CUTS: Record<number, [cols: number, rows: number]> = {
  12: [3, 4],
  24: [4, 6],
  48: [6, 8],
  96: [8, 12],
  150: [10, 15],
};
export const COUNTS = Object.keys(CUTS).map(Number);
/** Counts that are offered only if no side of a piece is shorter than `MIN_PIECE`, in px. */
export const BIG_ONLY = [150];
export const MIN_PIECE = 44;
/** A picture's height divided by its width. */
export const ASPECT = 4 / 3;

// The space that the picture leaves for other things, in px.
export const BARS = 110; // above and below it, if the loose pieces are below
export const EDGE = 24; // above and below it, if they are beside it
export const SIDES = 24;
export const GAP = 12; // to the column of loose pieces
export const MAX_W = 900;
const MIN_H = 200;

/** The size of a picture and of its cells, in px. */
export interface Layout {
  w: number;
  h: number;
  cols: number;
  rows: number;
  cw: number;
  ch: number; // may be a fraction
  m: number; // the margin around a cell, for knobs and rims
}

/** The space that a picture may take. */
export interface Room {
  side: boolean; // whether the loose pieces are beside the frame, not below it
  w: number;
  h: number;
}

const widest = (w: number, h: number) => Math.min(w, h / ASPECT);

export function layout(availW: number, availH: number, count: number): Layout {
  const [cols, rows] = CUTS[count];
  const cw = Math.max(1, Math.floor(widest(availW, availH) / cols));
  const w = cw * cols;
  const h = Math.round(w * ASPECT);
  const ch = h / rows;
  return { w, h, cols, rows, cw, ch, m: Math.ceil(TAB * Math.max(cw, ch)) + 2 };
}

/** Puts the loose pieces below the frame or beside it, whichever allows the larger picture. */
export function room(mainW: number, mainH: number, trayW: number, trayH: number): Room {
  const within = (side: boolean, w: number, h: number): Room => ({
    side,
    w: Math.min(w, MAX_W) - SIDES,
    h: Math.max(MIN_H, h),
  });
  const below = within(false, mainW, mainH - trayH - BARS);
  const beside = within(true, mainW - trayW - GAP, mainH - EDGE);
  return widest(beside.w, beside.h) > widest(below.w, below.h) ? beside : below;
}

export function offered(availW: number, availH: number): number[] {
  return COUNTS.filter((count) => {
    const { cw, ch } = layout(availW, availH, count);
    return !BIG_ONLY.includes(count) || Math.min(cw, ch) >= MIN_PIECE;
  });
}
