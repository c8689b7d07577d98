import { newPack, rank, suit } from "../../core/cards/code";
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "./checks";
import { isCard, isPile, minBy, SUIT_ORDER, takeOut } from "./pack";

/** A card in a trick, and the seat that played it. */
export interface TrickEntry {
  p: number;
  c: number;
}

export interface ClosedTrick {
  cards: TrickEntry[];
  winner: number; // a seat
}

/** A trick-taking match of two teams. Seat 0 is the player, 1 is to the right, 2 the partner. */
export interface TrickState {
  target: number; // the score that ends the match
  score: number[]; // by team
  handNo: number; // counts from 1
  phase: string; // "play", "handover" between two hands, or one of the game's own before play
  done: boolean;
  hands: number[][]; // by seat, each sorted by `sortHand`
  trump: number; // a suit; -1 until it is named
  trick: TrickEntry[]; // the current one, in the order of play
  lastTrick: ClosedTrick | null;
  tricks: number[]; // taken in this hand, by team
  played: number[]; // in this hand, including the current trick
  turn: number;
}

/** What happened when a card was played. */
export interface Outcome<HandResult> extends TrickEntry {
  trickDone: boolean;
  winner?: number; // of the trick, if the card completed it
  hand: HandResult | null; // the hand's result, if the card ended the hand
}

export const SEATS = [0, 1, 2, 3];

export const ACE_POWER = 12;

export const team = (seat: number): number => seat & 1;

/** A card's strength, from 0 for the two to 12 for the ace. */
export const power = (card: number): number => (rank(card) + 12) % 13;

export const ofSuit = (cards: number[], wanted: number): number[] =>
  cards.filter((card) => suit(card) === wanted);

/** The cards that aren't trumps. */
export const sideCards = (cards: number[], trump: number): number[] =>
  cards.filter((card) => suit(card) !== trump);

export const sortHand = (hand: number[]): number[] =>
  hand.sort((a, b) => SUIT_ORDER[suit(a)] - SUIT_ORDER[suit(b)] || power(b) - power(a));

export const highest = (cards: number[]): number => minBy(cards, (card) => -power(card));

/** The suit whose cards are worth most in total; in a tie, the lowest. */
export const bestSuit = (hand: number[], worth: (card: number) => number): number =>
  minBy([0, 1, 2, 3], (one) => -ofSuit(hand, one).reduce((sum, card) => sum + worth(card), 0));

/** The cards of the longest suit; in a tie, of the first one in `SUIT_ORDER`. */
export function longestSuit(cards: number[]): number[] {
  const suits = SUIT_ORDER.map((one) => ofSuit(cards, one));
  return minBy(suits, ({ length }) => -length);
}

/** The cards that a seat may play now. It has to follow suit if it can. */
export function legal(state: TrickState, seat: number): number[] {
  if (state.phase !== "play" || state.turn !== seat) return [];
  const hand = state.hands[seat];
  const following = state.trick.length ? ofSuit(hand, suit(state.trick[0].c)) : [];
  return following.length ? following : [...hand];
}

export const beats = (card: number, best: number, trump: number): boolean =>
  suit(card) === suit(best) ? power(card) > power(best) : suit(card) === trump;

/** The entry that is winning a trick so far. The trick must not be empty. */
export const taker = (trick: TrickEntry[], trump: number): TrickEntry =>
  trick.reduce((best, entry) => (beats(entry.c, best.c, trump) ? entry : best));

export const trickBest = (trick: TrickEntry[], trump: number): TrickEntry | null =>
  trick.length ? taker(trick, trump) : null;

/** Whether a seat knows that no other player holds a higher card of this one's suit. */
export const isTop = (state: TrickState, seat: number, card: number): boolean =>
  ofSuit(newPack(), suit(card)).every(
    (other) =>
      power(other) <= power(card) ||
      state.played.includes(other) ||
      state.hands[seat].includes(other),
  );

/** The fields of a hand in which nothing has happened yet. */
export const unplayed = () => ({
  trump: -1,
  trick: [],
  lastTrick: null,
  tricks: [0, 0],
  played: [],
  lastHand: null,
});

/**
 * Plays a card. The winner of a completed trick leads next. Returns null if the card isn't legal.
 */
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

/**
 * Whether these fields of a stored match are valid and the match isn't over. Each game checks its
 * own fields.
 */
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

/** Whether each seat still holds the right number of the `dealt` cards. */
export const holdsRestOf = ({ hands, trick, tricks }: TrickState, dealt: number): boolean =>
  hands.every(
    ({ length }, seat) =>
      length === dealt - tricks[0] - tricks[1] - Number(trick.some(({ p }) => p === seat)),
  );
