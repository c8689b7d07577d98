import { fieldsOf, isNumber } from "../../game-kit/rules/checks";

/** What is kept from game to game. */
export interface Prefs {
  count: number; // chosen last
  last: string | null; // the picture of the last ordinary game
  done: Record<number, string[]>; // by count: the pictures finished, in that order
}

const USUAL_COUNT = 24;

const isText = (value: unknown) => typeof value === "string";

export function readPrefs(stored: unknown, counts: number[]): Prefs {
  const { count, last, done } = fieldsOf(stored) ?? {};
  if (!isNumber(count) || !counts.includes(count))
    return { count: USUAL_COUNT, last: null, done: {} };
  const prefs: Prefs = { count, last: isText(last) ? last : null, done: {} };
  for (const pieces of counts) {
    const finished = fieldsOf(done)?.[pieces];
    if (Array.isArray(finished)) prefs.done[pieces] = finished.filter(isText);
  }
  return prefs;
}
