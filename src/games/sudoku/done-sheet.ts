import { Tavrin } from "../../core/tavrin";
import { about } from "./about";
import type { Text } from "./board";

/** Says that the day's puzzle is already solved, and offers the menu or an ordinary puzzle. */
export function showDone(t: Text, day: string, startFresh: () => void): void {
  const label = Tavrin.stats.dailyOf(day)[about.id]?.label ?? "";
  Tavrin.ui.modal({
    title: t("dailyDone"),
    body: t("solvedIn", { t: label }),
    dismissable: false,
    actions: [
      { label: t("menu"), onClick: Tavrin.back },
      { label: t("newGame"), kind: "primary", onClick: startFresh },
    ],
  });
}
