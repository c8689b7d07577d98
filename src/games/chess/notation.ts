import { findMove, inCheck, legal, type Move, make } from "./moves";
import { columnOf, type Position, rowOf, sqName } from "./position";

/** A move in Standard Algebraic Notation; the position is the one before it. */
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

/** As much of a move's first square as tells its piece from the others that could go there. */
function origin(position: Position, { from, to, piece }: Move): string {
  const hasRival = (stands: (square: number) => boolean) =>
    findMove(
      position,
      (m) => m.piece === piece && m.to === to && m.from !== from && stands(m.from),
    );
  const name = sqName(from);
  if (!hasRival(() => true)) return "";
  if (!hasRival((square) => columnOf(square) === columnOf(from))) return name[0];
  return hasRival((square) => rowOf(square) === rowOf(from)) ? name : name[1];
}

/** A move as the puzzle list writes it: e2e4, e7e8q, and e1g1 for castling. */
export const uciOf = ({ from, to, promo = "" }: Move): string =>
  sqName(from) + sqName(to) + promo.toLowerCase();

export const moveOf = (position: Position, uci: string): Move | undefined =>
  findMove(position, (move) => uciOf(move) === uci);
