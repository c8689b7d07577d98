/*
 * Gathers the functions and tables of the Sudoku modules into one object, so that callers need a
 * single import. The factory keeps no state of its own: each engine it makes refers to the same
 * functions and tables.
 */
import { cageMask, combosTable, killerConflicts } from "./cages";
import { generateSolved, makePuzzle, TARGET } from "./generator";
import { bitCount, firstBit } from "./grid";
import { KILLER, makeCages, makeKiller } from "./killer";
import { rate } from "./rating";
import { killerCount, killerSolve, solve, solveCount } from "./solver";
import { BOXES, COLS, candidates, conflicts, PEERS, ROWS } from "./units";

export type { Cage } from "./cages";
export type { Clashes, DigitSet, Grid } from "./grid";

/** The rules of Sudoku, its solver and its puzzle generators. */
export const SudokuEngineFactory = () => ({
  ROWS,
  COLS,
  BOXES,
  PEERS,
  candidates,
  bitCount,
  firstBit,
  conflicts,
  solve,
  solveCount,
  generateSolved,
  rate,
  TARGET,
  makePuzzle,
  // A getter, so `combosTable` is called when the table is read and not when the engine is made.
  get COMBOS() {
    return combosTable();
  },
  KILLER,
  cageMask,
  killerCount,
  killerSolve,
  makeCages,
  makeKiller,
  killerConflicts,
});

/**
 * Follows the factory's return value, so a member added there appears here too.
 */
export type SudokuEngine = ReturnType<typeof SudokuEngineFactory>;
