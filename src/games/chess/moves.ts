import {
  colorOf,
  columnOf,
  letterOf,
  otherSide,
  type Position,
  rowOf,
  type Side,
} from "./position";

export interface Move {
  from: number;
  to: number;
  piece: string;
  captured: string; // "" for none
  promo?: string; // a letter in the mover's case
  double?: true; // a pawn moves two squares
  epCapture?: true;
  castle?: "K" | "Q"; // `from` and `to` are the king's
}

/** Rows and columns. The order of moves follows from the order in these tables. */
type Step = readonly [number, number];

// biome-ignore format: a table
const KNIGHT: Step[] = [[-2, -1], [-2, 1], [-1, -2], [-1, 2], [1, -2], [1, 2], [2, -1], [2, 1]];
// biome-ignore format: a table
const KING: Step[] = [[-1, -1], [-1, 0], [-1, 1], [0, -1], [0, 1], [1, -1], [1, 0], [1, 1]];
// biome-ignore format: a table
const DIAGONAL: Step[] = [[-1, -1], [-1, 1], [1, -1], [1, 1]];
// biome-ignore format: a table
const STRAIGHT: Step[] = [[-1, 0], [1, 0], [0, -1], [0, 1]];

const STEPS: Record<string, Step[]> = {
  n: KNIGHT,
  k: KING,
  b: DIAGONAL,
  r: STRAIGHT,
  q: [...DIAGONAL, ...STRAIGHT],
};

/** By corner: the castling right that is lost when a piece moves from or to it. */
const CORNER_RIGHT: Record<number, string> = { 0: "q", 7: "k", 56: "Q", 63: "K" };

/** Returns the square one step away; -1 off the board. */
function stepFrom(square: number, [rows, columns]: Step): number {
  const row = rowOf(square) + rows;
  const column = columnOf(square) + columns;
  return row < 0 || row > 7 || column < 0 || column > 7 ? -1 : row * 8 + column;
}

/** Returns the first piece along a ray; undefined if there is none. */
function firstPiece(board: string[], square: number, step: Step): string | undefined {
  let at = stepFrom(square, step);
  while (board[at] === "") at = stepFrom(at, step);
  return board[at];
}

export function attacked(board: string[], square: number, by: Side): boolean {
  const [pawn, knight, bishop, rook, queen, king] = letterOf("pnbrqk", by);
  const behind = by === "w" ? 1 : -1;
  const isOneStepAway = (piece: string) => (step: Step) => board[stepFrom(square, step)] === piece;
  const isAlongRay = (piece: string) => (step: Step) => {
    const met = firstPiece(board, square, step);
    return met === piece || met === queen;
  };
  return (
    isOneStepAway(pawn)([behind, -1]) ||
    isOneStepAway(pawn)([behind, 1]) ||
    KNIGHT.some(isOneStepAway(knight)) ||
    KING.some(isOneStepAway(king)) ||
    DIAGONAL.some(isAlongRay(bishop)) ||
    STRAIGHT.some(isAlongRay(rook))
  );
}

export function inCheck({ board, turn }: Position, side = turn): boolean {
  const king = board.indexOf(letterOf("k", side));
  return king >= 0 && attacked(board, king, otherSide(side));
}

function pawnMoves({ board, turn, ep }: Position, from: number): Move[] {
  const [ahead, firstRow, lastRow] = turn === "w" ? [-1, 6, 0] : [1, 1, 7];
  const piece = board[from];
  const moves: Move[] = [];
  const add = (to: number) => {
    const move = { from, to, piece, captured: board[to] };
    if (rowOf(to) !== lastRow) moves.push(move);
    else for (const promo of letterOf("qrbn", turn)) moves.push({ ...move, promo });
  };

  const next = stepFrom(from, [ahead, 0]);
  if (board[next] === "") {
    add(next);
    const to = next + ahead * 8;
    if (rowOf(from) === firstRow && !board[to]) {
      moves.push({ from, to, piece, captured: "", double: true });
    }
  }
  for (const aside of [-1, 1]) {
    const to = stepFrom(from, [ahead, aside]);
    if (colorOf(board[to]) === otherSide(turn)) add(to);
    else if (to === ep && board[to] === "") {
      moves.push({ from, to, piece, captured: letterOf("p", otherSide(turn)), epCapture: true });
    }
  }
  return moves;
}

