import type { GameResult } from "../../../core/game/finish";
import type { GamePage } from "../../page/page";
import { recordPlainDaily } from "../../page/results";
import { sidesPay } from "../../panels/two-sides";
import type { Ending, Who } from "./throw-game";
import type { ThrowText } from "./throw-texts";

/** Records the day of a game that is over, and says what it pays and what its sheet shows. */
export function resultOf(
  { about, t, day }: GamePage<ThrowText>,
  { mode, level }: Who,
  { winner, title, pay, daily, ...sheet }: Ending,
  name: (seat: number) => string,
): GameResult {
  function usualTitle(): string {
    if (winner < 0) return t("draw");
    if (mode !== "people") return t(sheet.won ? "won" : "lost");
    return name(winner) === t("you") ? t("won") : t("playerWon", { n: name(winner) });
  }

  const earned = pay ?? sidesPay({ mode: mode === "bot" ? "bot" : "people", level }, sheet.won);
  return {
    ...sheet,
    title: title ?? usualTitle(),
    ...recordPlainDaily(about.id, day, earned, daily),
  };
}
