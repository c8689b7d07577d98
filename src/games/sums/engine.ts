import { isWhole, isWholes } from "../../game-kit/rules/checks";
import {
  allLines,
  ERASED,
  KEPT,
  line,
  type Marks,
  OPEN,
  rightMark,
  type SumsPuzzle,
  target,
  targets,
} from "./lines";
import { count, deduce, hint, ways } from "./solver";

export interface SumsGame extends SumsPuzzle {
  st: Marks; // never wrong, as wrong moves are corrected at once
  mistakes: number;
  hints: number;
}

const TRIES = 4000;

export function SumsEngineFactory() {
  const SIZES = [5, 6, 7];
  /** The least number of ways that the line of a puzzle's hardest step must have, by size. */
  const NEED: Record<number, number> = { 5: 1, 6: 2, 7: 3 };

  /** Every try, even a rejected one, draws two numbers per cell: its digit and whether it stays. */
  function generate(n: number, random: () => number): SumsPuzzle | null {
    let latest: SumsPuzzle | null = null;
    for (let tries = 0; tries < TRIES; tries++) {
      const d: number[] = [];
      const keep: number[] = [];
      for (let i = 0; i < n * n; i++) {
        d.push(1 + Math.floor(random() * 9));
        keep.push(random() < 0.5 ? 1 : 0);
      }
      const isMixed = (k: number) => line(n, k).some((i, _, [first]) => keep[i] !== keep[first]);
      if (!allLines(n).every(isMixed)) continue;
      const puzzle = { n, d, keep, ...targets(n, d, keep) };
      const { solved, worst } = deduce(puzzle);
      if (!solved) continue;
      if (worst >= NEED[n]) return puzzle;
      latest = puzzle;
    }
    return latest;
  }

  const decided = (puzzle: SumsPuzzle, marks: Marks, cell: number): boolean =>
    marks[cell] === rightMark(puzzle, cell);

  const extrasGone = (puzzle: SumsPuzzle, marks: Marks, k: number): boolean =>
    line(puzzle.n, k).every((cell) => puzzle.keep[cell] === 1 || marks[cell] === ERASED);

  const lineDone = (puzzle: SumsPuzzle, marks: Marks, k: number): boolean =>
    line(puzzle.n, k).every((cell) => decided(puzzle, marks, cell));

  /** Returns new marks, with rings on the open cells of all lines whose extra digits are gone. */
  function ringDone(puzzle: SumsPuzzle, marks: Marks): Marks {
    const ringed = marks.slice();
    for (const k of allLines(puzzle.n)) {
      if (!extrasGone(puzzle, marks, k)) continue;
      for (const cell of line(puzzle.n, k)) if (ringed[cell] === OPEN) ringed[cell] = KEPT;
    }
    return ringed;
  }

  const solved = (puzzle: SumsPuzzle, marks: Marks): boolean =>
    puzzle.keep.every((_, cell) => decided(puzzle, marks, cell));

  function stars(mistakes: number): number {
    if (mistakes === 0) return 3;
    return mistakes <= 2 ? 2 : 1;
  }

  /** Whether a stored game is valid: its targets add up, and none of its marks is wrong. */
  function valid(saved: unknown): saved is SumsGame {
    const { n, d, keep, st, rows, cols, mistakes, hints } = (saved ?? {}) as Record<
      string,
      unknown
    >;
    if (!isWhole(n, 1) || !SIZES.includes(n)) return false;
    if (!isWholes(d, n * n, 1, 9) || !isWholes(keep, n * n, 0, 1) || !isWholes(st, n * n, 0, 2)) {
      return false;
    }
    if (!isWholes(rows, n, 0) || !isWholes(cols, n, 0)) return false;
    const puzzle = { n, d, keep, ...targets(n, d, keep) };
    return (
      [...rows, ...cols].every((sum, k) => sum === target(puzzle, k)) &&
      st.every((mark, cell) => mark === OPEN || decided(puzzle, st, cell)) &&
      isWhole(mistakes, 0) &&
      isWhole(hints, 0)
    );
  }

  return {
    SIZES,
    NEED,
    line,
    target,
    ways,
    deduce,
    hint,
    count,
    targets,
    generate,
    extrasGone,
    lineDone,
    ringDone,
    solved,
    stars,
    valid,
  };
}

export type SumsEngine = ReturnType<typeof SumsEngineFactory>;
