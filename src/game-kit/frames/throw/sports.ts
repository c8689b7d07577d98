import type { PageText } from "../../page/page";
import type { SportsText } from "./sports-texts";
import type { ThrowPage } from "./throw";
import type { Who } from "./throw-parts";

/** The text that says whose turn it is, at the dartboard or on the lane. */
export function whoseTurn<Game extends Who, Throw>(
  t: PageText<SportsText | "botThrows">,
  flow: ThrowPage<Game, Throw>,
): string {
  const seat = flow.turn();
  if (flow.seats.isBot(seat)) return t("botThrows", { n: flow.seats.name(seat) });
  return flow.seats.whoseTurn(seat);
}
