import type { Store } from "../../core/player/storage";

export type RecordStore = Pick<Store, "get" | "set">;

/**
 * A stored record that another open page of the app may change too. `read` turns whatever is stored
 * into a usable record.
 */
export function keepRecord<T>(store: RecordStore, key: string, read: (stored: unknown) => T) {
  const look = (): unknown => store.get<unknown>(key, null);
  const first = look();
  let seen = JSON.stringify(first); // what storage held when this page last looked
  let record = read(first);

  return {
    get: () => record,

    /**
     * Call it before every change: it replaces the copy here if another page has stored a newer one,
     * and returns whether it did.
     */
    takeUp(): boolean {
      const stored = look();
      const text = JSON.stringify(stored);
      if (text === seen) return false;
      seen = text;
      record = read(stored);
      return true;
    },

    save(): void {
      store.set(key, record);
      // full storage keeps the old record; the page carries on with its own copy
      seen = JSON.stringify(look());
    },
  };
}
