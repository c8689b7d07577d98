/** The lengths of the runs of filled cells in a line, in order; empty for an empty line. */
export type Clue = number[];

export interface Clues {
  rows: Clue[]; // top to bottom
  cols: Clue[]; // left to right
}

/** The clue of a line of cells; only a 1 is filled. */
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

/** The cells of a line of a square grid: its rows are lines 0 to n - 1, its columns n to 2n - 1. */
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
