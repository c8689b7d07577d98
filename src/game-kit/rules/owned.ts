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
  let owned: readonly Id[] = [];

  function read(): void {
    const stored = store.get(key);
    const bought: unknown[] = Array.isArray(stored) ? stored : [];
    owned = ids.filter((id, i) => i === 0 || owned.includes(id) || bought.includes(id));
  }

  /** Pays for a thing, at most once. "short" when the coins don't reach: nothing is bought then. */
  function buy(id: Id, price: number, wallet: Wallet): "bought" | "owned" | "short" {
    read(); // another page of the app may have bought it, or something else
    if (owned.includes(id)) return "owned";
    if (!wallet.can(price) || !wallet.spend(price)) return "short";
    owned = [...owned, id];
    store.set(key, owned);
    return "bought";
  }

  read();
  return { has: (id: Id): boolean => owned.includes(id), buy };
}

export type Owned<Id extends string> = ReturnType<typeof makeOwned<Id>>;
