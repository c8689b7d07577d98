/*
 * Decides whether a stored match can be resumed. isSound checks the shape of the fields first,
 * then the whole pack and the bid, and last what the phase requires. A finished match fails, as no
 * branch accepts it.
 */
import { type Fields, fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import { holdsRestOf, isTrickState } from "../../game-kit/rules/tricks";
import { MAX_BID, MIN_BID, type Shelem, STEP, TOTAL } from "./rules";

function isHandResult(stored: unknown): boolean {
  // Anything that isn't an object gives undefined fields, which then fail the checks.
  const { declarer, bid, made, delta } = fieldsOf(stored) ?? {};
  // The lowest change is a lost bid of 165 counted double, -330.
  const isScored = isWhole(made, 0) && isWholes(delta, 2, -2 * MAX_BID);
  return isWhole(declarer, 0, 3) && isWhole(bid, MIN_BID) && isScored;
}

/** Whether a stored match can be continued. */
export function isSound(saved: Fields): saved is Fields & Shelem {
  if (!isTrickState(saved)) return false;
  const { phase, hands, turn, widow, buried, bids, high, declarer } = saved;
  if (!isPile(widow) || !isPile(buried) || !isWholes(saved.taken, 2, 0, TOTAL)) return false;
  if (!isWholePack([...hands, widow, buried, saved.played])) return false;
  if (!isWhole(saved.dealer, 0, 3) || !isWholes(bids, 4, -1, MAX_BID)) return false;
  const isBid = isWhole(declarer, 0, 3) && isWhole(high, MIN_BID, MAX_BID) && high % STEP === 0;
  // The high bid must be its declarer's latest call, or there must be no bid and no declarer.
  if (isBid ? bids[declarer] !== high : declarer !== -1 || high !== 0) return false;

  if (phase === "bid" || phase === "redeal") {
    // A seat that has passed can't have the turn, and a bid of 165 would have ended the auction.
    const canContinue = phase === "redeal" || (bids[turn] >= 0 && high !== MAX_BID);
    return canContinue && widow.length === 4 && holdsRestOf(saved, 12);
  }
  if (!isBid) return false;
  if (phase === "widow") {
    // The declarer holds 12 + 4 cards until four go back.
    return (
      turn === declarer && hands.every(({ length }, seat) => length === (seat === turn ? 16 : 12))
    );
  }
  if (!holdsRestOf(saved, 12)) return false;
  // only the player can be in this phase: a bot puts back cards and names trump in one move
  if (phase === "trump") return declarer === 0 && turn === 0;
  return phase === "play"
    ? hands[turn].length > 0
    : phase === "handover" && isHandResult(saved.lastHand);
}
