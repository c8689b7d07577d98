import { Tavrin } from "../../core/tavrin";

/** Takes the price of a hint. False when the coins don't reach, which the player is told. */
export function payHint(price: number): boolean {
  if (Tavrin.coins.can(price) && Tavrin.coins.spend(price)) return true;
  Tavrin.feedback("bad");
  Tavrin.ui.toast({
    icon: "coin",
    title: Tavrin.t("notEnoughCoins"),
    sub: Tavrin.t("playToEarn"),
  });
  return false;
}
