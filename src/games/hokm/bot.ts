/*
 * Chooses trump and cards for the bots. Both choices return a value and leave the match alone, so
 * the caller has to apply it. An easy bot sometimes picks at random; medium and hard use no draws,
 * and hard also counts which cards are still out.
 */
import { suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { minBy } from "../../game-kit/rules/pack";
import {
  ACE_POWER,
  beats,
  bestSuit,
  highest,
  isTop,
  legal,
  longestSuit,
  ofSuit,
  power,
  sideCards,
  taker,
  team,
} from "../../game-kit/rules/tricks";
import type { Hokm } from "./rules";

const lowest = (cards: number[]): number => minBy(cards, power);

/** Picks the longest and strongest suit among the hakem's first five cards. */
export function aiTrump(five: number[], level: Level, random: Random): number {
  if (level === "easy" && random() < 0.4) return suit(withDraws(random).pick(five));
  // A card weighs 2 up to power 8 and one more for each step above it, so power 11 weighs 5 and
  // low cards still add length.
  return bestSuit(five, (card) => 2 + Math.max(0, power(card) - 8));
}

/** A bot knows only its own hand and the cards that have been played. */
export function aiPlay(state: Hokm, seat: number, level: Level, random: Random): number | null {
  const cards = legal(state, seat);
  if (!cards.length) return null;
  if (level === "easy" && random() < 0.5) return withDraws(random).pick(cards);
  return (state.trick.length ? follow : lead)(state, cards, level === "hard");
}

/**
 * Leads a side card that should win, or else the lowest of the longest side suit; trumps are led
 * only when nothing else is held.
 */
function lead(state: Hokm, cards: number[], isHard: boolean): number {
  const side = sideCards(cards, state.trump);
  const sure = side.filter(
    (card) => power(card) === ACE_POWER || (isHard && isTop(state, state.turn, card)),
  );
  if (sure.length) return highest(sure);
  return lowest(side.length ? longestSuit(side) : cards);
}

function follow(state: Hokm, cards: number[], isHard: boolean): number {
  const { trick, trump, turn: seat } = state;
  const best = taker(trick, trump);
  const isLast = trick.length === 3;
  // Below hard, a partner who is ahead is trusted to stay ahead; hard wants to be last or to see a
  // card that is top.
  const isSafe = team(best.p) === team(seat) && (isLast || !isHard || isTop(state, seat, best.c));
  const winning = cards.filter((card) => beats(card, best.c, trump));
  // With nothing to gain, the cheapest side card goes and trumps are kept.
  if (isSafe || !winning.length) {
    const side = sideCards(cards, trump);
    return lowest(side.length ? side : cards);
  }
  // Before the last seat, a top card of the suit led is preferred, since a cheaper winner could
  // still be beaten.
  const sure = ofSuit(winning, suit(trick[0].c)).filter((card) => isTop(state, seat, card));
  return lowest(isLast || !sure.length ? winning : sure);
}
