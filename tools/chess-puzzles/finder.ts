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

/** A move wins clearly from this score on. The next best stays under `NO_WIN`, and `GAP` behind. */
const WIN = 210;
const NO_WIN = 170;
const GAP = 130;
/** Whoever wins a piece has solved something, whatever else there was to win. */
const PIECE = 300;
const MOST_MOVES = 4;
/** Plies of the search that finds a puzzle, and of the one that confirms it. */
const DEPTH = 6;
const DEEPER = 12;
/** Whoever is further ahead than this, in pawns, needs no combination. */
const MOST_LEAD = 3;

/** How a game is played and looked through. */
export interface Hunt {
  players: ThinkOptions[];
  /** Moves that look nearly as good as the best at a glance: the mistakes that people make. */
  careless: { within: number; tries: number };
  /** The next best move stays under this score. */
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

/** Long combinations are rare: quicker games, and a quick look for forcing lines only. */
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
 * The puzzles of one seeded game between two bots. At each turn a careless third one tries some
 * moves too, which are looked at and taken back.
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
 * The line that punishes a mistake, when it is worth solving and leaves the solver no choice. With
 * loot for the taking, only a mate is.
 */
function refutation(analyst: Analyst, position: Position, hunt: Hunt): string[] | null {
  if (lead(position) > MOST_LEAD) return null;
  const aim = analyst.settled(position) < WIN ? WIN : MATE - 2 * MOST_MOVES;
  if (!analyst.reaches(position, aim, DEPTH) || legal(position).length < 3) return null;
  const { score } = analyst.best(position, DEPTH);
  if (score < aim) return null;
  const plies = isMateScore(score)
    ? matingLine(analyst, position, (MATE - score + 1) / 2)
    : winningLine(analyst, position, hunt);
  return plies?.every(isPlain) ? plies.map(({ move }) => uciOf(move)) : null;
}

function matingLine(analyst: Analyst, position: Position, moves: number): Ply[] | null {
  if (moves > MOST_MOVES) return null;
  const { move, score } = analyst.best(position, DEPTH);
  if (score !== MATE + 1 - 2 * moves) return null;
  if (analyst.hasRival(position, move, score, 2 * moves - 1)) return null;
  const own = play(position, move);
  if (moves === 1) return [own];
  const reply = play(own.after, analyst.best(own.after, DEPTH).move);
  const rest = matingLine(analyst, reply.after, moves - 1);
  return rest && [own, reply, ...rest];
}

/** Follows the only winning moves, and ends with the last of them that has the gain in hand. */
function winningLine(analyst: Analyst, start: Position, { noWin }: Hunt): Ply[] | null {
  const plies: Ply[] = [];
  let length = 0;
  for (let position = start; plies.length < 2 * MOST_MOVES; ) {
    const { move, score } = analyst.best(position, DEPTH);
    if (score < WIN || isMateScore(score) || legal(position).length < 2) break;
    if (analyst.hasRival(position, move, Math.min(noWin, score - GAP), DEPTH)) break;
    const own = play(position, move);
    if (legal(own.after).length === 0) break;
    plies.push(own);
    const takes = own.move.promo || VALUE[own.move.captured.toLowerCase()] > 1;
    const hasGained = lead(own.after, start.turn) >= Math.max(2, lead(start) + 2);
    if (takes && hasGained && -analyst.settled(own.after) >= WIN - 60) length = plies.length;
    const reply = play(own.after, analyst.best(own.after, DEPTH - 1).move);
    plies.push(reply);
    position = reply.after;
  }
  return length >= 3 ? plies.slice(0, length) : null;
}

/**
 * Whether each of the solver's moves is still the only one under a closer look: a mate by trying
 * every line, a gain by a much longer search. Some of it may slip away there, but nothing else comes near.
 */
export function isConfirmed(analyst: Analyst, puzzle: Puzzle): boolean {
  analyst.forget();
  const plies = solverPlies(puzzle).reverse(); // the table then knows where the line leads
  return plies.every(({ before, move, after }, movesAfter) => {
    const uci = uciOf(move);
    if (!mates(plies[0])) {
      const score = -analyst.best(after, DEEPER - 1).score;
      return score >= GAP && !analyst.hasRival(before, uci, Math.min(PIECE, score - GAP), DEEPER);
    }
    if (movesAfter > 0 && analyst.matingMoves(before, movesAfter).length > 0) return false;
    return analyst.matingMoves(before, movesAfter + 1).join() === uci;
  });
}
