import type { Store } from "../../core/player/storage";

export interface Wallet {
  can(price: number): boolean;
  spend(price: number): boolean;
}

/**
 * The things of a game that are bought once with coins, such as its cars, under `key` of its store.
 * The first of `ids` comes with the game.
 */
export function makeOwned<Id extends string>(store: Store, key: string, ids: readonly Id[]) {
  // also what a newer build sells, so that it is still there after an update
  const owned = new Set<unknown>([ids[0]]);

  function read(): void {
    const stored = store.get(key);
    if (Array.isArray(stored)) for (const id of stored) owned.add(id);
  }

  /** Pays for a thing, at most once. "short" when the coins don't reach: nothing is bought then. */
  function buy(id: Id, price: number, wallet: Wallet): "bought" | "owned" | "short" {
    read(); // another page of the app may have bought it, or something else
    if (owned.has(id)) return "owned";
    if (!wallet.can(price) || !wallet.spend(price)) return "short";
    owned.add(id);
    store.set(key, [...owned]);
    return "bought";
  }

  read();
  return { has: (id: Id): boolean => owned.has(id), buy };
}

export type Owned<Id extends string> = ReturnType<typeof makeOwned<Id>>;
