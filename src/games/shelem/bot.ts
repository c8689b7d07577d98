/*
 * Makes the bots' decisions: what to bid, which suit to name as trump, which four cards to put
 * back and which card to play. The exported functions only return a choice, and the caller applies
 * it through the rules. aiBid rests on handValue, which rests on aiTrump, while aiBury is given
 * its trump. aiPlay hands over to lead or follow, and both save points with cheapest. Chance plays
 * a part only at the easy level.
 */
import { suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { minBy, SUIT_ORDER } from "../../game-kit/rules/pack";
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
import { cardPoints, MAX_BID, minBid, type Shelem, sumPoints } from "./rules";

const KING_POWER = 11;
const TEN_POWER = 8;

const isAce = (card: number): boolean => power(card) === ACE_POWER;

/** Both compare points first, then strength. */
const cheapest = (cards: number[]) => minBy(cards, (card) => power(card) + 13 * cardPoints(card));
/**
 * Of cards with equal points the weaker goes first. A ten gives 8 - 130 = -122 and a king 11, so
 * the ten is picked.
 */
const richest = (cards: number[]) => minBy(cards, (card) => power(card) - 13 * cardPoints(card));

/**
 * A card counts 4 for length plus its power above 7: three low cards give 12, a lone king 4 + 4 =
 * 8.
 */
export const aiTrump = (hand: number[]): number =>
  bestSuit(hand, (card) => 4 + Math.max(0, power(card) - 7));

/** The points that a team is likely to take if the declarer has these twelve cards. */
export function handValue(hand: number[]): number {
  const trump = aiTrump(hand);
  const trumps = ofSuit(hand, trump);
  const count = (wanted: number) => hand.filter((card) => power(card) === wanted).length;
  const honours = trumps.filter((card) => power(card) > TEN_POWER);
  // An empty suit counts as short too, not just a single card.
  const short = SUIT_ORDER.filter((side) => side !== trump && ofSuit(hand, side).length <= 1);
  const highCards = 9 * count(ACE_POWER) + count(KING_POWER) + 2 * count(TEN_POWER);
  return 72 + highCards + 5 * trumps.length + 3 * honours.length + 3 * short.length;
}

/** Makes the lowest bid allowed as long as the hand seems worth it, and passes otherwise. */
export function aiBid(
  state: Shelem,
  seat: number,
  level: Level,
  random: Random,
): { bid: number } | { pass: true } {
  // A hand worth 137 is bid up to 127 at the medium level. The easy level then errs by up to 20
  // either way.
  let estimate = handValue(state.hands[seat]) - 10;
  if (level === "easy") estimate += Math.round((random() - 0.5) * 40);
  if (level === "hard") estimate += 3;
  // The partner holds the highest bid, so outbidding it takes a clearly better hand.
  if (state.declarer === (seat + 2) % 4) estimate -= 15;
  const bid = minBid(state);
  // After a bid of 165 the lowest bid would be 170, which MAX_BID rules out, so the bot passes.
  return bid <= Math.min(MAX_BID, estimate) ? { bid } : { pass: true };
}

/** Puts back low cards from short suits, and point cards whose suit's ace isn't in the hand. */
export function aiBury(hand: number[], trump: number): number[] {
  // The four lowest costs go back. Trumps and aces are priced out of reach of the other cards, so
  // they go only when nothing else is left.
  function cost(card: number): number {
    if (suit(card) === trump) return 1000 + power(card);
    if (isAce(card)) return 900;
    const fellows = ofSuit(hand, suit(card));
    const isUnguarded = cardPoints(card) > 0 && !fellows.some(isAce);
    return 6 * fellows.length + power(card) - (isUnguarded ? 12 : 0);
  }

  // Sorts a copy, since the caller's hand must keep its order. Equal costs fall back on the card's
  // number.
  return [...hand].sort((a, b) => cost(a) - cost(b) || a - b).slice(0, 4);
}

/** Chooses a card to play. A bot only knows its own hand and the cards already played. */
export function aiPlay(state: Shelem, seat: number, level: Level, random: Random): number | null {
  const cards = legal(state, seat);
  if (!cards.length) return null;
  if (level === "easy" && random() < 0.5) return withDraws(random).pick(cards);
  return state.trick.length ? follow(state, cards, level) : lead(state, cards, level === "hard");
}

/**
 * Draws trumps for the declarer's team, then cashes sure winners, then leads low from the longest
 * side suit.
 */
function lead(state: Shelem, cards: number[], isHard: boolean): number {
  const { trump, turn: seat } = state;
  const trumps = ofSuit(cards, trump);
  // Trumps neither in this hand nor played yet. With two in hand and nine played, 13 - 2 - 9 = 2
  // are out.
  const out = 13 - trumps.length - ofSuit(state.played, trump).length;
  const canDraw = out > 0 && trumps.length >= out && (isHard || trumps.length >= 4);
  if (canDraw && team(seat) === team(state.declarer)) return highest(trumps);
  const side = sideCards(cards, trump);
  const sure = side.filter((card) => isAce(card) || (isHard && isTop(state, seat, card)));
  if (sure.length) return highest(sure);
  return cheapest(side.length ? longestSuit(side) : cards);
}

/**
 * Gives points to a partner who is sure to win, tries to win when that pays, and otherwise throws
 * the cheapest card.
 */
function follow(state: Shelem, cards: number[], level: Level): number {
  const { trick, trump, turn: seat } = state;
  const led = suit(trick[0].c);
  const best = taker(trick, trump);
  // The first card is enough, provided that legal offers either cards of the led suit alone or
  // none of them.
  const follows = suit(cards[0]) === led;
  const side = sideCards(cards, trump);
  const discard = cheapest(side.length ? side : cards);

  if (team(best.p) === team(seat)) {
    const trustsTop = suit(best.c) === trump || level !== "easy";
    if (trick.length === 3 || (trustsTop && isTop(state, seat, best.c))) {
      // When the bot can't follow, trumps and aces are held back: a trump could take the partner's
      // trick, and an ace may win one later.
      const gifts = follows ? cards : side.filter((card) => !isAce(card));
      return gifts.length ? richest(gifts) : cheapest(cards);
    }
    // Only a hard bot goes on to play over a partner whose card could still be beaten.
    if (level !== "hard") return discard;
  }
  const beating = cards.filter((card) => beats(card, best.c, trump));
  if (!beating.length) return discard;
  // Nobody plays after the fourth card, so the cheapest winner is enough.
  if (trick.length === 3) return cheapest(beating);
  const sure = ofSuit(beating, led).filter((card) => isTop(state, seat, card));
  if (sure.length) return cheapest(sure);
  // An easy or medium bot that follows suit lets a trick without points go.
  const isWorthIt = !follows || level === "hard" || sumPoints(trick.map(({ c }) => c)) > 0;
  return isWorthIt ? cheapest(beating) : discard;
}
