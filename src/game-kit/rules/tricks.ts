import { newPack, rank, suit } from "../../core/cards/code";
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "./checks";
import { isCard, isPile, leastBy, SUIT_ORDER, takeOut } from "./pack";

/** A card in a trick, and the seat that played it. */
export interface TrickEntry {
  p: number;
  c: number;
}

export interface ClosedTrick {
  cards: TrickEntry[];
  winner: number; // a seat
}

/** A match of tricks for two teams. Seat 0 is the player, 1 sits to the right, 2 is the partner. */
export interface TrickState {
  target: number; // the score that ends the match
  score: number[]; // by team
  handNo: number; // counts from 1
  phase: string; // cards are played in "play"; "handover" stands between two hands
  done: boolean;
  hands: number[][]; // by seat, each in hand order
  trump: number; // a suit; -1 until it is named
  trick: TrickEntry[]; // the open one, in the order of play
  lastTrick: ClosedTrick | null;
  tricks: number[]; // taken in this hand, by team
  played: number[]; // in this hand, the open trick included
  turn: number;
}

/** What a card has brought about. */
export interface Outcome<HandResult> extends TrickEntry {
  trickDone: boolean;
  winner?: number; // of the trick that it closed
  hand: HandResult | null; // of the hand that it ended
}

export const SEATS = [0, 1, 2, 3];

export const ACE_POWER = 12;

export const team = (seat: number): number => seat & 1;

/** A card's strength, from 0 for the two to 12 for the ace. */
export const power = (card: number): number => (rank(card) + 12) % 13;

export const ofSuit = (cards: number[], wanted: number): number[] =>
  cards.filter((card) => suit(card) === wanted);

/** The cards that are no trumps. */
export const sideCards = (cards: number[], trump: number): number[] =>
  cards.filter((card) => suit(card) !== trump);

export const sortHand = (hand: number[]): number[] =>
  hand.sort((a, b) => SUIT_ORDER[suit(a)] - SUIT_ORDER[suit(b)] || power(b) - power(a));

export const highest = (cards: number[]): number => leastBy(cards, (card) => -power(card));

/** The suit whose cards are worth most together; of equal ones the lowest. */
export const bestSuit = (hand: number[], worth: (card: number) => number): number =>
  leastBy([0, 1, 2, 3], (one) => -ofSuit(hand, one).reduce((sum, card) => sum + worth(card), 0));

/** The cards of the longest suit among these; of equal suits the first. */
export function longestSuit(cards: number[]): number[] {
  const suits = SUIT_ORDER.map((one) => ofSuit(cards, one));
  return leastBy(suits, ({ length }) => -length);
}

/** What a seat may play now: it follows suit if it can. */
export function legal(state: TrickState, seat: number): number[] {
  if (state.phase !== "play" || state.turn !== seat) return [];
  const hand = state.hands[seat];
  const following = state.trick.length ? ofSuit(hand, suit(state.trick[0].c)) : [];
  return following.length ? following : [...hand];
}

export const beats = (card: number, best: number, trump: number): boolean =>
  suit(card) === suit(best) ? power(card) > power(best) : suit(card) === trump;

/** The entry that takes a begun trick as it stands. */
export const taker = (trick: TrickEntry[], trump: number): TrickEntry =>
  trick.reduce((best, entry) => (beats(entry.c, best.c, trump) ? entry : best));

export const trickBest = (trick: TrickEntry[], trump: number): TrickEntry | null =>
  trick.length ? taker(trick, trump) : null;

/** Whether no card of its suit that a seat has yet to see can beat this one. */
export const isTop = (state: TrickState, seat: number, card: number): boolean =>
  ofSuit(newPack(), suit(card)).every(
    (other) =>
      power(other) <= power(card) ||
      state.played.includes(other) ||
      state.hands[seat].includes(other),
  );

/** The fields of a hand in which nothing has happened. */
export const unplayed = () => ({
  trump: -1,
  trick: [],
  lastTrick: null,
  tricks: [0, 0],
  played: [],
  lastHand: null,
});

/** Plays a card and closes a full trick, whose taker leads. Null when the card may not be played. */
export function playCard<HandResult>(
  state: TrickState,
  p: number,
  c: number,
): Outcome<HandResult> | null {
  if (!legal(state, p).includes(c)) return null;
  takeOut(state.hands[p], c);
  state.trick.push({ p, c });
  state.played.push(c);
  if (state.trick.length < 4) {
    state.turn = (p + 1) % 4;
    return { p, c, trickDone: false, hand: null };
  }
  const winner = taker(state.trick, state.trump).p;
  state.tricks[team(winner)]++;
  state.lastTrick = { cards: state.trick, winner };
  state.trick = [];
  state.turn = winner;
  return { p, c, trickDone: true, winner, hand: null };
}

const isEntry = (value: unknown): value is TrickEntry =>
  isWhole(fieldsOf(value)?.p, 0, 3) && isCard(fieldsOf(value)?.c);

/** Whether a stored match that is not over has these fields in order. The game checks its own. */
export function isTrickState(saved: Fields): saved is Fields & TrickState {
  const { hands, trick, tricks, played, turn } = saved;
  if (!isList(hands, isPile) || hands.length !== 4 || !isPile(played)) return false;
  if (!isList(trick, isEntry) || !isWholes(tricks, 2, 0) || !isWhole(turn, 0, 3)) return false;
  const closed = 4 * (tricks[0] + tricks[1]);
  const isUnderWay = saved.phase === "play" || saved.phase === "handover";
  return (
    saved.done === false &&
    isWhole(saved.handNo, 1) &&
    isWholes(saved.score, 2, Number.NEGATIVE_INFINITY) &&
    (isUnderWay ? isWhole(saved.trump, 0, 3) : saved.trump === -1 && played.length === 0) &&
    trick.length < 4 &&
    played.length === closed + trick.length &&
    trick.every(({ p, c }, i) => c === played[closed + i] && (p + trick.length - i) % 4 === turn)
  );
}

/** Whether each seat holds what is left of so many cards. */
export const holdsRestOf = ({ hands, trick, tricks }: TrickState, dealt: number): boolean =>
  hands.every(
    ({ length }, seat) =>
      length === dealt - tricks[0] - tricks[1] - Number(trick.some(({ p }) => p === seat)),
  );
