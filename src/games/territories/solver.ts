import { ANIMAL, around, CROSS, EMPTY, type Mark, type Regions, rowOf } from "./board";
import { add, type CellSet, first, has, isSingle, meet, remove, union } from "./cell-set";
import { tightGroup } from "./tight-group";

export interface Solved {
  g: Mark[]; // what the solver has found out, row by row
  solved: boolean;
  broken: boolean; // it met a contradiction
  steps: number;
  /** Steps by rule: a last cell for an animal, lines used up by others, a look ahead. */
  levels: [singles: number, confined: number, lookahead: number];
}

/** A row, a column or a region: each of them holds one animal. */
interface Line {
  kind: number; // 0 for rows, 1 for columns, 2 for regions
  bit: number; // its own among the lines of its kind
  cells: CellSet;
}

/** Which kind is held against which, in this order. */
const PAIRS = [
  [0, 1],
  [0, 2],
  [1, 0],
  [1, 2],
  [2, 0],
  [2, 1],
];

/** For each size and cell, the cells of its row and column and those around it. */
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
 * Solves a board by deduction alone, never by guessing: a board that it fills has one answer, and a
 * person can find it the same way. Marks of `start` count as facts.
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
  const done = [0, 0, 0]; // by kind, the lines that have their animal, as bits
  const levels: Solved["levels"] = [0, 0, 0];
  const fruitless: number[][] = []; // by pair of kinds, the reach in which no group was found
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

  /** A line with one free cell left has its animal there. */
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
      if (meet(seen, animals)) broken = true;
      free[0] &= ~seen[0];
      free[1] &= ~seen[1];
      remove(free, cell);
      settle(cell);
      return true;
    }
    return false;
  }

  /** By line of kind a: the lines of kind b in which it has free cells, as bits. */
  function reachOf(a: number[], b: number[]): number[] {
    const reach: number[] = new Array(n).fill(0);
    for (let cell = 0; cell < a.length; cell++) if (has(free, cell)) reach[a[cell]] |= 1 << b[cell];
    return reach;
  }

  /** Where k rows fit into k regions, or the like, those regions have no animal elsewhere. */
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

  /** An animal that would leave some line without a free cell can't stand. */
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
