/*
 * Gathers the rules, card helpers and bot into one engine object and decides whether stored data
 * is a round that play can continue from. The check goes from the shape of the fields to how they
 * fit together.
 */
import { rank, suit } from "../../core/cards/code";
import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import { bestSuit, botMove } from "./bot";
import * as rules from "./rules";

/** Whether a stored round can be resumed. */
function validRound(stored: unknown): stored is rules.Round {
  const round = fieldsOf(stored) ?? {};
  const { n, hands, stock, discard, turn, drawn, winner, pending } = round;
  if (!isWhole(n, 2, 4) || !isList(hands, isPile) || hands.length !== n) return false;
  if (!isPile(stock) || !isPile(discard) || !discard.length) return false;
  // These ranges must hold before `turn` and `winner` are used as indexes into the hands below.
  if (!isWhole(turn, 0, n - 1) || !isWhole(winner, -1, n - 1) || !isWhole(drawn, -1)) return false;

  // A seven adds 2, so an odd debt can't arise. International rounds must lack all three fields.
  const hasItsRules =
    round.rules === "iran"
      ? (round.dir === 1 || round.dir === -1) && isWhole(pending, 0) && pending % 2 === 0
      : [round.rules, round.dir, pending].every((field) => field === undefined);
  const fitsItsState =
    winner < 0
      ? hands.every((hand) => hand.length > 0) &&
        (drawn < 0 || (hands[turn].includes(drawn) && !pending))
      : round.blocked === true || hands[winner].length === 0;
  return (
    isWholePack([...hands, stock, discard]) &&
    isWhole(round.suit, 0, 3) &&
    isWhole(round.passes, 0) &&
    (round.short === undefined || Array.isArray(round.short)) &&
    hasItsRules &&
    fitsItsState
  );
}

export function CrazyEightsEngineFactory() {
  return { ...rules, rank, suit, bestSuit, botMove, validRound };
}

export type CrazyEightsEngine = ReturnType<typeof CrazyEightsEngineFactory>;
