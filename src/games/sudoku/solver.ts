import { type Cage, cageState, digitsLeft, withDigit } from "./cages";
import { ALL_DIGITS, bitCount, CELLS, type DigitSet, digitsOf, firstBit, type Grid } from "./grid";
import { PEERS } from "./units";

interface SearchOptions {
  /** Additional rules. If there are cages, every empty cell must be in one. */
  cages?: Cage[];
  /** The search ends after this many solutions; 1 by default. */
  limit?: number;
  /** The search gives up after this many steps. */
  nodeLimit?: number;
  /** Returns a cell's possible digits in the order to try them. They are passed in ascending order. */
  order?(digits: number[]): number[];
}

interface SearchResult {
  count: number;
  solutions: Grid[]; // in the order in which they were found
  gaveUp: boolean;
  nodes: number; // steps made
}

/*
 * Sets of cells are stored as bits. One number holds a band: three rows, or 27 cells. A frame is the
 * state of a grid. For each band, it says which cells are empty (word 0) and which can take each digit
 * (words 1 to 9). The state of each cage follows after the bands.
 */
const BANDS = 3;
const WORDS = 10;
const CAGES = BANDS * WORDS;
const LONGEST_FRAME = CAGES + CELLS;
const WHOLE_BAND = (1 << 27) - 1;

const BAND = Int32Array.from({ length: CELLS }, (_, cell) => Math.floor(cell / 27));
const BIT = Int32Array.from({ length: CELLS }, (_, cell) => 1 << (cell % 27));

const firstCell = (band: number, cells: number): number =>
  27 * band + 31 - Math.clz32(cells & -cells);

/** Three words for each cell, one per band: all cells except those of its group. */
function cellsOutside(groups: number[][]): Int32Array {
  const outside = new Int32Array(CELLS * BANDS).fill(-1);
  groups.forEach((group, cell) => {
    for (const other of group) outside[BANDS * cell + BAND[other]] &= ~BIT[other];
  });
  return outside;
}

let outsidePeers: Int32Array | undefined; // built by the first search: a resumed game needs none

/** One frame for each choice made so far. Searches never overlap, so they share this memory. */
const frames = new Int32Array(LONGEST_FRAME * (CELLS + 1));

/**
 * Finds the solutions of a grid, depth first. Each step fills one cell: the first that has at most one
 * digit left, else the first with the fewest. If that cell has none, the branch ends. Every generated
 * puzzle depends on this order and on the number of steps: never change them.
 */
