import { hash32, type Rng, rng } from "./random";

export const pad2 = (n: number): string => (n < 10 ? `0${n}` : String(n));

/** The local calendar day as YYYY-MM-DD, Gregorian in every language; today without a date. */
export const dateKey = (date: Date = new Date()): string =>
  `${date.getFullYear()}-${pad2(date.getMonth() + 1)}-${pad2(date.getDate())}`;

/** Whether a text has the form of a day key; such texts sort as their days do. */
export const isDayKey = (text: string): boolean => /^\d{4}-\d\d-\d\d$/.test(text);

/** The local midnight that starts the day. */
export function keyToDate(key: string): Date {
  const [year, month, day] = key.split("-").map(Number);
  return new Date(year ?? Number.NaN, (month ?? Number.NaN) - 1, day ?? Number.NaN);
}

/** Local midnight `days` calendar days on; a day is not always 24 hours long. */
export const addDays = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

export interface DailySeed {
  /** The day text exactly as it entered the seed. */
  date: string;
  gameId: string;
  seed: number;
  rng: Rng;
}

/**
 * The seed that every player shares on a day. `day` is a day key, a longer text such as
 * `<day>|bot` for a second stream of that day, or a date.
 */
export function daily(gameId: string, day?: string | Date): DailySeed {
  const date = typeof day === "string" ? day : dateKey(day);
  const seed = hash32(`tavrin|${gameId}|${date}`);
  return { date, gameId, seed, rng: rng(seed) };
}
