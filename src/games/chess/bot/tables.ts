import { rng } from "../../../core/random";
import { BISHOP, BLACK, KING, KNIGHT, OFF_BOARD, PAWN, QUEEN, ROOK } from "./codes";

/** By piece type: value in the middlegame, value in the endgame, and weight in the game's phase. */
export const VAL_MG = [0, 100, 320, 330, 500, 950, 0];
export const VAL_EG = [0, 120, 300, 315, 540, 980, 0];
export const PHASE = [0, 0, 1, 1, 2, 4, 0];

/** Indices of the other hash keys, which follow those of the pieces (code * 128 + square). */
export const CASTLING_KEYS = 2048;
export const EP_KEYS = CASTLING_KEYS + 16;
export const SIDE_KEY = EP_KEYS + 8;

const CENTRE_PAWN_BONUS = [0, 0, 0, 8, 22, 14, 8, 0, 0]; // by rank
const KING_HOME_BONUS = [20, 30, 10, 0, 0, 10, 30, 20]; // by file

/** Returns a piece's square bonus in middlegame and endgame. Ranks are counted from its own side. */
function squareWorth(type: number, rank: number, file: number): [number, number] {
  const fromEdge = Math.min(file, 7 - file);
  const centre = fromEdge + Math.min(rank - 1, 8 - rank);
  const advance = rank - 2;
  switch (type) {
    case PAWN: {
      const place = fromEdge >= 2 ? CENTRE_PAWN_BONUS[rank] : fromEdge === 0 && rank >= 4 ? -4 : 0;
      return [6 * advance + place, 4 * advance * advance + 6 * advance];
    }
    case KNIGHT:
      return [8 * centre - 25, 6 * centre - 20];
    case BISHOP:
      return [4 * centre - (rank === 1 ? 20 : 10), 4 * centre - 10];
    case ROOK:
      return rank === 7 ? [20, 15] : [rank === 1 && fromEdge >= 2 ? 6 : 0, 0];
    case QUEEN:
      return [2 * centre - 5, 5 * centre - 12];
    default:
      return [rank === 1 ? KING_HOME_BONUS[file] : -15 * (rank - 1) - 10, 10 * centre - 30];
  }
}

/** Builds tables of value plus square bonus, by code * 128 + square. Black's are negative. */
export function makeWorths() {
  const middle = new Int16Array(16 * 128);
  const end = new Int16Array(16 * 128);
  for (let type = PAWN; type <= KING; type++) {
    for (let square = 0; square < 128; square++) {
      if (square & OFF_BOARD) continue;
      const [inMiddle, inEnd] = squareWorth(type, 8 - (square >> 4), square & 7);
      const white = type * 128 + square;
      const black = (type | BLACK) * 128 + (square ^ 0x70);
      middle[white] = VAL_MG[type] + inMiddle;
      end[white] = VAL_EG[type] + inEnd;
      middle[black] = -middle[white];
      end[black] = -end[white];
    }
  }
  return { middle, end };
}

/** Returns pairs of random words, always the same. A position's hash is the XOR of its pairs. */
export function makeKeys(): Int32Array {
  const random = rng(0x2545f491);
  return Int32Array.from({ length: (SIDE_KEY + 1) * 2 }, () => random() * 2 ** 32);
}

/** Returns by square the bit mask of castling rights that are left after a move from or to it. */
export function makeRightsKept(): Int8Array {
  const kept = new Int8Array(128).fill(15);
  return Object.assign(kept, { 0: 7, 4: 3, 7: 11, 112: 13, 116: 12, 119: 14 });
}
