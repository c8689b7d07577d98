import type { PageText } from "../../page/page";
import type { SportsText } from "./sports-texts";
import type { ThrowPage } from "./throw";
import type { Who } from "./throw-game";

/** Whose turn it is at the dartboard or on the lane. */
export function whoseTurn<Game extends Who, Throw>(
  t: PageText<SportsText | "botThrows">,
  flow: ThrowPage<Game, Throw>,
): string {
  if (flow.turn() === 0) return t("yourTurn");
  return t(flow.seats.isBot(1) ? "botThrows" : "turnOf", { n: flow.seats.name(1) });
}
