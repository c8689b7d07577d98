import type { Options } from "../../game-kit/page/choices";
import { isList, isWhole } from "../../game-kit/rules/checks";
import type { Clue } from "./clues";
import type { NonogramState } from "./engine";
import { BLANK, MARK, type UndoStep } from "./strokes";

/** A puzzle in progress. */
export interface NonogramGame extends NonogramState {
  daily: string | null; // day key
  pic: string | null; // id of the picture; null for a random grid
  elapsed: number; // ms played when it was saved
}

export const SIZES = [5, 10, 15];

/** The player's choices, as they are stored. */
export interface Prefs {
  size: number; // of new random puzzles
  pics: boolean; // whether the last choice was pictures, not a size
}

export const PREFS: Options<Prefs> = {
  size: { allowed: SIZES, fallback: 10 },
  pics: { allowed: [false, true], fallback: false },
};

/** Reads a saved puzzle. Returns null if it can't be continued. */
export function readGame(saved: unknown): NonogramGame | null {
  const { n, rows, cols, cells, history, elapsed, daily, pic } = (saved ?? {}) as Record<
    string,
    unknown
  >;
  if (!isWhole(n, 5, 15) || !SIZES.includes(n)) return null;
  const isRun = (run: unknown) => isWhole(run, 1, n);
  const isClue = (clue: unknown): clue is Clue => isList(clue, isRun);
  const isCode = (code: unknown) => isWhole(code, BLANK, MARK);
  const isCell = (cell: unknown) => isWhole(cell, 0, n * n - 1);
  const isStep = (step: unknown): step is UndoStep => {
    const { i, v } = (step ?? {}) as Partial<UndoStep>;
    return isList(i, isCell) && isList(v, isCode) && i.length === v.length;
  };
  if (!isList(rows, isClue) || !isList(cols, isClue) || !isList(cells, isCode)) return null;
  if (rows.length !== n || cols.length !== n || cells.length !== n * n) return null;
  return {
    n,
    rows,
    cols,
    cells,
    history: isList(history, isStep) ? history : [],
    daily: typeof daily === "string" ? daily : null,
    pic: typeof pic === "string" ? pic : null,
    elapsed: isWhole(elapsed, 0) ? elapsed : 0,
  };
}
