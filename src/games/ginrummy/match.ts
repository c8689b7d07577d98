import type { CardMatch } from "../../game-kit/frames/card-match/card-match";
import { type Fields, isWhole, isWholes } from "../../game-kit/rules/checks";
import { isPile } from "../../game-kit/rules/pack";
import type { GinRummyEngine } from "./engine";
import type { Hand } from "./rules";

/** Hands until somebody has 100 points; a daily is a single one. */
export interface Match extends CardMatch {
  scores: number[]; // the player's and the bot's
  hand: number; // counts from 1
  H: Hand;
  order: number[]; // the player's cards from the left, as the player has put them
  owesSheet: boolean; // the hand is over, and its showdown has not been seen
}

/** Reads a saved match; null when it is damaged. */
export function readMatch(engine: GinRummyEngine, saved: Fields, base: CardMatch): Match | null {
  const { H, scores, hand, order } = saved;
  if (!engine.validHand(H) || !isWholes(scores, 2, 0) || !isWhole(hand, 1)) return null;
  if (!isPile(order) || new Set(order).size < order.length) return null;
  const match = { ...base, scores, hand, H, order, owesSheet: saved.owesSheet === true };
  applyHand(match);
  syncOrder(match);
  return match;
}

/** Counts the points of a hand that is over, once. Its showdown is owed from then on. */
export function applyHand(match: Match): void {
  const { result, scored } = match.H;
  if (!result || scored) return;
  match.H.scored = true;
  match.owesSheet = true;
  if (result.winner >= 0) match.scores[result.winner] += result.points;
}

/** Cards that are gone drop out of the player's order, and new ones join it on the right. */
export function syncOrder(match: Match): void {
  const [held] = match.H.hands;
  match.order = [...new Set([...match.order, ...held])].filter((card) => held.includes(card));
}
