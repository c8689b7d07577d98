import { rank, suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import {
  ACE,
  canPass,
  cardPoints,
  EIGHT,
  isWild,
  legal,
  type Round,
  SEVEN,
  seatAfter,
  wildRank,
} from "./rules";

export type BotMove =
  | { play: number; suit: number } // the suit named, or -1 if the card isn't wild
  | { draw: true }
  | { pass: true }
  | { take: true };

/** How many cards of each suit are in a hand, not counting wild cards. */
function suitCounts(hand: number[], wild: number): number[] {
  const counts = [0, 0, 0, 0];
  for (const card of hand) if (rank(card) !== wild) counts[suit(card)]++;
  return counts;
}

/** The suit to name with a wild card: the longest one, and the first of equals. */
export function bestSuit(hand: number[], wild = EIGHT): number {
  const counts = suitCounts(hand, wild);
  return counts.indexOf(Math.max(...counts));
}

export function botMove(round: Round, level: Level, random: () => number = Math.random): BotMove {
  const cards = legal(round, round.turn);
  if (round.pending) return cards.length ? { play: cards[0], suit: -1 } : { take: true };
  if (!cards.length) return canPass(round) ? { pass: true } : { draw: true };
  if (level !== "easy") return thoughtfulPlay(round, cards, level === "hard");
  const chance = withDraws(random);
  const card = chance.pick(cards);
  return { play: card, suit: isWild(round, card) ? chance.int(4) : -1 };
}

/** Prefers costly cards from long suits, and keeps wild cards as long as anything else fits. */
function thoughtfulPlay(round: Round, cards: number[], hasMemory: boolean): BotMove {
  const hand = round.hands[round.turn];
  const wild = wildRank(round.rules);
  const counts = suitCounts(hand, wild);
  const next = seatAfter(round, round.turn);
  const isLow = round.hands[next].length <= 2;
  /** If the next seat is about to go out, the suit that it last failed to follow; otherwise -1. */
  const missing = (hasMemory && isLow ? round.short?.[next] : null) ?? -1;

  function effectWorth(card: number): number {
    if (round.rules !== "iran") return 0;
    if (rank(card) === SEVEN) return isLow ? 60 : -25;
    if (rank(card) === ACE) return isLow ? 60 : 0;
    return rank(card) === EIGHT && hand.length > 2 ? 15 : 0;
  }

  const worth = (card: number) =>
    cardPoints(card, round.rules) +
    3 * counts[suit(card)] +
    (suit(card) === missing ? 40 : 0) +
    effectWorth(card);

  const plain = cards.filter((card) => !isWild(round, card));
  if (plain.length) {
    return { play: plain.sort((a, b) => worth(b) - worth(a) || a - b)[0], suit: -1 };
  }
  return { play: cards[0], suit: counts[missing] > 0 ? missing : bestSuit(hand, wild) };
}
