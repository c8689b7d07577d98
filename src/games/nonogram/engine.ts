/*
 * Bundles the clue, generator, solver, stroke and gradient functions into one object and adds the
 * state of a game and its win check. Strokes change `cells` in that state; which lines are done is
 * worked out afresh from them on each call, so it also holds after an undo.
 */
import { type Clue, type Clues, clueOf, cluesOf, lineCells } from "./clues";
import { FILL_MAX, FILL_MIN, generate, randomGrid } from "./generator";
import { cellColour, PALETTES, paletteFor } from "./gradient";
import { solve, solveLine } from "./solver";
import {
  applyStroke,
  BLANK,
  commit,
  FILL,
  MARK,
  type Strokes,
  strokeCells,
  targetFor,
  undo,
} from "./strokes";

/** A puzzle being solved. Its solution isn't stored: any grid that matches every clue wins. */
export interface NonogramState extends Clues, Strokes {
  n: number; // cells per side: 5, 10 or 15
}

/** Whether the filled cells of each line match its clue. */
export interface LinesDone {
  rows: boolean[];
  cols: boolean[];
}

export function NonogramEngineFactory() {
  // Picks out only the size and the clues, so the solution of a generated puzzle doesn't get into
  // the state.
  const newState = ({ n, rows, cols }: Clues & { n: number }): NonogramState => ({
    n,
    rows,
    cols,
    cells: new Array<number>(n * n).fill(BLANK),
    history: [],
  });

  function linesDone({ n, rows, cols, cells }: NonogramState): LinesDone {
    const isDone = (clue: Clue, line: number) => {
      const runs = clueOf(lineCells(n, line).map((cell) => cells[cell]));
      // The lengths must be compared too: runs of 1 would otherwise pass for the clue 1 2.
      return runs.length === clue.length && runs.every((run, i) => run === clue[i]);
    };
    return {
      rows: rows.map((clue, r) => isDone(clue, r)),
      cols: cols.map((clue, c) => isDone(clue, n + c)),
    };
  }

  function isSolved(state: NonogramState): boolean {
    const { rows, cols } = linesDone(state);
    return [...rows, ...cols].every(Boolean);
  }

  return {
    BLANK,
    FILL,
    MARK,
    FILL_MIN,
    FILL_MAX,
    PALETTES,
    clueOf,
    cluesOf,
    solveLine,
    solve,
    randomGrid,
    generate,
    newState,
    strokeCells,
    targetFor,
    applyStroke,
    commit,
    undo,
    linesDone,
    isSolved,
    paletteFor,
    cellColour,
  };
}

export type NonogramEngine = ReturnType<typeof NonogramEngineFactory>;
