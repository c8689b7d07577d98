import type { Board } from "./board";
import { BISHOP, PAWN, ROOK } from "./codes";

/** Bonus for a passed pawn, by the number of ranks it has advanced. */
const PASSED_MG = [0, 5, 10, 15, 25, 40, 60];
const PASSED_EG = [0, 10, 20, 35, 60, 95, 140];
const TO_MOVE_BONUS = 10;

// Reused in every evaluation. The first two are indexed by side * 10 + file + 1, which leaves an
// empty file beyond each edge.
const pawnCount = new Int8Array(20);
const rearmost = new Int8Array(20); // rows from the side's own edge to its rearmost pawn
const noted = new Uint8Array(64); // squares of pawns and rooks

/** Rates the position for the side to move, in hundredths of a pawn. */
export function evaluate(board: Board): number {
  const { squares } = board;
  let { mg, eg } = board;
  let whiteBishops = 0;
  let blackBishops = 0;
  let count = 0;

  for (let i = 0; i < 20; i++) {
    pawnCount[i] = 0;
    rearmost[i] = 8;
  }
  for (let square = 0; square < 120; square = (square + 9) & ~8) {
    const code = squares[square];
    if (!code) continue;
    const type = code & 7;
    if (type === PAWN) notePawn(square, code >> 3);
    if (type === PAWN || type === ROOK) noted[count++] = square;
    else if (code === BISHOP) whiteBishops++;
    else if (type === BISHOP) blackBishops++;
  }

  for (let i = 0; i < count; i++) {
    const square = noted[i];
    const side = squares[square] >> 3;
    const sign = side ? -1 : 1;
    const own = fileIndex(square, side);
    const enemy = fileIndex(square, side ^ 1);
    if ((squares[square] & 7) === ROOK) {
      if (!pawnCount[own]) mg += sign * (pawnCount[enemy] ? 10 : 20);
      continue;
    }
    const advance = rowsFromHome(square, side) - 1;
    if (Math.min(rearmost[enemy - 1], rearmost[enemy], rearmost[enemy + 1]) >= 6 - advance) {
      mg += sign * PASSED_MG[advance];
      eg += sign * PASSED_EG[advance];
    }
    if (!pawnCount[own - 1] && !pawnCount[own + 1]) {
      mg -= sign * 10;
      eg -= sign * 15;
    }
  }

  let doubled = 0;
  for (let file = 1; file <= 8; file++) {
    doubled += Math.max(0, pawnCount[file] - 1) - Math.max(0, pawnCount[10 + file] - 1);
  }
  const pairs = (whiteBishops > 1 ? 1 : 0) - (blackBishops > 1 ? 1 : 0);
  mg += 30 * pairs - 12 * doubled;
  eg += 45 * pairs - 20 * doubled;

  const phase = Math.min(24, board.phase);
  const score = ((mg * phase + eg * (24 - phase)) / 24) | 0;
  return board.side ? TO_MOVE_BONUS - score : TO_MOVE_BONUS + score;
}

const fileIndex = (square: number, side: number) => side * 10 + (square & 7) + 1;
const rowsFromHome = (square: number, side: number) => (side ? square >> 4 : 7 - (square >> 4));

function notePawn(square: number, side: number): void {
  const index = fileIndex(square, side);
  pawnCount[index]++;
  rearmost[index] = Math.min(rearmost[index], rowsFromHome(square, side));
}
