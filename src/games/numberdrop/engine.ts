import { clamp } from "../../core/random";
import { fieldsOf, isWhole } from "../../game-kit/rules/checks";
import { nextDraw as rand } from "../../game-kit/rules/draws";
import {
  GOAL,
  hasCounts,
  isTile,
  isTileBoard,
  type MergeTurn,
  maxTile,
} from "../../game-kit/rules/merging";

export interface NumberDrop {
  g: number[]; // the block in each cell, row by row from the top; 0 for none
  cur: number; // the block to drop now
  next: number; // the one after it
  score: number;
  drops: number;
  seed: number; // the random generator's state
  won: boolean; // set by the page once the reward for the goal is paid
}

export interface Fall {
  from: number;
  to: number;
  v: number;
}

/** One merge: a block absorbs all its equal neighbours, and the blocks above drop into the gaps. */
export interface MergeStep {
  at: number; // where it merged
  to: number; // where it is after the drop
  from: number[]; // cells of the neighbours
  old: number; // the block's value before the merge
  v: number;
  falls: Fall[];
  g: number[]; // the board after the step
}

export interface Turn extends MergeTurn {
  at: number; // where the block landed
  row: number;
  col: number;
  v: number;
  placed: number[]; // the board before any merge
  steps: MergeStep[];
}

const COLS = 5;
const ROWS = 7;
const CELLS = COLS * ROWS;
const BIGGEST = 2 ** 20;
const MAX_EXP = 6; // blocks of up to 2 ** 6 are dealt

/** A cell's neighbours, in the order left, right, below, above. */
function neighbours(cell: number): number[] {
  const column = cell % COLS;
  const beside = [column > 0 ? cell - 1 : -1, column < COLS - 1 ? cell + 1 : -1];
  return [...beside, cell + COLS, cell - COLS].filter((other) => other >= 0 && other < CELLS);
}

export function NumberDropEngineFactory() {
  /** The exponent of the largest block that can be dealt. It grows with the biggest on the board. */
  const capExp = (g: number[]): number => clamp(Math.round(Math.log2(maxTile(g))) - 3, 3, MAX_EXP);

  /** Draws a random block; smaller ones are likelier. */
  function pick(S: NumberDrop): number {
    const top = capExp(S.g);
    let rest = (rand(S) * (top * (top + 1))) / 2;
    for (let exp = 1; exp < top; exp++) {
      rest -= top + 1 - exp;
      if (rest < 0) return 2 ** exp;
    }
    return 2 ** top;
  }

  function newGame(seed: number): NumberDrop {
    const g = Array<number>(CELLS).fill(0);
    const S = { g, cur: 0, next: 0, score: 0, drops: 0, seed: seed | 0, won: false };
    S.cur = pick(S);
    S.next = pick(S);
    return S;
  }

  /** The lowest free row of a column; -1 if it is full. */
  function landRow(g: number[], column: number): number {
    let row = ROWS - 1;
    while (row >= 0 && g[row * COLS + column]) row--;
    return row;
  }

  /** Drops blocks into the gaps below them. Lists the falls by column, lower blocks first. */
  function gravity(g: number[]): Fall[] {
    const falls: Fall[] = [];
    for (let bottom = CELLS - COLS; bottom < CELLS; bottom++) {
      let to = bottom;
      for (let from = bottom; from >= 0; from -= COLS) {
        const v = g[from];
        if (!v) continue;
        g[from] = 0;
        g[to] = v;
        if (from !== to) falls.push({ from, to, v });
        to -= COLS;
      }
    }
    return falls;
  }

  /** Plays out the merges triggered by the block at `start`. The order of `active` decides them. */
  function resolve(g: number[], start: number): { steps: MergeStep[]; gain: number } {
    const equalNeighbours = (cell: number) =>
      neighbours(cell).filter((other) => g[other] === g[cell]);
    const steps: MergeStep[] = [];
    let active = [start];
    for (;;) {
      const at = active.find((cell) => g[cell] && equalNeighbours(cell).length > 0);
      if (at === undefined) return { steps, gain: steps.reduce((sum, { v }) => sum + v, 0) };
      const from = equalNeighbours(at);
      const old = g[at];
      const v = old * 2 ** from.length;
      g[at] = v;
      for (const cell of from) g[cell] = 0;
      const falls = gravity(g);
      const landed = (cell: number) => falls.find((fall) => fall.from === cell)?.to ?? cell;
      const left = [at, ...active.filter((cell) => !from.includes(cell))].map(landed);
      active = [...new Set([...left, ...falls.map(({ to }) => to)])];
      steps.push({ at, to: landed(at), from, old, v, falls, g: g.slice() });
    }
  }

  /** Drops the current block. Returns null if there is no such column or no room in it. */
  function drop(S: NumberDrop, col: number): Turn | null {
    const row = isWhole(col, 0, COLS - 1) ? landRow(S.g, col) : -1;
    if (row < 0) return null;
    const hadGoal = maxTile(S.g) >= GOAL;
    const at = row * COLS + col;
    const v = S.cur;
    S.g[at] = v;
    const placed = S.g.slice();
    const { steps, gain } = resolve(S.g, at);
    S.score += gain;
    S.drops++;
    S.cur = S.next;
    S.next = pick(S);
    const reached = !hadGoal && maxTile(S.g) >= GOAL;
    return { at, row, col, v, placed, steps, gain, reached, over: isOver(S.g) };
  }

  const isOver = (g: number[]): boolean => !g.slice(0, COLS).includes(0);

  /** Whether there is no gap below any block. */
  const packed = (g: number[]): boolean => g.every((v, cell) => !v || g[cell + COLS] !== 0);

  /** Whether a stored record is a game that can be continued. */
  function valid(stored: unknown): stored is Omit<NumberDrop, "won"> {
    const s = fieldsOf(stored);
    if (!s || !isTileBoard(s.g, CELLS, BIGGEST) || !packed(s.g) || isOver(s.g)) return false;
    return isTile(s.cur, 2 ** MAX_EXP) && isTile(s.next, 2 ** MAX_EXP) && hasCounts(s, "drops");
  }

  return {
    COLS,
    ROWS,
    GOAL,
    rand,
    pick,
    capExp,
    newGame,
    landRow,
    gravity,
    resolve,
    drop,
    isOver,
    maxTile,
    packed,
    valid,
  };
}

export type NumberDropEngine = ReturnType<typeof NumberDropEngineFactory>;
