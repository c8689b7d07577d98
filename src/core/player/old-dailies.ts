import type { RawStorage } from "./storage";

/** The most that unfinished dailies may take up together, in characters. */
const MAX_SIZE = 1_000_000;

/**
 * Removes the unfinished dailies that were saved longest ago, once all of them together take up too
 * much. Nothing else ever removes them, and over the years they would fill the storage.
 */
export function dropOldDailies(raw: RawStorage): void {
  const dailies = raw
    .keys()
    .filter((key) => key.includes(".session.daily."))
    .map((key) => {
      const text = raw.get(key) ?? "";
      return { key, size: text.length, savedAt: Number(/"at":(\d+)/.exec(text)?.[1] ?? 0) };
    });
  dailies.sort((a, b) => b.savedAt - a.savedAt);
  let total = 0;
  for (const { key, size } of dailies) {
    total += size;
    if (total > MAX_SIZE) raw.del(key);
  }
}
