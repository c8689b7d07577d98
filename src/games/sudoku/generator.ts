import { own } from "../../core/own";
import { type Rng, withDraws } from "../../core/random";
import { bitCount, CELLS, type Grid } from "./grid";
import { rate } from "./rating";
import { search, solveCount } from "./solver";
import { candidates } from "./units";

/** A puzzle with exactly one solution. */
export interface Puzzle {
  puzzle: Grid; // the givens
  solution: Grid;
  clues: number; // number of givens
  level: number; // the grade of `rate`
}

/** What a difficulty requires of a puzzle. */
interface Target {
  least: number; // fewest clues
  most: number; // most clues
  grade: number; // see `rate`
}

export const TARGET: Record<string, Target> = {
  easy: { least: 40, most: 46, grade: 0 },
  medium: { least: 32, most: 38, grade: 1 },
  hard: { least: 27, most: 31, grade: 2 },
  expert: { least: 23, most: 27, grade: 3 },
};

/** The entry for a difficulty. Any unknown one means medium. */
export const ofDifficulty = <T>(table: Record<string, T>, difficulty: string): T =>
  own(table, difficulty) ? table[difficulty] : table.medium;

const ATTEMPTS = 14;

/** Makes a full grid. Shuffles the possible digits at every cell that has a choice. */
export function generateSolved(random: () => number): Grid {
  const { shuffle } = withDraws(random);
  return search(new Array(CELLS).fill(0), { order: shuffle }).solutions[0];
}

/** Makes a puzzle of the given difficulty, or the closest one if every attempt misses it. */
export function makePuzzle(random: () => number, difficulty: string): Puzzle {
  const { least, most, grade } = ofDifficulty(TARGET, difficulty);
  const draws = withDraws(random);
  const distance = ({ level }: Puzzle) => Math.abs(level - grade);
  let best: Puzzle | null = null;
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const next = dig(generateSolved(random), least, draws);
    if (next.level === grade && next.clues <= most) return next;
    if (!best || distance(next) < distance(best)) best = next;
  }
  return best as Puzzle;
}

/** Removes digits in random order while the solution stays unique, until `least` clues are left. */
function dig(solution: Grid, least: number, { shuffle }: Rng): Puzzle {
  const puzzle = solution.slice();
  let clues = CELLS;
  for (const cell of shuffle(solution.map((_, i) => i))) {
    if (clues === least) break;
    puzzle[cell] = 0;
    const isForced = bitCount(candidates(puzzle, cell)) === 1; // makes the search unnecessary
    if (isForced || solveCount(puzzle, 2) === 1) clues--;
    else puzzle[cell] = solution[cell];
  }
  return { puzzle, solution, clues, level: rate(puzzle) };
}
