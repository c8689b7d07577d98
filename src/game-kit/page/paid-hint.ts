import { Tavrin } from "../../core/tavrin";

/** Whether the player can afford a price. If not, a message says so. */
export const coinsReach = (price: number): boolean => Tavrin.coins.can(price) || refuse();

/** Pays for a hint. Returns false if the player can't afford it, and says so. */
export const payHint = (price: number): boolean =>
  coinsReach(price) && (Tavrin.coins.spend(price) || refuse());

function refuse(): false {
  Tavrin.feedback("bad");
  Tavrin.ui.toast({
    icon: "coin",
    title: Tavrin.t("notEnoughCoins"),
    sub: Tavrin.t("playToEarn"),
  });
  return false;
}
