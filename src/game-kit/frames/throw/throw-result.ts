/*
 * Fills in the title and pay that a game's ending leaves out, then spreads the daily record's
 * fields last, so they override the sheet's of the same name.
 */
import type { PageResult } from "../../page/finish";
import type { GamePage } from "../../page/page";
import { recordPlainDaily } from "../../page/results";
import type { Seats } from "../../panels/seats";
import { sidesPay } from "../../panels/two-sides";
import type { Ending, Who } from "./throw-parts";
import type { ThrowText } from "./throw-texts";

/** Records the result of a daily. Returns the pay and the result sheet's contents of any game. */
export function resultOf(
  { about, t, day }: GamePage<ThrowText>,
  { mode, level }: Who,
  { winner, title, pay, daily, ...sheet }: Ending,
  seats: Seats,
): PageResult {
  function usualTitle(): string {
    // Tested first, as `sheet.won` alone can't tell a draw from a loss.
    if (winner < 0) return t("draw");
    if (mode !== "people") return t(sheet.won ? "won" : "lost");
    return seats.winsTitle(winner);
  }

  // A pay of 0 stands, since only null or undefined falls back; "solo" is paid as "people".
  const earned = pay ?? sidesPay({ mode: mode === "bot" ? "bot" : "people", level }, sheet.won);
  return {
    ...sheet,
    title: title ?? usualTitle(),
    ...recordPlainDaily(about.id, day, earned, daily),
  };
}
