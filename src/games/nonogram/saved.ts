import { isList, isWhole } from "../../game-kit/checks";
import type { Clue } from "./clues";
import type { NonogramState } from "./engine";
import { BLANK, MARK, type UndoStep } from "./strokes";

/** A puzzle under way. */
export interface NonogramGame extends NonogramState {
  daily: string | null; // day key
  pic: string | null; // id of the picture; null for a random grid
  done: boolean; // won
}

export const SIZES = [5, 10, 15];

/** Reads a stored puzzle and the time played, in ms; null when it can't be played on. */
export function readSaved(saved: unknown): { game: NonogramGame; elapsed: number } | null {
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
    game: {
      n,
      rows,
      cols,
      cells,
      history: isList(history, isStep) ? history : [],
      daily: typeof daily === "string" ? daily : null,
      pic: typeof pic === "string" ? pic : null,
      done: false,
    },
    elapsed: isWhole(elapsed, 0) ? elapsed : 0,
  };
}
