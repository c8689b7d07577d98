import { inCheck, legal, type Move, make } from "../../src/games/chess/moves";
import { moveOf } from "../../src/games/chess/notation";
import { material, otherSide, type Position, parse } from "../../src/games/chess/position";

/** The position before a mistake, then in UCI the mistake and the moves that punish it. */
export interface Puzzle {
  fen: string;
  line: string[];
}

export interface Ply {
  before: Position;
  move: Move;
  after: Position;
}

export function play(before: Position, uci: string): Ply {
  const move = moveOf(before, uci);
  if (!move) throw new Error(`${uci} is not a legal move.`);
  return { before, move, after: make(before, move) };
}

export function pliesOf({ fen, line }: Puzzle): Ply[] {
  const plies: Ply[] = [];
  for (const uci of line) plies.push(play(plies.at(-1)?.after ?? parse(fen), uci));
  return plies;
}

export const solverPlies = (puzzle: Puzzle) => pliesOf(puzzle).filter((_, i) => i % 2 === 1);

/** How far a side is ahead in material, in pawns. */
export const lead = (position: Position, side = position.turn) =>
  material(position, side) - material(position, otherSide(side));

export const mates = ({ after }: Ply) => inCheck(after) && legal(after).length === 0;

/** Whether the list may have the move: no en passant captures, promotions only to a queen. */
export const isPlain = ({ move }: Ply) => !move.epCapture && /^q?$/i.test(move.promo ?? "");
