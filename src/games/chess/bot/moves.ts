/*
 * Generates the bot's moves and detects checks on a board whose rows are 16 indices apart. The
 * generator writes packed integers into a list the caller owns, passing the end index from helper
 * to helper, so nothing is allocated per node. Its moves may still leave the king in check; that
 * is found by making the move and testing the king's square. Making and unmaking change the shared
 * board in place, so the two have to be paired in reverse order.
 */
import { type Board, makeMove, unmakeMove } from "./board";
import {
  BISHOP,
  BLACK,
  F_CASTLE,
  F_DOUBLE,
  F_EP,
  KING,
  KNIGHT,
  MAX_MOVES,
  OFF_BOARD,
  PAWN,
  QUEEN,
  ROOK,
} from "./codes";

/**
 * One row is 16 and one file is 1, so -33 means two rows towards index 0 and one file left. A step
 * across an edge lands on an index that OFF_BOARD catches.
 */
const N_DIRS = [-33, -31, -18, -14, 14, 18, 31, 33];
const K_DIRS = [-17, -16, -15, -1, 1, 15, 16, 17];
const B_DIRS = [-17, -15, 15, 17];
const R_DIRS = [-16, -1, 1, 16];
const DIRS = [N_DIRS, B_DIRS, R_DIRS, K_DIRS, K_DIRS]; // by piece type, starting with the knight

const hasPiece = (squares: Int8Array, square: number, code: number) =>
  !(square & OFF_BOARD) && squares[square] === code;

/** Returns the first piece along a ray; 0 if there is none. */
function firstPiece(squares: Int8Array, square: number, step: number): number {
  for (let at = square + step; !(at & OFF_BOARD); at += step) if (squares[at]) return squares[at];
  return 0;
}

/**
 * Looks outwards from the square, as a piece that could be reached from here by its own kind of
 * step also attacks it.
 */
function attacked({ squares }: Board, square: number, by: number): boolean {
  const colour = by * BLACK;
  // White pawns advance by -16, so those attacking a square stand one row higher in index: for 52
  // they are on 67 and 69.
  const behind = by ? square - 16 : square + 16;
  if (hasPiece(squares, behind - 1, PAWN | colour)) return true;
  if (hasPiece(squares, behind + 1, PAWN | colour)) return true;
  for (let i = 0; i < 8; i++) {
    if (hasPiece(squares, square + N_DIRS[i], KNIGHT | colour)) return true;
    if (hasPiece(squares, square + K_DIRS[i], KING | colour)) return true;
  }
  for (let i = 0; i < 4; i++) {
    // The XOR clears the colour bit of the attacker's pieces. An enemy's code, or 0 for an empty
    // ray when Black attacks, keeps that bit set and matches no type.
    const diagonal = firstPiece(squares, square, B_DIRS[i]) ^ colour;
    if (diagonal === BISHOP || diagonal === QUEEN) return true;
    const straight = firstPiece(squares, square, R_DIRS[i]) ^ colour;
    if (straight === ROOK || straight === QUEEN) return true;
  }
  return false;
}

export const inCheck = (board: Board, side: number) => attacked(board, board.kings[side], side ^ 1);

/** Makes a move unless it leaves the mover's king in check; returns whether it did. */
export function tryMove(board: Board, move: number): boolean {
  makeMove(board, move);
  // The move has already passed the turn, so the mover is now the other side. On success the move
  // stays made, and the caller has to unmake it.
  if (!inCheck(board, board.side ^ 1)) return true;
  unmakeMove(board);
  return false;
}

/**
 * Writes all pseudo-legal moves into `list`, starting at index `start`; returns the index after the
 * last. `capsOnly` limits them to captures and promotions to a queen.
 */
export function gen(board: Board, list: Int32Array, start: number, capsOnly: boolean): number {
  const { squares, side } = board;
  let end = start;
  // Adding 9 and clearing bit 3 skips the unused half of each row: 0 goes to 1, but 7 goes to 16.
  for (let from = 0; from < 120; from = (from + 9) & ~8) {
    const code = squares[from];
    if (!code || code >> 3 !== side) continue;
    if ((code & 7) === PAWN) end = genPawn(board, from, list, end, capsOnly);
    else end = genPiece(board, from, list, end, capsOnly);
    if ((code & 7) === KING && !capsOnly) end = genCastling(board, from, list, end);
  }
  return end;
}

