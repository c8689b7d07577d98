import { Tavrin } from "../../core/tavrin";

/** Whether the player can pay a price; if not, they are told. */
export const coinsReach = (price: number): boolean => Tavrin.coins.can(price) || refuse();

/** Takes the price of a hint. False when the coins don't reach, which the player is told. */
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
