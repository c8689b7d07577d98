import { fieldsOf, isNumber } from "./checks";

/** A copy of some of a record's numbers, to be stored. */
export function pickNumbers<Key extends string>(
  record: Record<NoInfer<Key>, number>,
  keys: readonly Key[],
): Record<Key, number> {
  const copy = {} as Record<Key, number>;
  for (const key of keys) copy[key] = record[key];
  return copy;
}

/** Reads them again; null unless every one is there and finite. */
export function readNumbers<Key extends string>(
  stored: unknown,
  keys: readonly Key[],
): Record<Key, number> | null {
  const fields = fieldsOf(stored);
  if (!fields || !keys.every((key) => isNumber(fields[key]))) return null;
  return pickNumbers(fields as Record<Key, number>, keys);
}
