import type { CardMatch } from "../../game-kit/frames/card-match/card-match";
import { type Fields, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { CrazyEightsEngine } from "./engine";
import type { Round, Rules } from "./rules";

/** Rounds until somebody has 100 points; a daily is a single one. */
export interface Match extends CardMatch {
  n: number; // seats
  rules: Rules;
  scores: number[];
  round: number; // counts from 1
  roundsWon: number; // by the player
  eightOut: boolean; // the player has gone out with an eight in some round
  R: Round;
}

/** Reads a saved match; null when it is damaged. */
export function readMatch(engine: CrazyEightsEngine, saved: Fields, base: CardMatch): Match | null {
  const { R, n, scores, round, roundsWon } = saved;
  if (!engine.validRound(R) || n !== R.n || !isWholes(scores, R.n, 0) || !isWhole(round, 1)) {
    return null;
  }
  return {
    ...base,
    n: R.n,
    rules: R.rules ?? "intl",
    scores,
    round,
    roundsWon: isWhole(roundsWon, 0) ? roundsWon : 0,
    eightOut: saved.eightOut === true,
    R,
  };
}