function pieceMoves({ board, turn }: Position, from: number): Move[] {
  const piece = board[from];
  const kind = piece.toLowerCase();
  const isSlider = kind !== "n" && kind !== "k";
  const moves: Move[] = [];
  for (const step of STEPS[kind]) {
    for (let to = stepFrom(from, step); to >= 0; to = stepFrom(to, step)) {
      if (colorOf(board[to]) !== turn) moves.push({ from, to, piece, captured: board[to] });
      if (board[to] || !isSlider) break;
    }
  }
  return moves;
}

function castlingMoves({ board, turn, castle }: Position, from: number): Move[] {
  const isSafe = (offset: number) => !attacked(board, from + offset, otherSide(turn));
  const can = (wing: "K" | "Q", rookAt: number, between: number[]) =>
    castle.includes(letterOf(wing, turn)) &&
    board[from + rookAt] === letterOf("r", turn) &&
    between.every((offset) => !board[from + offset]) &&
    [0, between[0], between[1]].every(isSafe);

  const moves: Move[] = [];
  if (from !== (turn === "w" ? 60 : 4)) return moves;
  const piece = board[from];
  if (can("K", 3, [1, 2])) moves.push({ from, to: from + 2, piece, captured: "", castle: "K" });
  if (can("Q", -4, [-1, -2, -3])) {
    moves.push({ from, to: from - 2, piece, captured: "", castle: "Q" });
  }
  return moves;
}

/** Returns all pseudo-legal moves, which include those that leave the king in check. */
function pseudo(position: Position): Move[] {
  const moves: Move[] = [];
  position.board.forEach((piece, from) => {
    if (colorOf(piece) !== position.turn) return;
    const kind = piece.toLowerCase();
    moves.push(...(kind === "p" ? pawnMoves : pieceMoves)(position, from));
    if (kind === "k") moves.push(...castlingMoves(position, from));
  });
  return moves;
}

/** Returns where the rook moves when a king castles between these squares. */
export const castlingRook = ({ from, to }: Pick<Move, "from" | "to">) =>
  to > from ? { from: from + 3, to: from + 1 } : { from: from - 4, to: from - 1 };

/** Returns the position after a move, without checking that it is legal. */
export function make(position: Position, move: Move): Position {
  const { from, to, piece } = move;
  const { turn } = position;
  const board = position.board.slice();
  board[to] = move.promo ?? piece;
  board[from] = "";
  if (move.epCapture) board[turn === "w" ? to + 8 : to - 8] = "";
  if (move.castle) {
    const rook = castlingRook(move);
    board[rook.to] = board[rook.from];
    board[rook.from] = "";
  }
  const kind = piece.toLowerCase();
  const lost = [kind === "k" ? letterOf("kq", turn) : "", CORNER_RIGHT[from], CORNER_RIGHT[to]];
  const rights = lost.join("");
  return {
    board,
    turn: otherSide(turn),
    castle: rights ? position.castle.replace(new RegExp(`[${rights}]`, "g"), "") : position.castle,
    ep: move.double ? (from + to) / 2 : -1,
    half: kind === "p" || move.captured ? 0 : position.half + 1,
    full: position.full + (turn === "b" ? 1 : 0),
  };
}

/** Whether a pseudo-legal move doesn't leave the mover's king in check. */
const isLegal = (position: Position) => (move: Move) =>
  !inCheck(make(position, move), position.turn);

export const legal = (position: Position): Move[] => pseudo(position).filter(isLegal(position));

/** Returns the first legal move that fits. Much faster than listing them all. */
export const findMove = (position: Position, fits: (move: Move) => boolean): Move | undefined =>
  pseudo(position).filter(fits).find(isLegal(position));

/** Counts the positions at the end of all lines of `depth` plies. */
export function perft(position: Position, depth: number): number {
  if (depth === 0) return 1;
  const moves = legal(position);
  if (depth === 1) return moves.length;
  return moves.reduce((sum, move) => sum + perft(make(position, move), depth - 1), 0);
}
