import type { CardMatch } from "../../game-kit/frames/card-match/card-match";
import { type Fields, isList, isNumber, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { NainJauneEngine } from "./engine";
import type { Deal } from "./rules";

/** Three deals; the player with the most tokens at the end wins. A daily is a single deal. */
export interface Match extends CardMatch {
  n: number; // players
  tokens: number[]; // each seat's; they can drop below 0
  round: number; // the current deal, counted from 1
  deals: number;
  carry: number[]; // tokens left in the boxes for the next deal
  applied: boolean; // whether `tokens` and `carry` already include this deal
  R: Deal;
}

/** Reads a saved match. Returns null if it is damaged. */
export function readMatch(engine: NainJauneEngine, saved: Fields, base: CardMatch): Match | null {
  const { R, n, tokens, carry, round, deals } = saved;
  if (!engine.validRound(R) || n !== R.n || !isWhole(round, 1) || !isWhole(deals, round)) {
    return null;
  }
  if (!isList(tokens, (count) => isNumber(count)) || tokens.length !== n) return null;
  if (!isWholes(carry, engine.HONOURS.length, 0)) return null;
  const applied = R.winner >= 0 && saved.applied === true;
  const match = { ...base, n: R.n, tokens, round, deals, carry, applied, R };
  applyDeal(engine, match);
  return match;
}

/** Settles the current deal if it is over and not settled yet. */
export function applyDeal(engine: NainJauneEngine, match: Match): void {
  if (match.R.winner < 0 || match.applied) return;
  const { delta, carry } = engine.settle(match.R);
  match.tokens = match.tokens.map((count, seat) => count + delta[seat]);
  match.carry = carry;
  match.applied = true;
}