export function search(grid: Grid, options: SearchOptions = {}): SearchResult {
  const { cages = [], limit = 1, nodeLimit = Number.POSITIVE_INFINITY, order } = options;
  const frameLength = CAGES + cages.length;
  const cageOf: number[] = []; // by cell
  const cageMates: number[][] = [];
  cages.forEach(({ cells }, cage) => {
    for (const cell of cells) {
      cageOf[cell] = cage;
      cageMates[cell] = cells;
    }
  });
  outsidePeers ??= cellsOutside(PEERS);
  const notPeers = outsidePeers;
  const notCageMates = cages.length ? cellsOutside(cageMates) : notPeers;
  const solutions: Grid[] = [];
  const filled = grid.slice();
  let nodes = 0;

  /** Writes the grid into the first frame. */
  function start(): void {
    frames.fill(WHOLE_BAND, 0, CAGES);
    grid.forEach((digit, cell) => {
      if (digit) put(0, cell, digit);
    });
    cages.forEach((cage, i) => {
      frames[CAGES + i] = cageState(grid, cage);
      strike(0, ALL_DIGITS & ~digitsLeft(frames[CAGES + i]), cage.cells[0]);
    });
  }

  function fill(frame: number, cell: number, digit: number): void {
    filled[cell] = digit;
    put(frame, cell, digit);
    if (!cages.length) return;
    const cage = frame + CAGES + cageOf[cell];
    const before = digitsLeft(frames[cage]);
    frames[cage] = withDigit(frames[cage], digit);
    strike(frame, before & ~digitsLeft(frames[cage]), cell);
  }

  function put(frame: number, cell: number, digit: number): void {
    frames[frame + WORDS * BAND[cell]] &= ~BIT[cell];
    keep(frame, digit, notPeers, cell);
  }

  /** Rules out digits for all cells in the cage of `cell`. */
  function strike(frame: number, digits: DigitSet, cell: number): void {
    for (let rest = digits; rest !== 0; rest &= rest - 1) {
      keep(frame, firstBit(rest), notCageMates, cell);
    }
  }

  /** Keeps a digit possible only in the cells that `sets` has for `cell`. */
  function keep(frame: number, digit: number, sets: Int32Array, cell: number): void {
    const word = frame + digit;
    const set = BANDS * cell;
    frames[word] &= sets[set];
    frames[word + WORDS] &= sets[set + 1];
    frames[word + 2 * WORDS] &= sets[set + 2];
  }

  /** The digits that an empty cell can take. */
  function digitsFor(frame: number, cell: number): DigitSet {
    const word = frame + WORDS * BAND[cell];
    const place = cell % 27;
    let digits = 0;
    for (let digit = 1; digit <= 9; digit++) {
      digits |= ((frames[word + digit] >>> place) & 1) << digit;
    }
    return digits;
  }

  /** The cell to fill next; -1 if the grid is full. */
  function nextCell(frame: number): number {
    let pair = -1; // the first cell with two digits
    for (let band = 0; band < BANDS; band++) {
      const word = frame + WORDS * band;
      let one = 0; // cells with at least one digit
      let two = 0;
      let three = 0;
      for (let digit = 1; digit <= 9; digit++) {
        const cells = frames[word + digit];
        three |= two & cells;
        two |= one & cells;
        one |= cells;
      }
      const urgent = frames[word] & ~two;
      if (urgent !== 0) return firstCell(band, urgent);
      const pairs = frames[word] & ~three;
      if (pair < 0 && pairs !== 0) pair = firstCell(band, pairs);
    }
    return pair < 0 ? tightestCell(frame) : pair;
  }

  /** The first empty cell with the fewest digits, provided that none has fewer than three. */
  function tightestCell(frame: number): number {
    let tightest = -1;
    let fewest = 10;
    for (let band = 0; band < BANDS; band++) {
      for (let cells = frames[frame + WORDS * band]; cells !== 0; cells &= cells - 1) {
        const cell = firstCell(band, cells);
        const count = bitCount(digitsFor(frame, cell));
        if (count === 3) return cell;
        if (count < fewest) [tightest, fewest] = [cell, count];
      }
    }
    return tightest;
  }

  /** Continues from a frame; returns true when the whole search is over. */
  function explore(frame: number): boolean {
    while (++nodes <= nodeLimit) {
      const cell = nextCell(frame);
      if (cell < 0) return solutions.push(filled.slice()) >= limit;
      const digits = digitsFor(frame, cell);
      if (digits === 0) return false;
      let last = firstBit(digits);
      if (digits !== 1 << last) {
        const tries = order ? order(digitsOf(digits)) : digitsOf(digits);
        last = tries.pop() as number; // can use this frame itself, as nothing returns to it
        for (const digit of tries) if (explore(copyWith(frame, cell, digit))) return true;
      }
      fill(frame, cell, last);
    }
    return true;
  }

  /** Copies a frame, fills a cell in the copy, and returns the copy. */
  function copyWith(frame: number, cell: number, digit: number): number {
    const next = frame + frameLength;
    frames.copyWithin(next, frame, next);
    fill(next, cell, digit);
    return next;
  }

  start();
  explore(0);
  return { count: solutions.length, solutions, gaveUp: nodes > nodeLimit, nodes };
}

export const solveCount = (grid: Grid, limit: number): number => search(grid, { limit }).count;

export const solve = (grid: Grid): Grid | null => search(grid).solutions[0] ?? null;

export const killerCount = (grid: Grid, cages: Cage[], limit: number, nodeLimit = 0) =>
  search(grid, { cages, limit, nodeLimit: nodeLimit || 200_000 });

export const killerSolve = (grid: Grid, cages: Cage[]): Grid | null =>
  killerCount(grid, cages, 1, 2_000_000).solutions[0] ?? null;
