import { fieldsOf, isNumber } from "./checks";

/** Copies some of a record's numbers, for storage. */
export function pickNumbers<Key extends string>(
  record: Record<NoInfer<Key>, number>,
  keys: readonly Key[],
): Record<Key, number> {
  const copy = {} as Record<Key, number>;
  for (const key of keys) copy[key] = record[key];
  return copy;
}

/** Reads them back; null unless all of them are there and finite. */
export function readNumbers<Key extends string>(
  stored: unknown,
  keys: readonly Key[],
): Record<Key, number> | null {
  const fields = fieldsOf(stored);
  if (!fields || !keys.every((key) => isNumber(fields[key]))) return null;
  return pickNumbers(fields as Record<Key, number>, keys);
}
