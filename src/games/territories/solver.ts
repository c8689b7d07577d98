import { ANIMAL, around, CROSS, EMPTY, type Mark, type Regions, rowOf } from "./board";
import { add, type CellSet, first, has, isSingle, overlap, remove, union } from "./cell-set";
import { tightGroup } from "./tight-group";

export interface Solved {
  g: Mark[]; // the marks that the solver has deduced, row by row
  solved: boolean;
  broken: boolean; // whether there was a contradiction
  steps: number;
  /** How many steps each rule took. */
  levels: [singles: number, confined: number, lookahead: number];
}

/** A row, a column or a region. Each has exactly one animal. */
interface Line {
  kind: number; // 0 for rows, 1 for columns, 2 for regions
  bit: number; // identifies it among the lines of its kind
  cells: CellSet;
}

/** The pairs of kinds to compare, in this order. */
const PAIRS = [
  [0, 1],
  [0, 2],
  [1, 0],
  [1, 2],
  [2, 0],
  [2, 1],
];

/** For each board size and cell, the cells of its row and column and those around it; cached. */
const SIGHTS: Record<number, CellSet[]> = {};

function sightsOf(n: number): CellSet[] {
  SIGHTS[n] ??= Array.from({ length: n * n }, (_, cell) => {
    const sight: CellSet = [0, 0];
    for (const near of around(n, cell)) add(sight, near);
    for (let i = 0; i < n; i++) {
      add(sight, rowOf(n, cell) * n + i);
      add(sight, (cell % n) + i * n);
    }
    return sight;
  });
  return SIGHTS[n];
}

/**
 * Solves a board by deduction, without ever guessing. If that succeeds, there is only one solution,
 * and a person can find it the same way. The marks in `start` are taken as facts.
 */
export function solve(n: number, regions: Regions, start?: Mark[]): Solved {
  const cells = Array.from(regions.keys());
  const lineOf = [cells.map((cell) => rowOf(n, cell)), cells.map((cell) => cell % n), regions];
  const lines = lineOf.flatMap((lineOfCell, kind) => {
    const ofKind = Array.from(
      { length: n },
      (_, i): Line => ({ kind, bit: 1 << i, cells: [0, 0] }),
    );
    for (const cell of cells) add(ofKind[lineOfCell[cell]].cells, cell);
    return ofKind;
  });

  const free: CellSet = [0, 0];
  const animals: CellSet = [0, 0];
  const done = [0, 0, 0]; // by kind, the lines whose animal has been found, as bits
  const levels: Solved["levels"] = [0, 0, 0];
  const fruitless: number[][] = []; // by pair of kinds, the last `reach` that had no group
  let broken = false;
  for (const cell of cells) {
    if (!start || start[cell] === EMPTY) add(free, cell);
    else if (start[cell] === ANIMAL) settle(cell);
  }

  function settle(cell: number): void {
    add(animals, cell);
    for (let kind = 0; kind < 3; kind++) done[kind] |= 1 << lineOf[kind][cell];
  }

  const isOpen = ({ kind, bit }: Line) => (done[kind] & bit) === 0;

  /** The other cells that an animal on this one rules out. */
  function seenFrom(cell: number): CellSet {
    const seen = union(sightsOf(n)[cell], lines[2 * n + regions[cell]].cells);
    remove(seen, cell);
    return seen;
  }

  /** If a line has only one free cell left, its animal is there. */
  function singles(): boolean {
    for (const line of lines) {
      if (!isOpen(line)) continue;
      const low = line.cells[0] & free[0];
      const high = line.cells[1] & free[1];
      if ((low | high) === 0) {
        broken = true;
        return false;
      }
      if (!isSingle(low, high)) continue;
      const cell = first(low, high);
      const seen = seenFrom(cell);
      if (overlap(seen, animals)) broken = true;
      free[0] &= ~seen[0];
      free[1] &= ~seen[1];
      remove(free, cell);
      settle(cell);
      return true;
    }
    return false;
  }

  /** For each line of kind a, the lines of kind b in which it has free cells, as bits. */
  function reachOf(a: number[], b: number[]): number[] {
    const reach: number[] = new Array(n).fill(0);
    for (let cell = 0; cell < a.length; cell++) if (has(free, cell)) reach[a[cell]] |= 1 << b[cell];
    return reach;
  }

  /**
   * If the free cells of k rows are all in the same k regions, those regions have no animals in other
   * rows. The same is true for every other pair of kinds.
   */
  function confined(): boolean {
    for (let pair = 0; pair < PAIRS.length; pair++) {
      const [a, b] = PAIRS[pair];
      const reach = reachOf(lineOf[a], lineOf[b]);
      if (fruitless[pair]?.every((before, line) => before === reach[line])) continue;
      const group = tightGroup(reach, done[a]);
      if (group) {
        const isInside = (line: number) => ((group >> line) & 1) === 1;
        const taken = reach.reduce((sum, more, line) => (isInside(line) ? sum | more : sum), 0);
        for (const cell of cells) {
          if (!isInside(lineOf[a][cell]) && (taken >> lineOf[b][cell]) & 1) remove(free, cell);
        }
        return true;
      }
      fruitless[pair] = reach;
    }
    return false;
  }

  /** Rules out a cell if an animal there would leave some line without a free cell. */
  function lookahead(): boolean {
    const open = lines.filter(isOpen);
    for (const cell of cells) {
      if (!has(free, cell)) continue;
      const seen = seenFrom(cell);
      const low = free[0] & ~seen[0];
      const high = free[1] & ~seen[1];
      if (open.some((line) => ((line.cells[0] & low) | (line.cells[1] & high)) === 0)) {
        remove(free, cell);
        return true;
      }
    }
    return false;
  }

  const rules = [singles, confined, lookahead];
  while (!broken) {
    const rule = rules.findIndex((step) => !broken && step());
    if (rule < 0) break;
    levels[rule]++;
  }

  const g = cells.map((cell) => (has(animals, cell) ? ANIMAL : has(free, cell) ? EMPTY : CROSS));
  return {
    g,
    solved: !broken && g.filter((mark) => mark === ANIMAL).length === n,
    broken,
    steps: levels[0] + levels[1] + levels[2],
    levels,
  };
}
