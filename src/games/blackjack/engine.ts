import { rank } from "../../core/cards/code";
import type { Random } from "../../game-kit/rules/draws";
import { shuffledPack } from "../../game-kit/rules/pack";

export type Result = "win" | "blackjack" | "lose" | "bust" | "push";

/** One hand, dealt from its own pack. */
export interface Hand {
  deck: number[]; // dealt from the end
  player: number[];
  dealer: number[]; // the first card is face up, the second is the hole card
  done: boolean;
  result: Result | null;
}

export function BlackjackEngineFactory() {
  /** An ace counts 1 here. */
  const points = (card: number): number => Math.min(10, rank(card) + 1);

  /** A total is soft if one of its aces counts 11. */
  function total(cards: number[]): { value: number; soft: boolean } {
    const sum = cards.reduce((before, card) => before + points(card), 0);
    const soft = sum <= 11 && cards.some((card) => rank(card) === 0);
    return { value: soft ? sum + 10 : sum, soft };
  }

  const isBlackjack = (cards: number[]): boolean => cards.length === 2 && total(cards).value === 21;

  const draw = (hand: Hand, to: number[]) => to.push(...hand.deck.splice(-1));

  /** A blackjack on either side settles the hand at once. */
  function deal(random: Random): Hand {
    const hand: Hand = {
      deck: shuffledPack(random),
      player: [],
      dealer: [],
      done: false,
      result: null,
    };
    for (const to of [hand.player, hand.dealer, hand.player, hand.dealer]) draw(hand, to);
    if (isBlackjack(hand.player) || isBlackjack(hand.dealer)) settle(hand);
    return hand;
  }

  /** Deals a card to the player. The hand ends by itself at 21 or more. */
  function hit(hand: Hand): boolean {
    if (hand.done) return false;
    draw(hand, hand.player);
    if (total(hand.player).value >= 21) stand(hand);
    return true;
  }

  /** The dealer stands on every 17, even a soft one, and draws nothing if the player is bust. */
  function stand(hand: Hand): boolean {
    if (hand.done) return false;
    while (total(hand.player).value <= 21 && total(hand.dealer).value < 17) draw(hand, hand.dealer);
    settle(hand);
    return true;
  }

  function resultOf({ player, dealer }: Hand): Result {
    if (isBlackjack(player)) return isBlackjack(dealer) ? "push" : "blackjack";
    if (isBlackjack(dealer)) return "lose";
    const mine = total(player).value;
    const theirs = total(dealer).value;
    if (mine > 21) return "bust";
    if (theirs > 21 || mine > theirs) return "win";
    return mine < theirs ? "lose" : "push";
  }

  function settle(hand: Hand): Result {
    hand.done = true;
    hand.result = resultOf(hand);
    return hand.result;
  }

  /** Returns the lowest total to stand on against a face-up card worth `up`, by basic strategy. */
  function lowestStand(soft: boolean, up: number): number {
    if (soft) return up <= 8 ? 18 : 19;
    if (up >= 7) return 17;
    return up >= 4 ? 12 : 13;
  }

  function advice(cards: number[], upCard: number): "hit" | "stand" {
    const { value, soft } = total(cards);
    return value >= lowestStand(soft, total([upCard]).value) ? "stand" : "hit";
  }

  return {
    HANDS: 10,
    shuffled: shuffledPack,
    points,
    total,
    isBlackjack,
    deal,
    hit,
    stand,
    settle,
    won: (result: Result | null): boolean => result === "win" || result === "blackjack",
    lost: (result: Result | null): boolean => result === "lose" || result === "bust",
    advice,
  };
}

export type BlackjackEngine = ReturnType<typeof BlackjackEngineFactory>;
