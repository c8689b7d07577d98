import { ANIMAL, around, CROSS, EMPTY, type Mark, type Regions, rowOf } from "./board";
import {
  add,
  type CellSet,
  common,
  first,
  has,
  isEmpty,
  isSingle,
  meet,
  remove,
  without,
} from "./cell-set";
import { tightGroup } from "./tight-group";

export interface Solved {
  g: Mark[]; // what the solver has found out, row by row
  solved: boolean;
  broken: boolean; // it met a contradiction
  steps: number;
  /** Steps by rule: a last cell for an animal, lines used up by others, a look ahead. */
  levels: [singles: number, confined: number, lookahead: number];
}

/** The lines that each hold one animal come in three kinds: rows, columns and regions. */
type Kind = 0 | 1 | 2;

/** Which kind is held against which, in this order. */
const PAIRS: [Kind, Kind][] = [
  [0, 1],
  [0, 2],
  [1, 0],
  [1, 2],
  [2, 0],
  [2, 1],
];

/**
 * Solves a board by deduction alone, never by guessing: a board that it fills has one answer, and a
 * person can find it the same way. Marks of `start` count as facts.
 */
export function solve(n: number, regions: Regions, start?: Mark[]): Solved {
  const cells = Array.from(regions.keys());
  const lineOf = [cells.map((cell) => rowOf(n, cell)), cells.map((cell) => cell % n), regions];
  const lines = lineOf.map((lineOfCell) => {
    const sets = regions.slice(0, n).map((): CellSet => [0, 0]);
    for (const cell of cells) add(sets[lineOfCell[cell]], cell);
    return sets;
  });
  const allLines = [...lines[0], ...lines[1], ...lines[2]];
  const seen = cells.map(seenFrom);

  const free: CellSet = [0, 0];
  const animals: CellSet = [0, 0];
  const levels: Solved["levels"] = [0, 0, 0];
  const fruitless: number[][] = []; // by pair of kinds, the reach in which no group was found
  let broken = false;
  for (const cell of cells) {
    if (!start || start[cell] === EMPTY) add(free, cell);
    else if (start[cell] === ANIMAL) add(animals, cell);
  }

  /** The other cells that an animal on this one rules out. */
  function seenFrom(cell: number): CellSet {
    const set: CellSet = [0, 0];
    lines.forEach((sets, kind) => {
      const line = sets[lineOf[kind][cell]];
      set[0] |= line[0];
      set[1] |= line[1];
    });
    for (const near of around(n, cell)) add(set, near);
    remove(set, cell);
    return set;
  }

  const isDone = (line: CellSet) => meet(line, animals);

  function cross(set: CellSet): void {
    free[0] &= ~set[0];
    free[1] &= ~set[1];
  }

  /** A line with one free cell left has its animal there. */
  function singles(): boolean {
    for (const line of allLines) {
      if (isDone(line)) continue;
      const left = common(line, free);
      if (isEmpty(left)) {
        broken = true;
        return false;
      }
      if (!isSingle(left)) continue;
      const cell = first(left);
      if (meet(seen[cell], animals)) broken = true;
      cross(seen[cell]);
      remove(free, cell);
      add(animals, cell);
      return true;
    }
    return false;
  }

  /**
   * For each pair of kinds a and b, by line of kind a: the lines of kind b in which it has free
   * cells, as bits.
   */
  function reaches(): number[][] {
    const reach = PAIRS.map((): number[] => new Array(n).fill(0));
    for (let cell = 0; cell < regions.length; cell++) {
      if (!has(free, cell)) continue;
      for (let pair = 0; pair < PAIRS.length; pair++) {
        const [a, b] = PAIRS[pair];
        reach[pair][lineOf[a][cell]] |= 1 << lineOf[b][cell];
      }
    }
    return reach;
  }

  /** Where k rows fit into k regions, or the like, those regions have no animal elsewhere. */
  function confined(): boolean {
    const reach = reaches();
    return PAIRS.some(([a, b], pair) => {
      const names = reach[pair];
      if (fruitless[pair]?.every((before, line) => before === names[line])) return false;
      const done = lines[a].reduce((bits, line, i) => (isDone(line) ? bits | (1 << i) : bits), 0);
      const group = tightGroup(names, done);
      if (!group) {
        fruitless[pair] = names;
        return false;
      }
      const isInside = (line: number) => ((group >> line) & 1) === 1;
      const taken = names.reduce((bits, more, line) => (isInside(line) ? bits | more : bits), 0);
      for (const cell of cells) {
        if (!isInside(lineOf[a][cell]) && (taken >> lineOf[b][cell]) & 1) remove(free, cell);
      }
      return true;
    });
  }

  /** An animal that would leave some line without a free cell can't stand. */
  function lookahead(): boolean {
    const open = allLines.filter((line) => !isDone(line));
    const cell = cells.find((one) => {
      if (!has(free, one)) return false;
      const left = without(free, seen[one]);
      return open.some((line) => !meet(line, left));
    });
    if (cell === undefined) return false;
    remove(free, cell);
    return true;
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
