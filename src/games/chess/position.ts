export type Side = "w" | "b";

/** Squares are numbered row by row from 0 (a8) to 63 (h1). */
export interface Position {
  board: string[]; // FEN letters, upper case for white; "" on an empty square
  turn: Side;
  castle: string; // castling rights left, out of KQkq
  ep: number; // the square that a pawn has just skipped; -1 for none
  half: number; // plies since the last pawn move or capture
  full: number; // move number, from 1
}

export const START = "rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR w KQkq - 0 1";
export const FILES = "abcdefgh";
export const VALUE: Record<string, number> = { p: 1, n: 3, b: 3, r: 5, q: 9, k: 0 };

export const rowOf = (square: number) => square >> 3;
export const columnOf = (square: number) => square & 7;
export const isDark = (square: number) => (rowOf(square) + columnOf(square)) % 2 === 1;
export const sqName = (square: number) => `${FILES[columnOf(square)]}${8 - rowOf(square)}`;
export const sqIdx = (name: string) => (8 - Number(name[1])) * 8 + FILES.indexOf(name[0]);

export const otherSide = (side: Side): Side => (side === "w" ? "b" : "w");

/** Returns the letter of a side's piece. `kind` can be in either case. */
export const letterOf = (kind: string, side: Side) =>
  side === "w" ? kind.toUpperCase() : kind.toLowerCase();

export function colorOf(letter: string): Side | null {
  if (!letter) return null;
  return letter === letter.toUpperCase() ? "w" : "b";
}

/** Reads a well-formed FEN; only the placement is required. */
export function parse(text: string): Position {
  const [placement, turn, castle = "-", ep = "-", half = 0, full = 1] = text.trim().split(/\s+/);
  const board: string[] = [];
  for (const sign of placement) {
    if (sign >= "1" && sign <= "8") board.push(...Array<string>(Number(sign)).fill(""));
    else if (sign !== "/") board.push(sign);
  }
  return {
    board,
    turn: turn === "b" ? "b" : "w",
    castle: castle === "-" ? "" : castle,
    ep: ep === "-" ? -1 : sqIdx(ep),
    half: Number(half),
    full: Number(full),
  };
}

export function fen({ board, turn, castle, ep, half, full }: Position): string {
  const signs = board.map((letter, i) => (i > 0 && i % 8 === 0 ? "/" : "") + (letter || "."));
  const placement = signs.join("").replace(/\.+/g, (gap) => String(gap.length));
  return [placement, turn, castle || "-", ep < 0 ? "-" : sqName(ep), half, full].join(" ");
}

/** Returns the total value of a side's pieces, in pawns. */
export const material = ({ board }: Position, side: Side): number =>
  board.reduce((sum, p) => (colorOf(p) === side ? sum + VALUE[p.toLowerCase()] : sum), 0);
