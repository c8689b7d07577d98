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

/** Keeps what slow work has given in a file, so that a run that was broken off goes on from there. */
function remembered<Question, Answer>(file: string, work: (question: Question) => Answer) {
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

/** A line that begins by picking up a piece, and only then meets some spite, is no riddle. */
function takesLoosePiece(puzzle: Puzzle): boolean {
  const plies = pliesOf(puzzle);
  const [, first, reply] = plies;
  return (
    !plies.some(mates) && /[nbrq]/i.test(first.move.captured) && reply.move.to !== first.move.to
  );
}

const isWanted = (puzzle: Puzzle) => pliesOf(puzzle).every(isPlain) && !takesLoosePiece(puzzle);

/** The list that so many seeded games of each hunt give. What has been worked out lies in `folder`. */
export function findList(games: number, longGames: number, folder: string): PuzzleList {
  mkdirSync(folder, { recursive: true });
  const analyst = makeAnalyst();
  const play = remembered(join(folder, "games.jsonl"), (seed: number) =>
    puzzlesOfGame(seed, seed > 0 ? ANY_PUZZLE : LONG_PUZZLES),
  );
  const traits = remembered(join(folder, "traits.jsonl"), (p: Puzzle) => traitsOf(analyst, p));
  const confirm = remembered(join(folder, "proofs.jsonl"), (p: Puzzle) => isConfirmed(analyst, p));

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
