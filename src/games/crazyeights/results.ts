/*
 * Turns a finished round or match into the texts and values that the card match frame shows. The
 * round sheet gives the points just won and the running scores, while the match result adds the
 * text to share and the awards. Nothing here changes the match.
 */
import { Tavrin } from "../../core/tavrin";
import type { CardMatchResult } from "../../game-kit/frames/card-match/card-match";
import { seatName, winnerText } from "../../game-kit/frames/card-match/seats";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { type RoundSheet, scoreList } from "../../game-kit/panels/round-sheet";
import type { Match } from "./match";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

export const roundText = (t: Text, winner: number): string =>
  winner === 0 ? t("youWonRound") : t("roundWon", { n: seatName(winner) });

/** The result sheet of a round. `points` is what its winner scored. */
export function roundSheet(t: Text, { R: round, scores }: Match, points: number): RoundSheet {
  const { num } = Tavrin;
  const scored = t(points === 1 ? "plusOne" : "plusPts", { n: Tavrin.pair([`+${points}`]) });
  return {
    title: roundText(t, round.winner),
    body: [
      facts(round.blocked && t("blocked"), scored),
      scoreList(scores.map((score, seat) => [seatName(seat), num(score)])),
    ],
    action: t("nextRound"),
  };
}

export function matchResult(t: Text, match: Match): CardMatchResult {
  const { num } = Tavrin;
  const { R: round, scores, level } = match;
  const isDaily = match.daily !== null;
  // A daily has one round, so its winner decides. In a longer match the highest score does.
  const winner = isDaily ? round.winner : scores.indexOf(Math.max(...scores));
  const won = winner === 0;
  const lines = scores.map((score, seat) => ({ label: seatName(seat), value: num(score) }));
  // Conditions that fail leave `false` in the awards. The eight may have been played in an earlier
  // round, but the player must also win the last one.
  return {
    won,
    title: winnerText(winner),
    label: roundText(t, round.winner),
    lines: isDaily ? lines : [...lines, { label: t("rounds"), value: num(match.round) }],
    shared: scores.map(num).join(" - "),
    awards: [
      won && "ce-win",
      won && level === "hard" && !isDaily && "ce-hard",
      round.winner === 0 && match.eightOut && "ce-eight",
    ],
  };
}
