import { hash32, type Rng, rng } from "./random";

export const pad2 = (n: number): string => (n < 10 ? `0${n}` : String(n));

/** The local calendar day as YYYY-MM-DD, Gregorian in every language; today without a date. */
export const dateKey = (date: Date = new Date()): string =>
  `${date.getFullYear()}-${pad2(date.getMonth() + 1)}-${pad2(date.getDate())}`;

/** Whether the text has the form of a day key. Sorting day keys as text sorts them by date. */
export const isDayKey = (text: string): boolean => /^\d{4}-\d\d-\d\d$/.test(text);

/** Local midnight at the start of the day. */
export function keyToDate(key: string): Date {
  const [year, month, day] = key.split("-").map(Number);
  return new Date(year ?? Number.NaN, (month ?? Number.NaN) - 1, day ?? Number.NaN);
}

/** Local midnight, `days` calendar days later. Not in hours, as not every day has 24. */
export const addDays = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

export interface DailySeed {
  /** The day text exactly as it was used in the seed. */
  date: string;
  gameId: string;
  seed: number;
  rng: Rng;
}

/**
 * Returns the seed that all players share on a day. `day` is a date, a day key, or a longer text
 * such as `<day>|bot` for a second stream of random numbers on that day.
 */
export function daily(gameId: string, day?: string | Date): DailySeed {
  const date = typeof day === "string" ? day : dateKey(day);
  const seed = hash32(`tavrin|${gameId}|${date}`);
  return { date, gameId, seed, rng: rng(seed) };
}
