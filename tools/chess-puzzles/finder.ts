import { rng } from "../../src/core/random";
import { isMateScore, MATE } from "../../src/games/chess/bot/search";
import type { ThinkOptions } from "../../src/games/chess/bot/think";
import { ChessBotFactory } from "../../src/games/chess/engine";
import { legal } from "../../src/games/chess/moves";
import { uciOf } from "../../src/games/chess/notation";
import { fen, type Position, parse, START, sqName, VALUE } from "../../src/games/chess/position";
import { status } from "../../src/games/chess/status";
import { type Analyst, makeAnalyst } from "./analyst";
import { isPlain, lead, mates, type Ply, type Puzzle, play, solverPlies } from "./line";

/**
 * Scores in hundredths of a pawn. `WIN` is clearly winning, `NO_WIN` isn't. The next best move must
 * be more than `GAP` behind the solution.
 */
const WIN = 210;
const NO_WIN = 170;
const GAP = 130;
/** The score of winning a piece. A move that reaches it is a solution, even if another wins more. */
const PIECE = 300;
const MAX_PUZZLE_MOVES = 4;
/** How many plies deep the search is that finds a puzzle, and the one that confirms it. */
const FINDING_DEPTH = 6;
const CONFIRMING_DEPTH = 12;
/** A side that is further ahead than this, in pawns, needs no combination. */
const MAX_LEAD = 3;

/** How games are played and searched for puzzles. */
export interface Hunt {
  players: ThinkOptions[];
  /** Mistakes as people make them: at first glance, they are at most `within` below the best. */
  careless: { within: number; tries: number };
  /** The next best move must have a lower score than this. */
  noWin: number;
  /** Whether the position after a mistake is worth a real search. */
  isPromising(analyst: Analyst, position: Position): boolean;
}

export const ANY_PUZZLE: Hunt = {
  players: [
    { maxDepth: 3, noise: 14 },
    { maxDepth: 4, noise: 0 },
  ],
  careless: { within: 60, tries: 20 },
  noWin: WIN - GAP,
  isPromising: () => true,
};

/** Long combinations are rare: games are played faster, and only searched for forcing lines. */
export const LONG_PUZZLES: Hunt = {
  players: [
    { maxDepth: 2, noise: 12 },
    { maxDepth: 3, noise: 0 },
  ],
  careless: { within: 90, tries: 30 },
  noWin: NO_WIN,
  isPromising: (analyst, position) =>
    !analyst.forces(position, WIN, 1) && analyst.forces(position, WIN, 3),
};

const OPENING = { plies: 12, player: { maxDepth: 2, noise: 22 } };

/**
 * Finds the puzzles in one seeded game between two bots. After the opening, some careless moves are
 * tried at each turn, too, and taken back, unless the side to move is already losing.
 */
export function puzzlesOfGame(seed: number, hunt: Hunt): Puzzle[] {
  const rand = rng(`chess puzzles ${seed}`);
  const bot = ChessBotFactory();
  const analyst = makeAnalyst();
  const players = rand.shuffle(hunt.players);
  const fens = [START];
  const puzzles: Puzzle[] = [];

  function moveBy(player: ThinkOptions, earlier: string[]): string {
    const answer = bot.think(fens[fens.length - 1], earlier, { ...player, rand, now: () => 0 });
    return answer ? sqName(answer.from) + sqName(answer.to) + answer.promo.toLowerCase() : "";
  }

  while (fens.length < 140 && !status(fens).over) {
    const position = parse(fens[fens.length - 1]);
    const isOpening = fens.length <= OPENING.plies;
    const move = moveBy(isOpening ? OPENING.player : players[fens.length % 2], fens.slice(0, -1));
    const standing = analyst.best(position, 3).score;
    if (Math.abs(standing) > 450) break;
    if (!isOpening && position.ep < 0 && standing > -WIN / 2) {
      const tries = rand.shuffle(analyst.tempting(position, hunt.careless.within));
      for (const mistake of new Set([move, ...tries.slice(0, hunt.careless.tries)])) {
        const { after } = play(position, mistake);
        const line = hunt.isPromising(analyst, after) ? refutation(analyst, after, hunt) : null;
        const fourFields = fen(position).split(" ").slice(0, 4).join(" ");
        const isNew = line && !puzzles.some((known) => known.line[1] === line[0]);
        if (isNew) puzzles.push({ fen: fourFields, line: [mistake, ...line] });
      }
    }
    fens.push(fen(play(position, move).after));
  }
  return puzzles;
}

