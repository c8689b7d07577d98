import type { Store } from "../../core/player/storage";

export type RecordStore = Pick<Store, "get" | "set">;

/**
 * A stored record that another live page of the app may change too. `read` makes a usable record of
 * whatever is stored.
 */
export function keepRecord<T>(store: RecordStore, key: string, read: (stored: unknown) => T) {
  const look = (): unknown => store.get<unknown>(key, null);
  const first = look();
  let seen = JSON.stringify(first); // what storage held when this page last looked
  let record = read(first);

  return {
    get: () => record,

    /**
     * Call it before every change: what another page has stored meanwhile takes the place of the
     * older copy here. Tells whether it did.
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
      // where storage is full it keeps the old record, and the page goes on with its own
      seen = JSON.stringify(look());
    },
  };
}
