import {
  BLACK,
  F_CASTLE,
  F_DOUBLE,
  F_EP,
  fromOf,
  KING,
  LETTER,
  MAXPLY,
  PAWN,
  promotionOf,
  toOf,
} from "./codes";
import {
  CASTLING_KEYS,
  EP_KEYS,
  makeKeys,
  makeRightsKept,
  makeWorths,
  PHASE,
  SIDE_KEY,
} from "./tables";

/** How many of a game's earlier positions are checked for repetitions. */
const MAX_EARLIER = 1024;

// offsets in a stack entry, which holds the state before a move
const MOVE = 0;
const CAPTURED = 1;
const CASTLING = 2;
const EP = 3;
const HALF = 4;
const H1 = 5;
const H2 = 6;
const MG = 7;
const EG = 8;
const PH = 9;
const ENTRY_SIZE = 10;

/** Creates a board on which moves are made and unmade in place, without allocating anything. */
export const makeBoard = () => ({
  squares: new Int8Array(128),
  side: 0, // 0 white, 1 black
  castling: 0, // bits 1 and 2: white's king side and queen side; 4 and 8: black's
  ep: -1,
  half: 0,
  kings: new Int8Array(2),
  mg: 0, // white's lead in material and square bonuses, by middlegame values
  eg: 0, // the same by endgame values
  phase: 0, // 24 with all pieces on the board
  h1: 0,
  h2: 0,
  stack: new Int32Array((MAX_EARLIER + MAXPLY + 8) * ENTRY_SIZE),
  sp: 0, // number of stack entries in use
  keys: makeKeys(),
  rightsKept: makeRightsKept(),
  ...makeWorths(),
});

export type Board = ReturnType<typeof makeBoard>;

function toggleKey(board: Board, index: number): void {
  board.h1 ^= board.keys[index * 2];
  board.h2 ^= board.keys[index * 2 + 1];
}

/** Adds castling rights and en passant to the hash, or removes them. */
function toggleRights(board: Board): void {
  toggleKey(board, CASTLING_KEYS + board.castling);
  if (board.ep >= 0) toggleKey(board, EP_KEYS + (board.ep & 7));
}

function switchSide(board: Board): void {
  board.side ^= 1;
  toggleKey(board, SIDE_KEY);
}

function put(board: Board, square: number, code: number): void {
  const index = code * 128 + square;
  board.squares[square] = code;
  board.mg += board.middle[index];
  board.eg += board.end[index];
  board.phase += PHASE[code & 7];
  toggleKey(board, index);
  if ((code & 7) === KING) board.kings[code >> 3] = square;
}

function lift(board: Board, square: number): number {
  const code = board.squares[square];
  const index = code * 128 + square;
  board.squares[square] = 0;
  board.mg -= board.middle[index];
  board.eg -= board.end[index];
  board.phase -= PHASE[code & 7];
  toggleKey(board, index);
  return code;
}

export function load(board: Board, fen: string): void {
  const [placement, turn, rights = "-", ep = "-", half = 0] = fen.trim().split(/\s+/);
  board.squares.fill(0);
  board.side = board.mg = board.eg = board.phase = board.h1 = board.h2 = board.sp = 0;
  placement.split("/").forEach((signs, row) => {
    let square = row * 16;
    for (const sign of signs) {
      if (sign <= "8") square += Number(sign);
      else put(board, square++, LETTER.indexOf(sign));
    }
  });
  board.castling = [..."KQkq"].reduce((mask, r, i) => mask | (rights.includes(r) ? 1 << i : 0), 0);
  board.ep = ep === "-" ? -1 : (8 - Number(ep[1])) * 16 + "abcdefgh".indexOf(ep[0]);
  board.half = Number(half);
  toggleRights(board);
  if (turn === "b") switchSide(board);
}