function genPawn(board: Board, from: number, list: Int32Array, start: number, capsOnly: boolean) {
  const { squares, side } = board;
  const step = side ? 16 : -16;
  const ahead = from + step;
  const isPromotion = ahead >> 4 === (side ? 7 : 0);
  let end = start;
  // Needs no edge test as long as no pawn stands on its last rank.
  if (!squares[ahead]) {
    if (isPromotion) end = genPromotions(from | (ahead << 7), list, end, capsOnly);
    else if (!capsOnly) {
      // A move holds its origin in bits 0 to 6, its target from bit 7 and a promotion from bit 14.
      // From 100 to 84 is 100 + 84 * 128 = 10852.
      list[end++] = from | (ahead << 7);
      const canLeap = from >> 4 === (side ? 1 : 6) && !squares[ahead + step];
      if (canLeap) list[end++] = from | ((ahead + step) << 7) | F_DOUBLE;
    }
  }
  for (let to = ahead - 1; to <= ahead + 1; to += 2) {
    if (to & OFF_BOARD) continue;
    const move = from | (to << 7);
    if (squares[to] && squares[to] >> 3 !== side) {
      if (isPromotion) end = genPromotions(move, list, end, capsOnly);
      else list[end++] = move;
    } else if (to === board.ep) list[end++] = move | F_EP;
  }
  return end;
}

function genPromotions(move: number, list: Int32Array, start: number, queenOnly: boolean): number {
  list[start] = move | (QUEEN << 14);
  if (queenOnly) return start + 1;
  list[start + 1] = move | (KNIGHT << 14);
  list[start + 2] = move | (ROOK << 14);
  list[start + 3] = move | (BISHOP << 14);
  return start + 4;
}

function genPiece(board: Board, from: number, list: Int32Array, start: number, capsOnly: boolean) {
  const { squares, side } = board;
  const type = squares[from] & 7;
  const steps = DIRS[type - KNIGHT];
  const isSlider = type !== KNIGHT && type !== KING;
  let end = start;
  for (let i = 0; i < steps.length; i++) {
    for (let to = from + steps[i]; !(to & OFF_BOARD); to += steps[i]) {
      const met = squares[to];
      // An enemy piece is always a target, an empty square just when quiet moves are wanted. An
      // own piece adds nothing, but still ends the ray below.
      if (met ? met >> 3 !== side : !capsOnly) list[end++] = from | (to << 7);
      if (met || !isSlider) break;
    }
  }
  return end;
}

function genCastling(board: Board, from: number, list: Int32Array, start: number): number {
  const { squares, side } = board;
  // Shifts the side's two rights into the lowest bits: 1 for the king's side, 2 for the queen's.
  const rights = board.castling >> (side * 2);
  const rook = ROOK | (side * BLACK);
  let end = start;
  if (from !== (side ? 4 : 116)) return end;
  if (rights & 1 && squares[from + 3] === rook && canPass(board, from, 1)) {
    list[end++] = from | ((from + 2) << 7) | F_CASTLE;
  }
  // The square next to the queen's rook must be empty but may be attacked, as the king doesn't
  // cross it.
  if (rights & 2 && squares[from - 4] === rook && !squares[from - 3] && canPass(board, from, -1)) {
    list[end++] = from | ((from - 2) << 7) | F_CASTLE;
  }
  return end;
}

/** Whether the king's next two squares are empty, and neither they nor its own are attacked. */
function canPass(board: Board, from: number, step: number): boolean {
  if (board.squares[from + step] || board.squares[from + 2 * step]) return false;
  for (let i = 0; i < 3; i++) if (attacked(board, from + i * step, board.side ^ 1)) return false;
  return true;
}

/** Returns the legal moves in a new list. Meant for the root of a search, not for its nodes. */
export function legalMoves(board: Board): number[] {
  const list = new Int32Array(MAX_MOVES);
  return Array.from(list.subarray(0, gen(board, list, 0, false))).filter((move) => {
    const isLegal = tryMove(board, move);
    if (isLegal) unmakeMove(board);
    return isLegal;
  });
}

/** Counts the positions at the end of all lines of `depth` plies, which must be 1 or more. */
export function countLeaves(board: Board, depth: number): number {
  const moves = legalMoves(board);
  // Stops one ply early, since the number of legal moves already is the number of leaves below
  // this position.
  if (depth <= 1) return moves.length;
  let leaves = 0;
  for (const move of moves) {
    makeMove(board, move);
    leaves += countLeaves(board, depth - 1);
    unmakeMove(board);
  }
  return leaves;
}
