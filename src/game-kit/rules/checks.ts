/** A whole number from `least` to `most`. Stored data may hold anything; ask before using it. */
export const isWhole = (
  value: unknown,
  least: number,
  most = Number.POSITIVE_INFINITY,
): value is number => Number.isInteger(value) && Number(value) >= least && Number(value) <= most;

/** A list of nothing but such entries. */
export const isList = <T>(value: unknown, is: (entry: unknown) => entry is T): value is T[] =>
  Array.isArray(value) && value.every(is);
