/*
 * Builds the sheet shown between two hands from the hand's result and the match score. The
 * winner's seat selects the title, and the body adds the blocked note and the bonus only where
 * they apply.
 */
import { Tavrin } from "../../core/tavrin";
import { facts } from "../../game-kit/panels/facts";
import type { RoundSheet } from "../../game-kit/panels/round-sheet";
import type { Match } from "./match";
import type { Text } from "./view";

const TITLES = { [-1]: "handTie", 0: "handWon", 1: "handLost" } as const;

/** The sheet that says how a hand went. `points` is what its winner got at the end. */
export function summary(t: Text, { H, score, goal }: Match, points: number): RoundSheet {
  const { el, num } = Tavrin;
  // A hand without a result is shown as a blocked tie, which keeps `winner` within the keys of
  // `TITLES`.
  const { how, winner } = H.result ?? { how: "blocked", winner: -1 };
  const sums = [
    `${t("you")} ${num(score[0])}`,
    `${t("bot")} ${num(score[1])}`,
    t("goalN", { n: num(goal) }),
  ];
  return {
    title: t(TITLES[winner as keyof typeof TITLES]),
    body: [
      how === "blocked" && t("blockedT"),
      points > 0 && el("p", { text: t("outBonus", { n: Tavrin.pair([`+${points}`]) }) }),
      facts(...sums),
    ],
    action: t("nextHand"),
  };
}
