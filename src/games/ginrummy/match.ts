import type { CardMatch } from "../../game-kit/frames/card-match/card-match";
import { type Fields, isWhole, isWholes } from "../../game-kit/rules/checks";
import { isPile } from "../../game-kit/rules/pack";
import type { GinRummyEngine } from "./engine";
import type { Hand } from "./rules";

/** A match lasts until a player has 100 points. A daily is a single hand. */
export interface Match extends CardMatch {
  scores: number[]; // the player's and the bot's
  hand: number; // starts at 1
  H: Hand;
  order: number[]; // the player's cards from left to right, as the player has arranged them
  owesSheet: boolean; // whether the hand is over and the player hasn't seen its showdown yet
}

/** Reads a saved match, or returns null if it is damaged. */
export function readMatch(engine: GinRummyEngine, saved: Fields, base: CardMatch): Match | null {
  const { H, scores, hand, order } = saved;
  if (!engine.validHand(H) || !isWholes(scores, 2, 0) || !isWhole(hand, 1)) return null;
  if (!isPile(order) || new Set(order).size < order.length) return null;
  const match = { ...base, scores, hand, H, order, owesSheet: saved.owesSheet === true };
  applyHand(match);
  syncOrder(match);
  return match;
}

/** Adds a finished hand's points to the score, only once, and notes that its showdown is due. */
export function applyHand(match: Match): void {
  const { result, scored } = match.H;
  if (!result || scored) return;
  match.H.scored = true;
  match.owesSheet = true;
  if (result.winner >= 0) match.scores[result.winner] += result.points;
}

/** Updates the player's order: removes cards no longer in the hand, and adds new ones on the right. */
export function syncOrder(match: Match): void {
  const [held] = match.H.hands;
  match.order = [...new Set([...match.order, ...held])].filter((card) => held.includes(card));
}
