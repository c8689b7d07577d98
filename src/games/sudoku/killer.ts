import { type Rng, withDraws } from "../../core/random";
import type { Cage } from "./cages";
import { generateSolved, ofDifficulty } from "./generator";
import { CELLS, type Grid, rowOf } from "./grid";
import { killerCount } from "./solver";

/** A puzzle whose cages and givens allow only one solution. */
export interface KillerPuzzle {
  puzzle: Grid; // the givens
  solution: Grid;
  cages: Cage[];
  killer: true;
}

/** Some cages end up smaller for lack of free neighbours, or larger by taking in single cells. */
interface KillerLevel {
  least: number; // smallest size that a cage aims for
  most: number; // largest size that a cage aims for
  extra: number; // givens beyond those that the puzzle needs
}

export const KILLER: Record<string, KillerLevel> = {
  easy: { least: 2, most: 3, extra: 12 },
  medium: { least: 2, most: 4, extra: 5 },
  hard: { least: 2, most: 5, extra: 1 },
  expert: { least: 3, most: 5, extra: 0 },
};

const ATTEMPTS = 20;
const MAX_GIVENS = 30; // a puzzle that needs more to have only one solution is dropped
const NODE_LIMIT = 60_000;

/** The cells above, below, before and after a cell. */
const neighbours = (cell: number): number[] =>
  [cell - 9, cell + 9, cell - 1, cell + 1].filter(
    (other) =>
      other >= 0 && other < CELLS && (Math.abs(other - cell) === 9 || rowOf(other) === rowOf(cell)),
  );

/** Makes a killer puzzle; null in the rare case that every attempt fails. */
export function makeKiller(random: () => number, difficulty: string): KillerPuzzle | null {
  const level = ofDifficulty(KILLER, difficulty);
  const draws = withDraws(random);
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const solution = generateSolved(random);
    const cages = makeCages(solution, random, level);
    const puzzle = cages && showNeeded(solution, cages, draws);
    if (!cages || !puzzle) continue;
    for (let i = 0; i < level.extra; i++) show(puzzle, solution, draws.pick(emptyCells(puzzle)));
    return { puzzle, solution, cages, killer: true };
  }
  return null;
}

/** Divides a solved grid into cages; null if a cell is left over that no cage beside it can take. */
export function makeCages(
  solved: Grid,
  random: () => number,
  { least, most }: Pick<KillerLevel, "least" | "most">,
): Cage[] | null {
  const { shuffle, range, pick } = withDraws(random);
  const cages: number[][] = [];
  const cageOf: (number[] | undefined)[] = [];
  const join = (cage: number[], cell: number) => {
    cage.push(cell);
    cageOf[cell] = cage;
  };
  const canJoin = (cage: number[], cell: number) =>
    cage.every((member) => solved[member] !== solved[cell]);

  for (const first of shuffle(solved.map((_, cell) => cell))) {
    if (cageOf[first]) continue;
    const cage: number[] = [];
    cages.push(cage);
    join(cage, first);
    const size = range(least, most);
    while (cage.length < size) {
      const beside = cage.flatMap(neighbours);
      const options = new Set(beside.filter((cell) => !cageOf[cell] && canJoin(cage, cell)));
      if (!options.size) break;
      join(cage, pick([...options]));
    }
  }

  for (const cage of cages) {
    if (cage.length !== 1) continue;
    const [cell] = cage;
    const host = neighbours(cell)
      .map((neighbour) => cageOf[neighbour] ?? [])
      .find((other) => other.length >= 2 && other.length <= 4 && canJoin(other, cell));
    if (!host) return null;
    join(host, cell);
    cage.pop();
  }
  return cages
    .filter((cage) => cage.length)
    .map((cage) => ({
      cells: cage.sort((a, b) => a - b),
      sum: cage.reduce((sum, cell) => sum + solved[cell], 0),
    }));
}

const emptyCells = (puzzle: Grid): number[] =>
  puzzle.flatMap((digit, cell) => (digit ? [] : [cell]));

function show(puzzle: Grid, solution: Grid, cell: number): void {
  puzzle[cell] = solution[cell];
}

/** Reveals digits until there is only one solution; null if that takes too many. */
function showNeeded(solution: Grid, cages: Cage[], { pick }: Rng): Grid | null {
  const puzzle: Grid = solution.map(() => 0);
  for (let shown = 0; shown <= MAX_GIVENS; shown++) {
    const { count, solutions, gaveUp } = killerCount(puzzle, cages, 2, NODE_LIMIT);
    if (count === 1 && !gaveUp) return puzzle;
    const [one, other] = solutions;
    const open = emptyCells(puzzle).filter((cell) => !other || one[cell] !== other[cell]);
    show(puzzle, solution, pick(open));
  }
  return null;
}
