import { rank } from "../../core/cards/code";
import { isWhole } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { shuffledPack, takeOut } from "../../game-kit/rules/pack";
import {
  type Outcome,
  playCard,
  SEATS,
  sortHand,
  type TrickState,
  team,
  unplayed,
} from "../../game-kit/rules/tricks";

export interface HandResult {
  declarer: number;
  bid: number;
  trump: number;
  made: number; // the points that the declarer's team took
  other: number; // the points that the defenders took
  delta: number[]; // the change of each team's score
  shelem: boolean; // whether the declarer's team took every trick
  set: boolean; // whether it fell short of its bid
}

export interface Shelem extends TrickState {
  phase: "bid" | "redeal" | "widow" | "trump" | "play" | "handover" | "done";
  dealer: number;
  winner: number; // a team; -1 until the match ends
  widow: number[]; // the four cards in the middle, until the declarer takes them
  bids: number[]; // each seat's latest bid; 0 before its first call, -1 once it has passed
  high: number; // the highest bid; 0 for none
  declarer: number; // the seat that made it; -1 for none
  taken: number[]; // points in this hand, by team
  buried: number[]; // the four cards that the declarer put back
  lastHand: HandResult | null;
}

export const MIN_BID = 100;
export const MAX_BID = 165;
export const STEP = 5;
/** Points for each trick, and for the cards put back, on top of those of the cards. */
export const TRICK = 5;
/** The score for taking every trick. */
export const SHELEM = 330;
/** All the points in a hand. */
export const TOTAL = 165;
const PASSED = -1;

const POINTS_BY_RANK = [10, 0, 0, 0, 5, 0, 0, 0, 0, 10, 0, 0, 0];

export const cardPoints = (card: number): number => POINTS_BY_RANK[rank(card)];

export const sumPoints = (cards: number[]): number =>
  cards.reduce((sum, card) => sum + cardPoints(card), 0);

/** Deals three rounds of four cards from the end of the pack. What is left is the widow. */
function deal(dealer: number, random: Random) {
  const widow = shuffledPack(random);
  const hands = SEATS.map((): number[] => []);
  for (let packet = 1; packet <= 12; packet++) {
    hands[(dealer + packet) % 4].push(...widow.splice(-4));
  }
  return {
    ...unplayed(),
    phase: "bid" as const,
    hands: hands.map(sortHand),
    widow,
    bids: [0, 0, 0, 0],
    high: 0,
    declarer: -1,
    turn: (dealer + 1) % 4,
    taken: [0, 0],
    buried: [],
  };
}

/** Starts a match. If no first dealer is given, one is drawn. */
export function newMatch(random: Random, target?: number, firstDealer = -1): Shelem {
  const dealer = firstDealer >= 0 ? firstDealer % 4 : Math.floor(random() * 4);
  return {
    target: target === 1165 ? 1165 : 505,
    score: [0, 0],
    dealer,
    handNo: 1,
    done: false,
    winner: -1,
    ...deal(dealer, random),
  };
}

export const newHand = (state: Shelem, random: Random, isRedeal = false): Shelem =>
  Object.assign(state, deal(state.dealer, random), {
    handNo: state.handNo + Number(!isRedeal),
  } satisfies Partial<Shelem>);

export const minBid = (state: Shelem): number => Math.max(MIN_BID, state.high + STEP);

const maySpeak = (state: Shelem, seat: number): boolean =>
  state.phase === "bid" && state.turn === seat && state.bids[seat] !== PASSED;

export const canBid = (state: Shelem, seat: number, value: number): boolean =>
  maySpeak(state, seat) && value % STEP === 0 && value >= minBid(state) && value <= MAX_BID;

export function bid(state: Shelem, seat: number, value: number): boolean {
  if (!canBid(state, seat, value)) return false;
  state.bids[seat] = state.high = value;
  state.declarer = seat;
  advance(state);
  return true;
}

export function pass(state: Shelem, seat: number): boolean {
  if (!maySpeak(state, seat)) return false;
  state.bids[seat] = PASSED;
  advance(state);
  return true;
}

function advance(state: Shelem): void {
  const round = SEATS.map((steps) => (state.turn + 1 + steps) % 4);
  const bidding = round.filter((seat) => state.bids[seat] !== PASSED);
  if (!bidding.length) {
    state.dealer = (state.dealer + 1) % 4;
    state.phase = "redeal";
  } else if (state.high === MAX_BID || bidding.every((seat) => seat === state.declarer)) {
    takeWidow(state);
  } else {
    state.turn = bidding[0];
  }
}

function takeWidow(state: Shelem): void {
  const hand = state.hands[state.declarer];
  hand.push(...state.widow.splice(0));
  sortHand(hand);
  state.phase = "widow";
  state.turn = state.declarer;
}

/** Puts back four of the declarer's cards. They score like a trick, but don't count as one. */
export function bury(state: Shelem, cards: number[]): boolean {
  if (state.phase !== "widow" || cards.length !== 4) return false;
  const hand = state.hands[state.declarer];
  if (hand.filter((card) => cards.includes(card)).length !== 4) return false;
  state.buried = [...cards];
  for (const card of state.buried) takeOut(hand, card);
  state.taken[team(state.declarer)] += TRICK + sumPoints(state.buried);
  state.phase = "trump";
  return true;
}

export function chooseTrump(state: Shelem, suit: number): boolean {
  if (state.phase !== "trump" || !isWhole(suit, 0, 3)) return false;
  state.trump = suit;
  state.phase = "play";
  state.turn = state.declarer;
  return true;
}

export function play(state: Shelem, seat: number, card: number): Outcome<HandResult> | null {
  const outcome = playCard<HandResult>(state, seat, card);
  if (outcome?.winner === undefined) return outcome;
  state.taken[team(outcome.winner)] += TRICK + sumPoints(state.played.slice(-4));
  if (!state.hands[0].length) outcome.hand = score(state);
  return outcome;
}

/** Scores a hand once all its cards are played. A match never ends in a tie. */
export function score(state: Shelem): HandResult {
  const { declarer, high, trump } = state;
  const bidders = team(declarer);
  const made = state.taken[bidders];
  const other = state.taken[1 - bidders];
  const shelem = state.tricks[bidders] === 12;
  const set = !shelem && made < high;
  const loss = other > made ? -2 * high : -high;
  const delta = [other, other];
  delta[bidders] = shelem ? SHELEM : set ? loss : made;
  state.score = state.score.map((points, side) => points + delta[side]);

  const best = Math.max(...state.score);
  state.done = best >= state.target && state.score[0] !== state.score[1];
  state.phase = state.done ? "done" : "handover";
  if (state.done) state.winner = state.score.indexOf(best);
  else state.dealer = (state.dealer + 1) % 4;
  state.lastHand = { declarer, bid: high, trump, made, other, delta, shelem, set };
  return state.lastHand;
}
