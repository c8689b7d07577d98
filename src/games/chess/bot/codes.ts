/** A piece's code is its type, plus 8 for black; 0 is an empty square. */
export const PAWN = 1;
export const KNIGHT = 2;
export const BISHOP = 3;
export const ROOK = 4;
export const QUEEN = 5;
export const KING = 6;
export const BLACK = 8;

/** FEN letters by piece code. */
export const LETTER = " PNBRQK  pnbrqk";

/** A square is row * 16 + file, so that a step off the board sets one of these bits. */
export const OFF_BOARD = 0x88;

/** Converts a square to its number in the rules, from 0 (a8) to 63 (h1). */
export const squareNumber = (square: number) => (square >> 4) * 8 + (square & 7);

/** A move's code: 7 bits for `from`, 7 for `to`, 3 for the promotion's type, then these flags. */
export const F_EP = 1 << 17;
export const F_CASTLE = 2 << 17;
export const F_DOUBLE = 4 << 17;

export const fromOf = (move: number) => move & 127;
export const toOf = (move: number) => (move >> 7) & 127;
export const promotionOf = (move: number) => (move >> 14) & 7;

export const MAXPLY = 64; // the most plies in a line
export const MAX_MOVES = 256; // the most moves in a position
