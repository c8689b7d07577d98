/*
 * Joins the rules, the bot functions and the check of stored deals into one object, which the
 * page, the view and the reading of saved matches share. The check goes from single fields to the
 * relations between them, because the later steps use `n`, `turn` and `playedBy` as limits or
 * indexes.
 */
import { newPack, rank, suit } from "../../core/cards/code";
import { fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { isCard, isPile, isWholePack } from "../../game-kit/rules/pack";
import { botMove, simSeq, unseen } from "./bot";
import * as rules from "./rules";

/** Whether a stored deal can be continued. */
function validRound(stored: unknown): stored is rules.Deal {
  const { n, hands, dead, playedBy, pots, take, won, turn, winner, lead, last, seq } =
    fieldsOf(stored) ?? {};
  if (!isWhole(n, 3, 4) || !isList(hands, isPile) || hands.length !== n) return false;
  if (!isWholes(playedBy, 52, -1, n - 1) || !isWhole(dead, -1, 51)) return false;
  if (!isWhole(turn, 0, n - 1) || !isWhole(winner, -1, n - 1)) return false;

  const played = newPack().filter((card) => playedBy[card] >= 0);
  const isRunning = winner < 0;
  // A function, so that it runs only when `last` isn't -1. In a running deal the seat to play must
  // hold the next card, since `play` passes the turn to its holder.
  const hasSequence = () =>
    isCard(last) && played.includes(last) && (!isRunning || hands[turn].includes(rules.succ(last)));
  // Hands, played cards and the card set aside must make up exactly one pack, and only the
  // winner's hand may be empty.
  return (
    (n === 3 ? dead >= 0 : dead === -1) &&
    isWholePack([...hands, played, n === 3 ? [dead] : []]) &&
    hands.every((hand, seat) => (hand.length === 0) === (seat === winner)) &&
    isWholes(pots, rules.HONOURS.length, 0) &&
    isWholes(take, n, 0) &&
    isList(won, Array.isArray) &&
    won.length === n &&
    isWhole(lead, 0, n - 1) &&
    isWhole(seq, 0) &&
    (last === -1 || hasSequence())
  );
}

export function NainJauneEngineFactory() {
  return { ...rules, rank, suit, botMove, simSeq, unseen, validRound };
}

export type NainJauneEngine = ReturnType<typeof NainJauneEngineFactory>;
