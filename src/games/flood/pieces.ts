/** Cells are numbered row by row. */
export const COLS = 8;
export const ROWS = 8;
export const NN = COLS * ROWS;

/** The sides of a cell, as bits. */
export const N = 1;
export const E = 2;
export const S = 4;
export const W = 8;
export const DIRS = [N, E, S, W];

/** The next side, clockwise. */
export const cw = (side: number): number => ((side << 1) | (side >> 3)) & 15;
export const opp = (side: number): number => cw(cw(side));
export const axis = (side: number): "v" | "h" => (side & (N | S) ? "v" : "h");

/** The neighbouring cell on a side, or -1 beyond the board's edge. */
export function nb(cell: number, side: number): number {
  const col = (cell % COLS) + Number(side === E) - Number(side === W);
  const row = Math.floor(cell / COLS) + Number(side === S) - Number(side === N);
  return col >= 0 && col < COLS && row >= 0 && row < ROWS ? row * COLS + col : -1;
}

export interface Piece {
  m: number; // open sides
  k: "straight" | "bend" | "tee" | "cross";
  stem?: number; // only for a tee
  turn?: number; // where water that enters through the stem leaves: it turns right
}

const tee = (stem: number): Piece => ({ m: 15 ^ opp(stem), k: "tee", stem, turn: cw(opp(stem)) });

export const KINDS = ["h", "v", "ne", "es", "sw", "wn", "tn", "te", "ts", "tw", "x"] as const;
export type PieceName = (typeof KINDS)[number];

/** How often each piece is drawn, out of 20, in the order of `KINDS`. */
export const WEIGHTS = [3, 3, 2, 2, 2, 2, 1, 1, 1, 1, 2];

export const PIECES: Record<PieceName, Piece> = {
  h: { m: E | W, k: "straight" },
  v: { m: N | S, k: "straight" },
  ne: { m: N | E, k: "bend" },
  es: { m: E | S, k: "bend" },
  sw: { m: S | W, k: "bend" },
  wn: { m: W | N, k: "bend" },
  tn: tee(N),
  te: tee(E),
  ts: tee(S),
  tw: tee(W),
  x: { m: 15, k: "cross" },
};

export const isPiece = (name: unknown): name is PieceName => KINDS.includes(name as PieceName);

/** The side where water leaves a piece, or 0 if it can't enter: no piece, or closed on `inSide`. */
export function exitOf(name: PieceName | "", inSide: number): number {
  if (!name || !(PIECES[name].m & inSide)) return 0;
  const { m, k, stem, turn = 0 } = PIECES[name];
  if (k === "bend") return m ^ inSide;
  return inSide === stem ? turn : opp(inSide);
}
