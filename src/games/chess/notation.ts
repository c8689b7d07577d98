import { findMove, inCheck, legal, type Move, make } from "./moves";
import { columnOf, type Position, rowOf, sqName } from "./position";

/** Returns a move in Standard Algebraic Notation. `position` is the one before the move. */
export function san(position: Position, move: Move): string {
  const after = make(position, move);
  if (!inCheck(after)) return bareSan(position, move);
  return bareSan(position, move) + (legal(after).length > 0 ? "+" : "#");
}

function bareSan(position: Position, move: Move): string {
  if (move.castle) return move.castle === "K" ? "O-O" : "O-O-O";
  const kind = move.piece.toUpperCase();
  const target = (move.captured ? "x" : "") + sqName(move.to);
  if (kind !== "P") return kind + origin(position, move) + target;
  const file = move.captured ? sqName(move.from)[0] : "";
  return file + target + (move.promo ? `=${move.promo.toUpperCase()}` : "");
}

/** Returns the part of the starting square that is needed to identify the moving piece. */
function origin(position: Position, { from, to, piece }: Move): string {
  const hasRival = (fits: (square: number) => boolean) =>
    findMove(position, (m) => m.piece === piece && m.to === to && m.from !== from && fits(m.from));
  const name = sqName(from);
  if (!hasRival(() => true)) return "";
  if (!hasRival((square) => columnOf(square) === columnOf(from))) return name[0];
  return hasRival((square) => rowOf(square) === rowOf(from)) ? name : name[1];
}

/** Returns a move as written in the puzzle list: e2e4, e7e8q, and e1g1 for castling. */
export const uciOf = ({ from, to, promo = "" }: Move): string =>
  sqName(from) + sqName(to) + promo.toLowerCase();

export const moveOf = (position: Position, uci: string): Move | undefined =>
  findMove(position, (move) => uciOf(move) === uci);
