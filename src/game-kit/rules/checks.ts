/** A whole number from `least` to `most`. Stored data may hold anything; ask before using it. */
export const isWhole = (
  value: unknown,
  least: number,
  most = Number.POSITIVE_INFINITY,
): value is number => Number.isInteger(value) && Number(value) >= least && Number(value) <= most;

/** A list of nothing but such entries. */
export const isList = <T>(value: unknown, is: (entry: unknown) => entry is T): value is T[] =>
  Array.isArray(value) && value.every(is);

/** A list of so many whole numbers from `least` to `most`. */
export const isWholes = (
  value: unknown,
  length: number,
  least: number,
  most?: number,
): value is number[] =>
  isList(value, (entry) => isWhole(entry, least, most)) && value.length === length;

/** A record from outside: any field may be missing or hold anything. */
export type Fields = Record<string, unknown>;

/** The fields of a record; null for anything else, a list included. */
export const fieldsOf = (value: unknown): Fields | null =>
  typeof value === "object" && value !== null && !Array.isArray(value) ? (value as Fields) : null;

/** A finite number from `least` to `most`. */
export const isNumber = (
  value: unknown,
  least = Number.NEGATIVE_INFINITY,
  most = Number.POSITIVE_INFINITY,
): value is number => Number.isFinite(value) && Number(value) >= least && Number(value) <= most;

/** Reads a stored choice: one of the known ones, else the usual one. */
export const oneOf = <T>(known: readonly T[], stored: unknown, usual: T): T =>
  known.find((choice) => choice === stored) ?? usual;
