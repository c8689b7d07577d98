import { ERASED, KEPT, line, type Marks, noMarks, OPEN, type SumsPuzzle, target } from "./lines";

export type Finding = [cell: number, mark: number];

/** What can be deduced from one line alone. */
interface LineClues {
  count: number; // number of ways that fit the line
  cells: Finding[]; // open cells that get the same mark in all of them
}

export interface Deduction {
  st: Marks;
  solved: boolean;
  /** The most ways that a line still had at the time it was used. */
  worst: number;
}

/** Every way to keep cells of a line that fits its marks and target: one bit per cell, ascending. */
export function ways(puzzle: SumsPuzzle, marks: Marks, k: number): number[] {
  const cells = line(puzzle.n, k);
  const found: number[] = [];
  // starts at the highest bit and first leaves it 0, so that the ways come out ascending
  function choose(j: number, way: number, left: number): void {
    if (j < 0) {
      if (left === 0) found.push(way);
      return;
    }
    const mark = marks[cells[j]];
    const digit = puzzle.d[cells[j]];
    if (mark !== KEPT) choose(j - 1, way, left);
    if (mark !== ERASED && digit <= left) choose(j - 1, way | (1 << j), left - digit);
  }
  choose(puzzle.n - 1, 0, target(puzzle, k));
  return found;
}

function cluesIn(puzzle: SumsPuzzle, marks: Marks, k: number): LineClues {
  const fitting = ways(puzzle, marks, k);
  const inSome = fitting.reduce((bits, way) => bits | way, 0);
  const inAll = fitting.reduce((bits, way) => bits & way, -1);
  const cells: Finding[] = [];
  line(puzzle.n, k).forEach((cell, j) => {
    if (marks[cell] !== OPEN) return;
    if (inAll & (1 << j)) cells.push([cell, KEPT]);
    else if (!(inSome & (1 << j))) cells.push([cell, ERASED]);
  });
  return { count: fitting.length, cells };
}

function allClues(puzzle: SumsPuzzle, marks: Marks): LineClues[] {
  const all: LineClues[] = [];
  for (let k = 0; k < 2 * puzzle.n; k++) all.push(cluesIn(puzzle, marks, k));
  return all;
}

/** The line with the fewest ways among those that decide a cell; the first of these if several. */
function easiest(all: LineClues[]): LineClues | null {
  let best: LineClues | null = null;
  for (const one of all) if (one.cells.length > 0 && (!best || one.count < best.count)) best = one;
  return best;
}

/** Solves like a player who always takes the easiest step, one line at a time. */
export function deduce(puzzle: SumsPuzzle, start: Marks = noMarks(puzzle.n)): Deduction {
  const { n } = puzzle;
  const st = start.slice();
  const all = allClues(puzzle, st);
  let worst = 0;
  while (all.every(({ count }) => count > 0)) {
    const step = easiest(all);
    if (!step) return { st, solved: !st.includes(OPEN), worst };
    worst = Math.max(worst, step.count);
    const touched = new Set<number>();
    for (const [cell, mark] of step.cells) {
      st[cell] = mark;
      touched.add(Math.floor(cell / n)).add(n + (cell % n));
    }
    for (const k of touched) all[k] = cluesIn(puzzle, st, k);
  }
  return { st, solved: false, worst };
}

/** The first cell that deduction would decide next. */
export const hint = (puzzle: SumsPuzzle, marks: Marks): Finding | null =>
  easiest(allClues(puzzle, marks))?.cells[0] ?? null;

/** Counts the solutions, up to `cap`, by plain search. */
export function count(puzzle: SumsPuzzle, cap: number): number {
  const { n, d, rows, cols } = puzzle;
  const rowWays = rows.map((_, row) => ways(puzzle, noMarks(n), row));
  let found = 0;
  function search(row: number, left: number[]): void {
    if (row === n) {
      if (left.every((rest) => rest === 0)) found++;
      return;
    }
    for (const way of rowWays[row]) {
      if (found >= cap) return;
      const next = left.map((rest, col) => rest - ((way >> col) & 1) * d[row * n + col]);
      if (next.every((rest) => rest >= 0)) search(row + 1, next);
    }
  }
  search(0, cols);
  return found;
}
