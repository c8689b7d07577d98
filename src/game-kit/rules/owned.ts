import type { Store } from "../../core/player/storage";

export interface Wallet {
  can(price: number): boolean;
  spend(price: number): boolean;
}

/**
 * The things that a player owns in a game, such as cars, stored under `key`. Each is bought once,
 * with coins; the first of `ids` comes free.
 */
export function makeOwned<Id extends string>(store: Store, key: string, ids: readonly Id[]) {
  // includes stored things that this build doesn't know: a newer one may have sold them
  const owned = new Set<unknown>([ids[0]]);

  function read(): void {
    const stored = store.get(key);
    if (Array.isArray(stored)) for (const id of stored) owned.add(id);
  }

  /** Buys a thing, at most once. Returns "short", buying nothing, if the coins don't suffice. */
  function buy(id: Id, price: number, wallet: Wallet): "bought" | "owned" | "short" {
    read(); // another open page may have bought this or something else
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
