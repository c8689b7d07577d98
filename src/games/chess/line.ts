import { findMove, type Move, make } from "./moves";
import { san } from "./notation";
import { fen, type Position, parse, START } from "./position";

/** The moves of a game or a puzzle so far. */
export interface Line {
  fens: string[]; // every position, from the first to the current one
  sans: string[]; // the moves between them in algebraic notation
  lastMove: { from: number; to: number } | null;
}

export const newLine = (first = START): Line => ({
  fens: [fen(parse(first))],
  sans: [],
  lastMove: null,
});

export const current = ({ fens }: Line): Position => parse(fens[fens.length - 1]);

/** Returns the line with one more legal move. */
export function withMove(line: Line, move: Move): Line {
  const before = current(line);
  return {
    fens: [...line.fens, fen(make(before, move))],
    sans: [...line.sans, san(before, move)],
    lastMove: { from: move.from, to: move.to },
  };
}

/** Returns the legal move that leads from one position to the other, if there is one. */
function moveBetween(first: string, second: string): Move | undefined {
  const before = parse(first);
  const { board } = parse(second);
  return findMove(before, (move) => !board[move.from] && fen(make(before, move)) === second);
}

/** Returns the line without its last move. */
export function popMove(line: Line): Line {
  const fens = line.fens.slice(0, -1);
  const move = fens.length > 1 && moveBetween(fens[fens.length - 2], fens[fens.length - 1]);
  return {
    fens,
    sans: line.sans.slice(0, -1),
    lastMove: move ? { from: move.from, to: move.to } : null,
  };
}

/** Rebuilds a game from all its positions; null if legal moves don't lead from each to the next. */
export function replay([first, ...later]: unknown[]): Line | null {
  if (first !== START) return null;
  let line = newLine();
  for (const next of later) {
    const move = typeof next === "string" && moveBetween(line.fens[line.fens.length - 1], next);
    if (!move) return null;
    line = withMove(line, move);
  }
  return line;
}
