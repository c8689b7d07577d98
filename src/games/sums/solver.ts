import { ERASED, KEPT, line, type Marks, noMarks, OPEN, type SumsPuzzle, target } from "./lines";

export type Finding = [cell: number, mark: number];

/** What one line tells by itself. */
interface News {
  count: number; // the ways that fit it
  cells: Finding[]; // the open cells on which they all agree
}

export interface Deduction {
  st: Marks;
  solved: boolean;
  /** The most ways that a line still had when it had to be used. */
  worst: number;
}

/** The choices of a line's cells that fit its marks and its target, each cell a bit; rising. */
export function ways(puzzle: SumsPuzzle, marks: Marks, k: number): number[] {
  const cells = line(puzzle.n, k);
  const found: number[] = [];
  // from the highest bit down, a clear one first, so that the ways come out in order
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

function news(puzzle: SumsPuzzle, marks: Marks, k: number): News {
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

function allNews(puzzle: SumsPuzzle, marks: Marks): News[] {
  const all: News[] = [];
  for (let k = 0; k < 2 * puzzle.n; k++) all.push(news(puzzle, marks, k));
  return all;
}

/** Of the lines that tell something, the one with the fewest ways; the earlier one of two. */
function easiest(all: News[]): News | null {
  let best: News | null = null;
  for (const one of all) if (one.cells.length > 0 && (!best || one.count < best.count)) best = one;
  return best;
}

/** Works as a player would who always takes the easiest step, one line at a time. */
export function deduce(puzzle: SumsPuzzle, start: Marks = noMarks(puzzle.n)): Deduction {
  const { n } = puzzle;
  const st = start.slice();
  const all = allNews(puzzle, st);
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
    for (const k of touched) all[k] = news(puzzle, st, k);
  }
  return { st, solved: false, worst };
}

/** The first cell that deduction would decide from here. */
export const hint = (puzzle: SumsPuzzle, marks: Marks): Finding | null =>
  easiest(allNews(puzzle, marks))?.cells[0] ?? null;

/** Counts the answers, up to `cap`, by plain search. */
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