/** Loads a position, with the hashes of the game's earlier positions below it on the stack. */
export function loadGame(board: Board, fen: string, earlier: string[]): void {
  const recent = earlier.slice(-MAX_EARLIER);
  recent.forEach((text, entry) => {
    load(board, text);
    board.stack[entry * ENTRY_SIZE + H1] = board.h1;
    board.stack[entry * ENTRY_SIZE + H2] = board.h2;
  });
  load(board, fen);
  board.sp = recent.length;
}

/** Saves the state on the stack; returns the new entry's offset. */
function push(board: Board, move: number): number {
  const { stack } = board;
  const at = board.sp++ * ENTRY_SIZE;
  stack[at + MOVE] = move;
  stack[at + CASTLING] = board.castling;
  stack[at + EP] = board.ep;
  stack[at + HALF] = board.half;
  stack[at + H1] = board.h1;
  stack[at + H2] = board.h2;
  stack[at + MG] = board.mg;
  stack[at + EG] = board.eg;
  stack[at + PH] = board.phase;
  return at;
}

/** Restores everything but the squares from the stack; returns the entry's offset. */
function pop(board: Board): number {
  const { stack } = board;
  const at = --board.sp * ENTRY_SIZE;
  board.side ^= 1;
  board.castling = stack[at + CASTLING];
  board.ep = stack[at + EP];
  board.half = stack[at + HALF];
  board.h1 = stack[at + H1];
  board.h2 = stack[at + H2];
  board.mg = stack[at + MG];
  board.eg = stack[at + EG];
  board.phase = stack[at + PH];
  return at;
}

/** Returns the square where a move can capture: its target, or for en passant the one behind. */
const preyOf = (move: number, side: number) => toOf(move) + (move & F_EP ? 16 - 32 * side : 0);
const rookCorner = (from: number, to: number) => (to > from ? from + 3 : from - 4);

export function makeMove(board: Board, move: number): void {
  const from = fromOf(move);
  const to = toOf(move);
  const at = push(board, move);
  toggleRights(board);
  const piece = lift(board, from);
  const prey = preyOf(move, board.side);
  const captured = board.squares[prey] && lift(board, prey);
  board.stack[at + CAPTURED] = captured;
  put(board, to, promotionOf(move) ? promotionOf(move) | (piece & BLACK) : piece);
  if (move & F_CASTLE) put(board, (from + to) >> 1, lift(board, rookCorner(from, to)));
  board.castling &= board.rightsKept[from] & board.rightsKept[to];
  board.ep = move & F_DOUBLE ? (from + to) >> 1 : -1;
  board.half = captured || (piece & 7) === PAWN ? 0 : board.half + 1;
  toggleRights(board);
  switchSide(board);
}

export function unmakeMove(board: Board): void {
  const { squares, stack } = board;
  const at = pop(board);
  const move = stack[at + MOVE];
  const from = fromOf(move);
  const to = toOf(move);
  const piece = promotionOf(move) ? PAWN | (board.side * BLACK) : squares[to];
  squares[from] = piece;
  squares[to] = 0;
  squares[preyOf(move, board.side)] = stack[at + CAPTURED];
  if ((piece & 7) === KING) board.kings[board.side] = from;
  if (move & F_CASTLE) {
    squares[rookCorner(from, to)] = squares[(from + to) >> 1];
    squares[(from + to) >> 1] = 0;
  }
}

/** Passes the turn without a move. */
export function makeNull(board: Board): void {
  push(board, 0);
  if (board.ep >= 0) toggleKey(board, EP_KEYS + (board.ep & 7));
  board.ep = -1;
  board.half++;
  switchSide(board);
}

export function unmakeNull(board: Board): void {
  pop(board);
}

/** Whether the position has occurred before, in the game or in the line being searched. */
export function isRepeat({ stack, sp, half, h1, h2 }: Board): boolean {
  for (let entry = sp - 2; entry >= 0 && entry >= sp - half; entry -= 2) {
    if (stack[entry * ENTRY_SIZE + H1] === h1 && stack[entry * ENTRY_SIZE + H2] === h2) return true;
  }
  return false;
}
