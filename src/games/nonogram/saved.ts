import type { NonogramState } from "./engine";
import type { UndoStep } from "./strokes";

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
  const isSize = typeof n === "number" && SIZES.includes(n);
  if (!isSize || !isList(rows, n, isClue) || !isList(cols, n, isClue)) return null;
  if (!isList(cells, n * n, isNumber)) return null;
  const isStep = (step: unknown): step is UndoStep => {
    const { i, v } = (step ?? {}) as Record<string, unknown>;
    return isList(i, null, isNumber) && isList(v, i.length, isNumber);
  };
  return {
    game: {
      n,
      rows,
      cols,
      cells,
      history: isList(history, null, isStep) ? history : [],
      daily: typeof daily === "string" ? daily : null,
      pic: typeof pic === "string" ? pic : null,
      done: false,
    },
    elapsed: isNumber(elapsed) ? elapsed : 0,
  };
}

const isNumber = (value: unknown): value is number => Number.isFinite(value);
const isClue = (value: unknown): value is number[] => isList(value, null, isNumber);

/** Whether a value is a list of such things, and of this length when one is given. */
function isList<T>(
  value: unknown,
  length: number | null,
  is: (entry: unknown) => entry is T,
): value is T[] {
  return Array.isArray(value) && (length === null || value.length === length) && value.every(is);
}
