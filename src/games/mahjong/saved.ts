import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { FACES, matches, pairUp } from "./dealing";
import type { Mahjong, Step, Tiles } from "./engine";
import { LAYOUT_NAMES, LAYOUTS } from "./layouts";

/** A deal as the page plays it. */
export interface Deal extends Mahjong {
  daily: string | null;
  timed: boolean;
}

const isTruth = (value: unknown): value is boolean => typeof value === "boolean";

/** Null unless some tiles are still on the table, and all of those can be paired up. */
function readTiles({ faces, gone }: Fields, places: number): Tiles | null {
  if (!isWholes(faces, places, 0, FACES - 1) || !isList(gone, isTruth)) return null;
  const pairs = gone.length === places && pairUp(faces.filter((_, i) => !gone[i]));
  return pairs && pairs.length > 0 ? { faces, gone } : null;
}

/** Null unless all steps can be undone, starting from these tiles. */
function readHistory(stored: unknown, { faces, gone }: Tiles): Step[] | null {
  if (!Array.isArray(stored)) return null;
  const history: Step[] = [];
  let now = { faces, gone: gone.slice() };
  for (const entry of stored.slice().reverse()) {
    const fields = fieldsOf(entry) ?? {};
    const before = readTiles(fields, faces.length);
    if (before) {
      history.unshift(before);
      now = { faces: before.faces, gone: before.gone.slice() };
      continue;
    }
    if (!isWholes(fields.pair, 2, 0, faces.length - 1)) return null;
    const [i, j] = fields.pair;
    if (i === j || !now.gone[i] || !now.gone[j] || !matches(now.faces[i], now.faces[j])) {
      return null;
    }
    now.gone[i] = false;
    now.gone[j] = false;
    history.unshift({ pair: [i, j] });
  }
  return history;
}

/** Reads a stored deal. Null if it is damaged, not yet started or already over. */
export function readDeal(saved: Fields, daily: string | null): Deal | null {
  const layout = LAYOUT_NAMES.find((name) => name === saved.layout);
  const tiles = layout && readTiles(saved, LAYOUTS[layout].length);
  const history = tiles && readHistory(saved.history, tiles);
  if (!layout || !tiles || !history?.length || saved.done === true) return null;
  const count = (stored: unknown) => (isWhole(stored, 0) ? stored : 0);
  return {
    layout,
    ...tiles,
    history,
    daily,
    done: false,
    shuffles: history.filter((step) => "faces" in step).length,
    hints: count(saved.hints),
    undos: count(saved.undos),
    timed: daily === null && saved.timed === true,
  };
}
