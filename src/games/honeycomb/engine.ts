import { nextDraw as rand } from "../../game-kit/rules/draws";
import { makeTrayRules, type Placement, type TrayState } from "../../game-kit/rules/tray";
import { type Axial, CELLS, cellAt, R } from "./comb";
import { LINES, LINES_OF } from "./lines";
import { SHAPES } from "./tables";

export interface Move extends Placement {
  // the position of the piece's first cell
  q: number;
  r: number;
  lines: number[]; // the lines completed, in ascending order
}

export function HoneycombEngineFactory() {
  const N = CELLS.length;
  const rules = makeTrayRules({ cells: N, lines: LINES, shapes: SHAPES, fits });
  const { deal, newGame, anyFits, bonus, isOver, full, valid } = rules;

  function canPlace(g: number[], si: number, q: number, r: number): boolean {
    return SHAPES[si]?.c.every(([dq, dr]) => g[cellAt(q + dq, r + dr)] === 0) ?? false;
  }

  function fits(g: number[], si: number): boolean {
    return CELLS.some(([q, r]) => canPlace(g, si, q, r));
  }

  /** The cells that a piece covers; -1 for each that is off the board. */
  const coverage = (si: number, q: number, r: number): number[] =>
    SHAPES[si].c.map(([dq, dr]) => cellAt(q + dq, r + dr));

  /** The position of a piece's first cell when its handle is on this cell. */
  const anchorFor = (si: number, q: number, r: number): Axial => [
    q - SHAPES[si].hd[0],
    r - SHAPES[si].hd[1],
  ];

  /** The board with a piece on it, before anything is cleared; null if the piece doesn't fit there. */
  function preview(g: number[], si: number, q: number, r: number) {
    if (!canPlace(g, si, q, r)) return null;
    const cells = coverage(si, q, r);
    return { ...rules.filled(g, si, cells), cells };
  }

  function place(S: TrayState, slot: number, q: number, r: number): Move | null {
    const seen = preview(S.g, S.tray[slot], q, r);
    return seen && { ...rules.put(S, slot, seen.cells), q, r, lines: seen.lines };
  }

  return {
    R,
    N,
    CELLS,
    LINES,
    LINES_OF,
    SHAPES,
    cellAt,
    rand,
    deal,
    newGame,
    canPlace,
    fits,
    anyFits,
    coverage,
    anchorFor,
    preview,
    bonus,
    place,
    isOver,
    full,
    valid,
  };
}

export type HoneycombEngine = ReturnType<typeof HoneycombEngineFactory>;
