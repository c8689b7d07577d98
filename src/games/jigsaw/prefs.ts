import type { Options } from "../../game-kit/page/choices";
import { fieldsOf } from "../../game-kit/rules/checks";

/** What is remembered from game to game. */
export interface Prefs {
  count: number; // chosen last
  last: string | null; // the picture of the last game that wasn't a daily
  done: Record<number, string[]>; // by count: the pictures finished, oldest first
}

const USUAL_COUNT = 24;

const isText = (value: unknown): value is string => typeof value === "string";

export const prefsFor = (counts: number[]): Options<Prefs> => ({
  count: { allowed: counts, fallback: USUAL_COUNT },
  last: (stored) => (isText(stored) ? stored : null),
  done: (stored) => readDone(stored, counts),
});

export function readDone(stored: unknown, counts: number[]): Prefs["done"] {
  const done: Prefs["done"] = {};
  for (const count of counts) {
    const finished = fieldsOf(stored)?.[count];
    if (Array.isArray(finished)) done[count] = finished.filter(isText);
  }
  return done;
}
