/** The lengths of the runs of filled cells in a line, in order; empty for an empty line. */
export type Clue = number[];

export interface Clues {
  rows: Clue[]; // top to bottom
  cols: Clue[]; // left to right
}

/** The clue for a line of cells; only a 1 counts as filled. */
export function clueOf(line: readonly number[]): Clue {
  const clue: Clue = [];
  let run = 0;
  for (const cell of line) {
    if (cell === 1) run++;
    else if (run > 0) {
      clue.push(run);
      run = 0;
    }
  }
  if (run > 0) clue.push(run);
  return clue;
}

/** The cells of a line in a square grid. Lines 0 to n - 1 are its rows, n to 2n - 1 its columns. */
export function lineCells(n: number, line: number): number[] {
  const [first, step] = line < n ? [line * n, 1] : [line - n, n];
  return Array.from({ length: n }, (_, k) => first + k * step);
}

export function cluesOf(grid: readonly number[], n: number): Clues {
  const lines = Array.from({ length: 2 * n }, (_, line) =>
    clueOf(lineCells(n, line).map((cell) => grid[cell])),
  );
  return { rows: lines.slice(0, n), cols: lines.slice(n) };
}
