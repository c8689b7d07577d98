import type { AppStore } from "./state";

interface CoinsNeeds {
  achievements: { check(): void };
  ui: { refreshCoins(): void; coinFly(amount: number): void };
}

/** Whether `n` is a whole, positive, finite number of coins. */
const isPrice = (n: unknown): n is number => Number.isInteger(n) && (n as number) > 0;

export function makeCoins(core: CoinsNeeds, app: AppStore) {
  const { state, store } = app;

  /** Gives the player coins and returns the balance. `silent` skips the balance's animation. */
  function add(n: number, silent = false): number {
    const amount = Math.round(n);
    if (!isPrice(amount)) return state.coins;
    app.mutate("coins", (balance) => balance + amount);
    bump("coinsEarned", amount);
    core.achievements.check();
    if (!silent) core.ui.coinFly(amount);
    return state.coins;
  }

  /** Takes coins if the player has enough, counting those that were earned on other pages. */
  function spend(n: number): boolean {
    if (!isPrice(n)) return false;
    const stored: unknown = store.get("coins", state.coins);
    if (typeof stored === "number") state.coins = stored;
    if (state.coins < n) return false;
    state.coins -= n;
    store.set("coins", state.coins);
    core.ui.refreshCoins();
    return true;
  }

  const counter = (key: string): number => state.counters[key] || 0;

  function bump(key: string, by = 1): number {
    state.counters[key] = counter(key) + by;
    store.set("counters", state.counters);
    return state.counters[key];
  }

  return {
    coins: {
      get: () => state.coins,
      can: (n: number) => isPrice(n) && state.coins >= n,
      add,
      spend,
    },
    counter,
    bump,
  };
}
