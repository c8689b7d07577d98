import { shuffledPack, takeOut } from "../../game-kit/rules/pack";

/** The Yellow Dwarf: the jack of diamonds. */
export const DWARF = 41;
/** The cards that have a box, in the order of the boxes: 7♦, 10♦, J♦, Q♠, K♥. */
export const HONOURS = [25, 37, DWARF, 47, 50];
export const DWARF_BOX = 2;
/** Tokens that each player puts into each box per deal, and their sum. */
export const ANTE = [1, 1, 2, 1, 1];
export const STAKE = 6;
/** Tokens that a player left with the dwarf has to pay; any other card costs 1. */
export const DWARF_COST = 5;
/** Deals in a match, and the tokens that each player starts with. */
export const DEALS = 3;
export const START = 50;

/** One deal. Seat 0 is the player's. */
export interface Deal {
  n: number; // players, 3 or 4
  hands: number[][]; // each in ascending order
  dead: number; // the card set aside with three players; -1 with four
  playedBy: number[]; // for each card, the seat that played it; -1 if not played yet
  pots: number[]; // tokens in each box
  lead: number; // the seat that opened the deal
  turn: number;
  last: number; // last card of the current sequence; -1 if the next card starts a new one
  lastBy: number; // the seat that played the last card; -1 before the first
  winner: number; // -1 while the deal is running
  take: number[]; // tokens that each seat has won from boxes
  won: number[][]; // boxes that each seat has won
  seq: number; // cards played
}

export interface Played {
  box: number; // the box that the card won; -1 for none
  pot: number; // tokens in that box
  ended: boolean; // the sequence ends with this card
  out: boolean; // the player's hand is empty
}

/** The next higher card of the suit; -1 for a king. */
export const succ = (card: number): number => (card < 48 ? card + 4 : -1);

export const honourIdx = (card: number): number => HONOURS.indexOf(card);

export const perHand = (n: number): number => (n === 3 ? 17 : 13);

/** `carry` is what the last deal left in the boxes. Players are charged their stake in `settle`. */
export function newDeal(random: () => number, n: number, first: number, carry?: number[] | null) {
  const deck = shuffledPack(random);
  const hands = Array.from({ length: n }, () => deck.splice(0, perHand(n)).sort((a, b) => a - b));
  const deal: Deal = {
    n,
    hands,
    dead: deck[0] ?? -1,
    playedBy: new Array(52).fill(-1),
    pots: ANTE.map((ante, box) => Math.max(0, carry?.[box] ?? 0) + ante * n),
    lead: first,
    turn: first,
    last: -1,
    lastBy: -1,
    winner: -1,
    take: hands.map(() => 0),
    won: hands.map(() => []),
    seq: 0,
  };
  return deal;
}

/** The cards a seat may play: any to start a sequence, then only the next higher one. */
export function legal(deal: Deal, seat: number): number[] {
  if (deal.winner >= 0 || seat !== deal.turn) return [];
  return deal.hands[seat].filter((card) => deal.last < 0 || card === succ(deal.last));
}

/** The seat that holds a card; -1 for none. */
export const holder = (hands: number[][], card: number): number =>
  hands.findIndex((hand) => hand.includes(card));

/** Plays a card for the seat whose turn it is. Returns false if the rules forbid it. */
export function play(deal: Deal, card: number): Played | false {
  const seat = deal.turn;
  if (!legal(deal, seat).includes(card)) return false;
  takeOut(deal.hands[seat], card);
  deal.playedBy[card] = seat;
  deal.lastBy = seat;
  deal.seq++;

  const box = deal.last < 0 ? -1 : honourIdx(card);
  const pot = deal.pots[box] ?? 0;
  if (pot > 0) {
    deal.take[seat] += pot;
    deal.won[seat].push(box);
    deal.pots[box] = 0;
  }

  const out = deal.hands[seat].length === 0;
  const next = out ? -1 : holder(deal.hands, succ(card));
  const ended = next < 0;
  deal.last = ended ? -1 : card;
  if (!ended) deal.turn = next;
  if (out) deal.winner = seat;
  return { box: pot > 0 ? box : -1, pot, ended, out };
}

/** Tokens that a seat owes for the cards left in its hand. */
export const penalty = (deal: Deal, seat: number): number =>
  deal.hands[seat].reduce((sum, card) => sum + (card === DWARF ? DWARF_COST : 1), 0);

/** Settles a finished deal: each seat's gain or loss, its penalty, and what stays in the boxes. */
export function settle(deal: Deal): { delta: number[]; pen: number[]; carry: number[] } {
  const pen = deal.hands.map((_, seat) => penalty(deal, seat));
  const collected = pen.reduce((sum, owed) => sum + owed, 0);
  const delta = pen.map(
    (owed, seat) => deal.take[seat] - STAKE - owed + (seat === deal.winner ? collected : 0),
  );
  return { delta, pen, carry: [...deal.pots] };
}
