import { shuffledPack, takeOut } from "../../game-kit/rules/pack";
import { best, deadwood, layOff, type Meld, total, without } from "./melds";

/** Points needed to win a match. */
export const TARGET = 100;
/** Bonus points. */
export const GIN = 25;
export const UNDERCUT = 25;
/** The highest deadwood that allows a seat to knock. */
export const KNOCK = 10;

export type Source = "stock" | "discard";

/** One hand of a match. The player has seat 0. The last card of a pile is on top. */
export interface Hand {
  hands: number[][]; // by seat, in the order the cards were received
  stock: number[];
  discard: number[];
  turn: number;
  phase: "draw" | "discard" | "over";
  took: number; // the upcard just taken, which can't be discarded right away, or -1
  result: Showdown | DrawnHand | null;
  dealer: number;
  seen: number[][]; // by seat: all upcards it has taken
  scored?: boolean; // whether its points are included in the match's score
}

export interface DrawnHand {
  draw: true;
  points: 0;
  winner: -1;
}

/** The result if the stock runs out before anybody knocks. */
export const DRAWN: DrawnHand = { draw: true, points: 0, winner: -1 };

/** Both hands after a knock. `k` stands for the knocker, `d` for the defender. */
export interface Showdown {
  knocker: number;
  gin: boolean;
  kMelds: Meld[]; // including cards laid off on them
  kDead: number[];
  kPts: number;
  dMelds: Meld[];
  dDead: number[]; // deadwood left after laying off
  off: number[]; // cards laid off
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

/** The upcard, or -1 if the pile is empty. */
export const top = ({ discard }: Hand): number => discard[discard.length - 1] ?? -1;

/** Whether the stock is used up: its last two cards are never drawn. */
export const stockDead = (hand: Hand): boolean => hand.phase === "draw" && hand.stock.length <= 2;

/** Draws a card for the seat to move. Returns it, or -1 if that isn't allowed. */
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

/** Ends the hand after a seat has knocked. */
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
