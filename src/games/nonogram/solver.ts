import { type Clue, lineCells } from "./clues";

/** What is known about a cell: -1 nothing yet, 0 empty, 1 filled. */
export type Known = -1 | 0 | 1;

export interface Solved {
  grid: Known[];
  solved: boolean; // every cell is known
  contradiction: boolean; // some line can't match its clue
}

/**
 * Fills in every cell that is the same in all possible arrangements of the clue's runs. Returns null
 * if no arrangement fits what is known. Rather than list the arrangements, it makes two passes over
 * the pairs of a cell and the number of runs placed so far.
 */
export function solveLine(clue: Clue, line: readonly Known[]): Known[] | null {
  const n = line.length;
  const k = clue.length;
  const width = k + 1;

  // number of known empty cells before each cell, to check in one step whether a run fits
  const empties = new Uint16Array(n + 1);
  for (let i = 0; i < n; i++) empties[i + 1] = empties[i] + (line[i] === 0 ? 1 : 0);
  const fits = (run: number, start: number): boolean => {
    const end = start + clue[run];
    return end <= n && empties[end] === empties[start];
  };

  // whether the first j runs fit before cell i; after that, cell i may start a run (open) or must be
  // empty (closed)
  const open = new Uint8Array((n + 1) * width);
  const closed = new Uint8Array((n + 1) * width);
  open[0] = 1;
  for (let i = 0; i < n; i++) {
    for (let j = 0; j <= k; j++) {
      const at = i * width + j;
      if (!open[at] && !closed[at]) continue;
      if (line[i] !== 1) open[at + width] = 1;
      if (open[at] && j < k && fits(j, i)) closed[(i + clue[j]) * width + j + 1] = 1;
    }
  }
  if (!open[n * width + k] && !closed[n * width + k]) return null;

  // whether the runs from the jth on fit into the cells from i on
  const rest = new Uint8Array((n + 1) * width);
  rest[n * width + k] = 1;
  const follows = (end: number, j: number): boolean =>
    end === n ? j === k : line[end] !== 1 && rest[(end + 1) * width + j] === 1;

  // runs that can start at a cell, minus those that can end just before it
  const starts = new Int16Array(n + 1);
  const canBeEmpty = new Uint8Array(n);
  for (let i = n - 1; i >= 0; i--) {
    for (let j = k; j >= 0; j--) {
      const at = i * width + j;
      if (line[i] !== 1 && rest[at + width]) {
        rest[at] = 1;
        if (open[at] || closed[at]) canBeEmpty[i] = 1;
      }
      if (j < k && fits(j, i) && follows(i + clue[j], j + 1)) {
        rest[at] = 1;
        if (open[at]) {
          starts[i]++;
          starts[i + clue[j]]--;
        }
      }
    }
  }

  const result = line.slice();
  for (let i = 0, runs = 0; i < n; i++) {
    runs += starts[i];
    if (runs === 0 && !canBeEmpty[i]) return null;
    if (line[i] === -1 && (runs === 0 || !canBeEmpty[i])) result[i] = runs > 0 ? 1 : 0;
  }
  return result;
}

/** Solves one line at a time, without guessing, until no line reveals anything new. */
export function solve(rows: Clue[], cols: Clue[]): Solved {
  const n = rows.length;
  const grid = new Array<Known>(n * n).fill(-1);
  const clues = [...rows, ...cols];
  const lines = clues.map((_, line) => lineCells(n, line));
  const isDirty = clues.map(() => true);
  let sweeps = 0;
  let hasChanged: boolean;
  do {
    hasChanged = false;
    for (let line = 0; line < clues.length; line++) {
      if (!isDirty[line]) continue;
      isDirty[line] = false;
      const cells = lines[line];
      const before = cells.map((cell) => grid[cell]);
      const after = solveLine(clues[line], before);
      if (!after) return { grid, solved: false, contradiction: true };
      after.forEach((known, i) => {
        if (known === before[i]) return;
        grid[cells[i]] = known;
        isDirty[line < n ? n + i : i] = true; // the line that crosses here
        hasChanged = true;
      });
    }
    sweeps++;
  } while (hasChanged && sweeps < 4 * n * n);
  return { grid, solved: !grid.includes(-1), contradiction: false };
}
