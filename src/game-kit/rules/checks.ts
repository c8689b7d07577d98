/**
 * Whether this is a whole number from `least` to `most`. Stored data may hold anything: check it
 * before using it.
 */
export const isWhole = (
  value: unknown,
  least: number,
  most = Number.POSITIVE_INFINITY,
): value is number => Number.isInteger(value) && Number(value) >= least && Number(value) <= most;

/** Whether this is a list in which every entry passes the check. */
export const isList = <T>(value: unknown, is: (entry: unknown) => entry is T): value is T[] =>
  Array.isArray(value) && value.every(is);

/** Whether this is a list of `length` whole numbers from `least` to `most`. */
export const isWholes = (
  value: unknown,
  length: number,
  least: number,
  most?: number,
): value is number[] =>
  isList(value, (entry) => isWhole(entry, least, most)) && value.length === length;

/** A record from outside: any field may be missing or hold anything. */
export type Fields = Record<string, unknown>;

/** Returns a record's fields; null for anything else, including a list. */
export const fieldsOf = (value: unknown): Fields | null =>
  typeof value === "object" && value !== null && !Array.isArray(value) ? (value as Fields) : null;

/** Whether this is a finite number from `least` to `most`. */
export const isNumber = (
  value: unknown,
  least = Number.NEGATIVE_INFINITY,
  most = Number.POSITIVE_INFINITY,
): value is number => Number.isFinite(value) && Number(value) >= least && Number(value) <= most;

/** Reads a stored choice. Returns `fallback` if it isn't one of the allowed ones. */
export const oneOf = <T>(allowed: readonly T[], stored: unknown, fallback: T): T =>
  allowed.find((choice) => choice === stored) ?? fallback;
