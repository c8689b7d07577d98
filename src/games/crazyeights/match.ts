import type { CardMatch } from "../../game-kit/frames/card-match/card-match";
import { type Fields, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { CrazyEightsEngine } from "./engine";
import type { Round, Rules } from "./rules";

/** A match lasts until a player has 100 points. A daily is a single round. */
export interface Match extends CardMatch {
  n: number; // seats
  rules: Rules;
  scores: number[];
  round: number; // starts at 1
  roundsWon: number; // by the player
  eightOut: boolean; // the player has gone out with an eight in any round
  R: Round;
}

/** Reads a saved match, or returns null if it is damaged. */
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
