import { nextDraw as rand } from "../../game-kit/rules/draws";
import { makeTrayRules, type Placement, type TrayState } from "../../game-kit/rules/tray";
import { SHAPES } from "./shapes";

/** The full rows and columns, in ascending order. */
interface FullLines {
  rows: number[];
  cols: number[];
}

export interface Move extends Placement, FullLines {
  // row and column of the top left corner of the piece's bounding box
  r: number;
  c: number;
}

const N = 10;
const STEPS = Array.from({ length: N }, (_, step) => step);
const ROWS = STEPS.map((row) => STEPS.map((column) => row * N + column));
const COLUMNS = STEPS.map((column) => STEPS.map((row) => row * N + column));

export function FitTenEngineFactory() {
  const rules = makeTrayRules({ cells: N * N, lines: [...ROWS, ...COLUMNS], shapes: SHAPES, fits });
  const { deal, newGame, anyFits, bonus, isOver, full, valid } = rules;

  /** The cells that a shape covers. */
  const coverage = (si: number, r: number, c: number): number[] =>
    SHAPES[si].c.map(([row, column]) => (r + row) * N + c + column);

  function canPlace(g: number[], si: number, r: number, c: number): boolean {
    const shape = SHAPES[si];
    if (!shape || r < 0 || c < 0 || r + shape.h > N || c + shape.wd > N) return false;
    return shape.c.every(([row, column]) => g[(r + row) * N + c + column] === 0);
  }

  /** The first cell, row by row, where a shape fits, or -1. */
  function firstFit(g: number[], si: number): number {
    return g.findIndex((_, cell) => canPlace(g, si, Math.floor(cell / N), cell % N));
  }

  function fits(g: number[], si: number): boolean {
    return firstFit(g, si) >= 0;
  }

  /** The board with a piece placed but nothing cleared yet, or null if it doesn't fit there. */
  function preview(board: number[], si: number, r: number, c: number) {
    if (!canPlace(board, si, r, c)) return null;
    const { g, lines } = rules.filled(board, si, coverage(si, r, c));
    const rows = lines.filter((id) => id < N);
    return { rows, cols: lines.slice(rows.length).map((id) => id - N), g };
  }

  function place(S: TrayState, slot: number, r: number, c: number): Move | null {
    const seen = preview(S.g, S.tray[slot], r, c);
    if (!seen) return null;
    const { rows, cols } = seen;
    return { ...rules.put(S, slot, coverage(S.tray[slot], r, c)), r, c, rows, cols };
  }

  return {
    N,
    SHAPES,
    rand,
    deal,
    newGame,
    canPlace,
    fits,
    anyFits,
    preview,
    bonus,
    place,
    isOver,
    full,
    valid,
    coverage,
    firstFit,
  };
}

export type FitTenEngine = ReturnType<typeof FitTenEngineFactory>;
