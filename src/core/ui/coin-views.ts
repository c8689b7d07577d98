import { $, $$ } from "../dom";

interface CoinViewNeeds {
  num(value: unknown): string;
  coins: { get(): number };
}

const PULSE_MS = 400;
const VIEWS = "[data-coin-view]";

/** Updates the places on a page that show the player's coins. */
export function makeCoinViews(core: CoinViewNeeds) {
  function refreshCoins(): void {
    for (const view of $$(VIEWS)) view.textContent = core.num(core.coins.get());
  }

  /** Shows the new balance, with a pulse when coins came in. */
  function coinFly(amount = 0): void {
    refreshCoins();
    const pill = $(VIEWS)?.parentElement;
    if (!amount || !pill) return;
    pill.classList.add("tv-pulse");
    setTimeout(() => pill.classList.remove("tv-pulse"), PULSE_MS);
  }

  return { refreshCoins, coinFly };
}
