import { bitCount, CELLS, columnOf, type DigitSet, firstBit, type Grid, rowOf } from "./grid";
import { BOXES, COLS, candidates, PEERS, ROWS, UNITS } from "./units";

/** A grid that is being solved by logic. */
interface Reasoning {
  grid: Grid;
  open: DigitSet[]; // the candidates of each cell, none for a filled one
}

/**
 * Grades a puzzle by the hardest step that a fixed method needs to solve it: 0 for naked singles, 1
 * for hidden singles, 2 for locked candidates or naked pairs, 3 if all of these fail. Generated
 * puzzles depend on the grades, so the method must never change.
 */
export function rate(puzzle: Grid): number {
  const open = puzzle.map((_, cell) => candidates(puzzle, cell));
  const state: Reasoning = { grid: puzzle.slice(), open };
  let grade = 0;
  while (state.grid.includes(0)) {
    if (placeNakedSingles(state)) continue;
    if (placeHiddenSingle(state)) grade = Math.max(grade, 1);
    else if (reduceLocked(state)) grade = 2;
    else return 3;
  }
  return grade;
}

function place({ grid, open }: Reasoning, cell: number, digit: number): void {
  grid[cell] = digit;
  open[cell] = 0;
  for (const peer of PEERS[cell]) open[peer] &= ~(1 << digit);
}

/** Fills the cells that have one candidate left. Each fill affects the cells after it. */
function placeNakedSingles(state: Reasoning): boolean {
  let hasPlaced = false;
  for (let cell = 0; cell < CELLS; cell++) {
    if (bitCount(state.open[cell]) !== 1) continue;
    place(state, cell, firstBit(state.open[cell]));
    hasPlaced = true;
  }
  return hasPlaced;
}

/** Places the first digit that has only one cell left in a row, column or box. */
function placeHiddenSingle(state: Reasoning): boolean {
  const { open } = state;
  for (const unit of UNITS) {
    let once = 0; // digits with at least one cell
    let twice = 0;
    for (const cell of unit) {
      twice |= once & open[cell];
      once |= open[cell];
    }
    const singles = once & ~twice;
    if (!singles) continue;
    const digit = firstBit(singles);
    const cell = unit.find((c) => open[c] & (1 << digit));
    if (cell !== undefined) place(state, cell, digit);
    return true;
  }
  return false;
}

/** Rules out candidates in all boxes and units, then fills the first cell that has only one left. */
function reduceLocked(state: Reasoning): boolean {
  const open = state.open.slice();
  for (const box of BOXES) {
    for (let digit = 1; digit <= 9; digit++) strikeLocked(open, box, 1 << digit);
  }
  for (const unit of UNITS) strikePairs(open, unit);
  const cell = open.findIndex((digits) => bitCount(digits) === 1);
  if (cell < 0) return false;
  place(state, cell, firstBit(open[cell]));
  return true;
}

/** If a box has room for a digit only in one line, rules it out for the rest of that line. */
function strikeLocked(open: DigitSet[], box: number[], digit: DigitSet): void {
  const cells = box.filter((cell) => open[cell] & digit);
  if (cells.length < 2 || cells.length > 3) return;
  for (const line of [ROWS[rowOf(cells[0])], COLS[columnOf(cells[0])]]) {
    if (!cells.every((cell) => line.includes(cell))) continue;
    for (const cell of line) if (!box.includes(cell)) open[cell] &= ~digit;
  }
}

/** If two cells of a unit have the same two candidates, rules these out for its other cells. */
function strikePairs(open: DigitSet[], unit: number[]): void {
  unit.forEach((a, i) => {
    for (const b of unit.slice(i + 1)) {
      const pair = open[a];
      if (bitCount(pair) !== 2 || open[b] !== pair) continue;
      for (const cell of unit) if (cell !== a && cell !== b) open[cell] &= ~pair;
    }
  });
}
