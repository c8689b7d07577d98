import { shuffledPack, takeOut } from "../../game-kit/rules/pack";
import { best, deadwood, layOff, type Meld, total, without } from "./melds";

/** The points that win a match. */
export const TARGET = 100;
/** Bonuses. */
export const GIN = 25;
export const UNDERCUT = 25;
/** The most deadwood with which a seat may knock. */
export const KNOCK = 10;

export type Source = "stock" | "discard";

/** One hand of a match. Seat 0 is the player's; the last card of a pile is its top. */
export interface Hand {
  hands: number[][]; // in the order received
  stock: number[];
  discard: number[];
  turn: number;
  phase: "draw" | "discard" | "over";
  took: number; // the upcard just taken, which may not go straight back; -1 for none
  result: Showdown | DrawnHand | null;
  dealer: number;
  seen: number[][]; // by seat, every upcard that it has taken
  scored?: boolean; // the match has counted its points
}

export interface DrawnHand {
  draw: true;
  points: 0;
  winner: -1;
}

/** The stock ran out before anybody knocked. */
export const DRAWN: DrawnHand = { draw: true, points: 0, winner: -1 };

/** Both hands after a knock: `k` is the knocker's, `d` the defender's. */
export interface Showdown {
  knocker: number;
  gin: boolean;
  kMelds: Meld[]; // with the cards laid off on them
  kDead: number[];
  kPts: number;
  dMelds: Meld[];
  dDead: number[]; // what is left after laying off
  off: number[];
  dPts: number;
  winner: number;
  points: number;
  undercut?: true;
}

export function newHand(random: () => number, dealer = 0): Hand {
  const stock = shuffledPack(random);
  const dealt = stock.splice(-20).reverse();
  const upcard = stock.splice(-1);
  return {
    hands: [0, 1].map((seat) => dealt.filter((_, i) => i % 2 === seat)),
    stock,
    discard: upcard,
    turn: 1 - dealer,
    phase: "draw",
    took: -1,
    result: null,
    dealer,
    seen: [[], []],
  };
}

/** The upcard; -1 when the pile is empty. */
export const top = ({ discard }: Hand): number => discard[discard.length - 1] ?? -1;

/** The last two cards of the stock are never drawn. */
export const stockDead = (hand: Hand): boolean => hand.phase === "draw" && hand.stock.length <= 2;

/** Gives the seat to move a card; -1 when that is refused. */
export function draw(hand: Hand, from: Source): number {
  const takesUpcard = from === "discard";
  if (hand.phase !== "draw" || (!takesUpcard && stockDead(hand))) return -1;
  const card = (takesUpcard ? hand.discard : hand.stock).pop();
  if (card === undefined) return -1;
  if (takesUpcard) hand.seen[hand.turn].push(card);
  hand.took = takesUpcard ? card : -1;
  hand.hands[hand.turn].push(card);
  hand.phase = "discard";
  return card;
}

export const canDiscard = (hand: Hand, card: number): boolean =>
  hand.phase === "discard" && hand.hands[hand.turn].includes(card) && card !== hand.took;

export const canKnock = (hand: Hand, card: number): boolean =>
  canDiscard(hand, card) && deadwood(without(hand.hands[hand.turn], card)) <= KNOCK;

export function discard(hand: Hand, card: number, knock = false): boolean {
  if (!(knock ? canKnock : canDiscard)(hand, card)) return false;
  takeOut(hand.hands[hand.turn], card);
  hand.discard.push(card);
  hand.took = -1;
  if (knock) {
    settle(hand, hand.turn);
    return true;
  }
  hand.turn = 1 - hand.turn;
  hand.phase = "draw";
  if (stockDead(hand)) {
    hand.phase = "over";
    hand.result = { ...DRAWN };
  }
  return true;
}

/** Ends the hand in which a seat has knocked. */
export function settle(hand: Hand, knocker: number): Showdown {
  const shown = best(hand.hands[knocker]);
  const defence = best(hand.hands[1 - knocker]);
  const gin = shown.points === 0;
  const { melds, left, off } = gin
    ? { melds: shown.melds, left: defence.dead, off: [] }
    : layOff(shown.melds, defence.dead);
  const lead = total(left) - shown.points;
  const outcome =
    gin || lead > 0
      ? { winner: knocker, points: lead + (gin ? GIN : 0) }
      : { winner: 1 - knocker, points: UNDERCUT - lead, undercut: true as const };
  hand.phase = "over";
  hand.result = {
    knocker,
    gin,
    kMelds: melds,
    kDead: shown.dead,
    kPts: shown.points,
    dMelds: defence.melds,
    dDead: left,
    off,
    dPts: total(left),
    ...outcome,
  };
  return hand.result;
}
