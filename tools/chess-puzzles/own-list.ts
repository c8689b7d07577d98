import { appendFileSync, existsSync, mkdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { OWN_MARK, type PuzzleList } from "../../src/games/chess/puzzle-set";
import { makeAnalyst } from "./analyst";
import { ANY_PUZZLE, isConfirmed, LONG_PUZZLES, puzzlesOfGame } from "./finder";
import { isPlain, mates, type Puzzle, pliesOf } from "./line";
import { type Candidate, pickList } from "./list";
import { estimate, traitsOf } from "./rating";

const DIGITS = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

const idOf = (n: number) =>
  OWN_MARK + [62 * 62, 62, 1].map((d) => DIGITS[Math.floor(n / d) % 62]).join("");

/** Caches the results of slow work in a file, so that an interrupted run can be continued. */
function cached<Question, Answer>(file: string, work: (question: Question) => Answer) {
  const lines = existsSync(file) ? readFileSync(file, "utf8").split("\n").filter(Boolean) : [];
  const entries = lines.map((line): [Question, Answer] => JSON.parse(line));
  const known = new Map(entries.map(([question, answer]) => [JSON.stringify(question), answer]));
  return (question: Question): Answer => {
    const old = known.get(JSON.stringify(question));
    if (old !== undefined) return old;
    const answer = work(question);
    appendFileSync(file, `${JSON.stringify([question, answer])}\n`);
    return answer;
  };
}

/**
 * Whether the solution begins by simply taking a piece, which isn't recaptured. That is no puzzle,
 * even if more moves follow.
 */
function takesLoosePiece(puzzle: Puzzle): boolean {
  const plies = pliesOf(puzzle);
  const [, first, reply] = plies;
  return (
    !plies.some(mates) && /[nbrq]/i.test(first.move.captured) && reply.move.to !== first.move.to
  );
}

const isWanted = (puzzle: Puzzle) => pliesOf(puzzle).every(isPlain) && !takesLoosePiece(puzzle);

/** Finds puzzles in seeded games and picks the list from them. Results are cached in `folder`. */
export function findList(games: number, longGames: number, folder: string): PuzzleList {
  mkdirSync(folder, { recursive: true });
  const analyst = makeAnalyst();
  const play = cached(join(folder, "games.jsonl"), (seed: number) =>
    puzzlesOfGame(seed, seed > 0 ? ANY_PUZZLE : LONG_PUZZLES),
  );
  const traits = cached(join(folder, "traits.jsonl"), (p: Puzzle) => traitsOf(analyst, p));
  const confirm = cached(join(folder, "proofs.jsonl"), (p: Puzzle) => isConfirmed(analyst, p));

  const candidates: Candidate[] = [];
  const seeds = [
    ...Array.from({ length: games }, (_, i) => i + 1),
    ...Array.from({ length: longGames }, (_, i) => -i - 1),
  ];
  for (const seed of seeds) {
    for (const puzzle of play(seed).filter(isWanted)) {
      const rating = estimate(traits(puzzle));
      candidates.push({ ...puzzle, id: idOf(candidates.length), rating, source: String(seed) });
    }
  }
  return pickList(candidates, ({ fen, line }) => confirm({ fen, line }));
}