/**
 * Returns the line that punishes a mistake, if it is worth solving and each move is the only
 * solution. If the solver could simply take something valuable, only a mate is worth solving.
 */
function refutation(analyst: Analyst, position: Position, hunt: Hunt): string[] | null {
  if (lead(position) > MAX_LEAD) return null;
  const aim = analyst.settled(position) < WIN ? WIN : MATE - 2 * MAX_PUZZLE_MOVES;
  if (!analyst.reaches(position, aim, FINDING_DEPTH) || legal(position).length < 3) return null;
  const { score } = analyst.best(position, FINDING_DEPTH);
  if (score < aim) return null;
  const plies = isMateScore(score)
    ? matingLine(analyst, position, (MATE - score + 1) / 2)
    : winningLine(analyst, position, hunt);
  return plies?.every(isPlain) ? plies.map(({ move }) => uciOf(move)) : null;
}

function matingLine(analyst: Analyst, position: Position, moves: number): Ply[] | null {
  if (moves > MAX_PUZZLE_MOVES) return null;
  const { move, score } = analyst.best(position, FINDING_DEPTH);
  if (score !== MATE + 1 - 2 * moves) return null;
  if (analyst.hasRival(position, move, score, 2 * moves - 1)) return null;
  const own = play(position, move);
  if (moves === 1) return [own];
  const reply = play(own.after, analyst.best(own.after, FINDING_DEPTH).move);
  const rest = matingLine(analyst, reply.after, moves - 1);
  return rest && [own, reply, ...rest];
}

/** Follows moves that are each the only winning one, up to the last that secures the gain. */
function winningLine(analyst: Analyst, start: Position, { noWin }: Hunt): Ply[] | null {
  const plies: Ply[] = [];
  let length = 0;
  for (let position = start; plies.length < 2 * MAX_PUZZLE_MOVES; ) {
    const { move, score } = analyst.best(position, FINDING_DEPTH);
    if (score < WIN || isMateScore(score) || legal(position).length < 2) break;
    if (analyst.hasRival(position, move, Math.min(noWin, score - GAP), FINDING_DEPTH)) break;
    const own = play(position, move);
    if (legal(own.after).length === 0) break;
    plies.push(own);
    const takes = own.move.promo || VALUE[own.move.captured.toLowerCase()] > 1;
    const hasGained = lead(own.after, start.turn) >= Math.max(2, lead(start) + 2);
    if (takes && hasGained && -analyst.settled(own.after) >= WIN - 60) length = plies.length;
    const reply = play(own.after, analyst.best(own.after, FINDING_DEPTH - 1).move);
    plies.push(reply);
    position = reply.after;
  }
  return length >= 3 ? plies.slice(0, length) : null;
}

/**
 * Whether each of the solver's moves is still the only solution when checked more closely. For a
 * mate, every line is tried. For a gain, the search is much deeper: the gain may turn out smaller,
 * but no other move may come close to it.
 */
export function isConfirmed(analyst: Analyst, puzzle: Puzzle): boolean {
  analyst.forget();
  const plies = solverPlies(puzzle).reverse(); // the search's table then knows how the line ends
  return plies.every(({ before, move, after }, movesAfter) => {
    const uci = uciOf(move);
    if (!mates(plies[0])) {
      const score = -analyst.best(after, CONFIRMING_DEPTH - 1).score;
      return (
        score >= GAP &&
        !analyst.hasRival(before, uci, Math.min(PIECE, score - GAP), CONFIRMING_DEPTH)
      );
    }
    if (movesAfter > 0 && analyst.matingMoves(before, movesAfter).length > 0) return false;
    return analyst.matingMoves(before, movesAfter + 1).join() === uci;
  });
}
