import { findMove, inCheck, legal } from "./moves";
import { fen, isDark, otherSide, type Position, parse, type Side } from "./position";

export interface Ending {
  over: true;
  winner: Side | null;
  reason: "mate" | "stalemate" | "fifty" | "repetition" | "material";
  check?: boolean;
}

export type Status = Ending | { over: false; check: boolean };

/** Returns a text that is equal for positions that count as the same for threefold repetition. */
export function key(position: Position): string {
  const canTakeInPassing = position.ep >= 0 && findMove(position, (move) => !!move.epCapture);
  const fields = fen(canTakeInPassing ? position : { ...position, ep: -1 }).split(" ");
  return fields.slice(0, 4).join(" ");
}

/** Whether there is too little material left for any mate. */
export function insufficient({ board }: Position): boolean {
  const pieces = board
    .map((letter, square) => ({ kind: letter.toLowerCase(), dark: isDark(square) }))
    .filter(({ kind }) => kind && kind !== "k");
  if (pieces.length === 1 && pieces[0].kind === "n") return true;
  return pieces.every(({ kind, dark }) => kind === "b" && dark === pieces[0].dark);
}

function isThirdTime(fens: string[]): boolean {
  const last = fens[fens.length - 1];
  const placement = last.slice(0, last.indexOf(" ") + 1);
  const keys = fens.filter((text) => text.startsWith(placement)).map((text) => key(parse(text)));
  return keys.filter((one) => one === keys[keys.length - 1]).length >= 3;
}

/** Returns the status of a game, given all its positions from the first to the current one. */
export function status(fens: string[]): Status {
  const position = parse(fens[fens.length - 1]);
  const check = inCheck(position);
  const draw = (reason: Ending["reason"]): Ending => ({ over: true, winner: null, reason, check });
  if (legal(position).length === 0) {
    if (!check) return { over: true, winner: null, reason: "stalemate" };
    return { over: true, winner: otherSide(position.turn), reason: "mate", check };
  }
  if (position.half >= 100) return draw("fifty");
  if (isThirdTime(fens)) return draw("repetition");
  if (insufficient(position)) return draw("material");
  return { over: false, check };
}
