import { rank, suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import { shuffledPack, takeOut } from "../../game-kit/rules/pack";

export const ACE = 0;
export const SEVEN = 6;
export const EIGHT = 7;
export const TEN = 9;
export const JACK = 10;

/** The points that win a match. */
export const TARGET = 100;

/** Under the Iranian rules the jack is wild and four ranks have effects; else the eight is wild. */
export type Rules = "iran" | "intl";

/** One round. Seat 0 is the player's; the last card of a pile is its top. */
export interface Round {
  n: number; // seats, 2 to 4
  hands: number[][];
  stock: number[];
  discard: number[]; // never empty
  suit: number; // in play: the top card's, or the one named with it
  turn: number;
  drawn: number; // the card that the seat to move drew in this turn; -1 before it draws
  passes: number; // in a row, without a draw before them
  winner: number; // -1 while the round runs
  blocked: boolean; // it ended because every seat passed
  rules?: "iran";
  dir?: number; // Iranian rules: 1 or -1, the step to the next seat
  pending?: number; // Iranian rules: cards that sevens have stacked for the seat to move
  short?: (number | null)[]; // by seat, the suit that it last failed to follow
}

export const wildRank = (rules?: Rules): number => (rules === "iran" ? JACK : EIGHT);

export const isWild = (round: Round, card: number): boolean => rank(card) === wildRank(round.rules);

/** Iranian ranks that do something to the turn. */
const EFFECTS = [SEVEN, EIGHT, TEN, ACE];

const isSpecial = (card: number, rules?: Rules): boolean =>
  rank(card) === wildRank(rules) || (rules === "iran" && EFFECTS.includes(rank(card)));

export const perHand = (n: number, rules?: Rules): number => (rules === "iran" || n === 2 ? 7 : 5);

/** Takes the first plain card off the end of the deck; special ones go into its middle. */
function takeStarter(deck: number[], rules?: Rules): number {
  const isPlain = (card: number) => !isSpecial(card, rules);
  const middle = Math.floor(deck.length / 2);
  // burying only turns the back half round, and would never end without a plain card in it
  const canBury = deck.slice(middle).some(isPlain);
  while (canBury && !isPlain(deck[deck.length - 1])) deck.splice(middle, 0, ...deck.splice(-1));
  const [starter] = deck.filter(isPlain).slice(-1);
  takeOut(deck, starter);
  return starter;
}

export function newRound(
  random: () => number = Math.random,
  n = 2,
  first = 0,
  rules?: Rules,
): Round {
  const stock = shuffledPack(random);
  const hands = Array.from({ length: n }, () => stock.splice(0, perHand(n, rules)));
  const starter = takeStarter(stock, rules);
  return {
    n,
    hands,
    stock,
    discard: [starter],
    suit: suit(starter),
    turn: first,
    drawn: -1,
    passes: 0,
    winner: -1,
    blocked: false,
    ...(rules === "iran" && { rules, dir: 1, pending: 0 }),
  };
}

export const top = ({ discard }: Round): number => discard[discard.length - 1];

export function canPlay(round: Round, card: number): boolean {
  if (round.pending) return rank(card) === SEVEN;
  return isWild(round, card) || suit(card) === round.suit || rank(card) === rank(top(round));
}

/** The cards that a seat may play, in the order of its hand; after a draw at most the new one. */
export const legal = (round: Round, seat: number): number[] =>
  round.hands[seat].filter(
    (card) => (round.drawn < 0 || card === round.drawn) && canPlay(round, card),
  );

const isStuck = (round: Round): boolean => legal(round, round.turn).length === 0;

/** The seat that follows one in the direction of play. */
export const seatAfter = ({ n, dir = 1 }: Round, seat: number): number => (seat + dir + n) % n;

function moveOn(round: Round): void {
  round.turn = seatAfter(round, round.turn);
  round.drawn = -1;
}

/** Plays a card for the seat to move; `chosen` is the suit that a wild card names. */
export function play(round: Round, card: number, chosen = -1): boolean {
  if (round.winner >= 0 || !legal(round, round.turn).includes(card)) return false;
  const hand = round.hands[round.turn];
  takeOut(hand, card);
  round.discard.push(card);
  round.suit = isWild(round, card) && [0, 1, 2, 3].includes(chosen) ? chosen : suit(card);
  round.passes = 0;
  if (hand.length === 0) round.winner = round.turn;
  else if (round.rules === "iran") takeEffect(round, rank(card));
  else moveOn(round);
  return true;
}

function takeEffect(round: Round, played: number): void {
  if (played === EIGHT) {
    round.drawn = -1;
    return;
  }
  if (played === SEVEN) round.pending = (round.pending ?? 0) + 2;
  if (played === TEN) round.dir = -(round.dir ?? 1);
  if (played === ACE) moveOn(round);
  moveOn(round);
}

/** Whether a card can be had, if need be by shuffling the discards. */
const hasStock = ({ stock, discard }: Round): boolean => stock.length > 0 || discard.length > 1;

/** Gives the seat to move a card of the stock; -1 when there is none. */
function takeCard(round: Round, random: () => number): number {
  if (round.stock.length === 0) {
    round.stock = withDraws(random).shuffle(round.discard.splice(0, round.discard.length - 1));
  }
  const card = round.stock.pop() ?? -1;
  if (card >= 0) round.hands[round.turn].push(card);
  return card;
}

/** Whether the seat to move has nothing to play and must go to the stock. */
export const mustDraw = (round: Round): boolean =>
  round.winner < 0 &&
  isStuck(round) &&
  (Boolean(round.pending) || (round.drawn < 0 && hasStock(round)));

/** The one draw of a turn; -1 when it is refused. */
export function draw(round: Round, random: () => number = Math.random): number {
  if (round.pending || !mustDraw(round)) return -1;
  round.drawn = takeCard(round, random);
  return round.drawn;
}

/** Takes the cards that sevens have stacked, or as many as there are. That ends the turn. */
export function takePenalty(round: Round, random: () => number = Math.random): number[] {
  if (!round.pending || !mustDraw(round)) return [];
  const taken: number[] = [];
  while (taken.length < round.pending && hasStock(round)) taken.push(takeCard(round, random));
  round.pending = 0;
  round.passes = 0;
  moveOn(round);
  return taken;
}

export const canPass = (round: Round): boolean =>
  round.winner < 0 && !round.pending && (round.drawn >= 0 || (isStuck(round) && !hasStock(round)));

export function pass(round: Round): boolean {
  if (!canPass(round)) return false;
  round.passes = round.drawn >= 0 ? 0 : round.passes + 1;
  if (round.passes < round.n) {
    moveOn(round);
    return true;
  }
  const points = round.hands.map((hand) => handPoints(hand, round.rules));
  round.blocked = true;
  round.winner = points.indexOf(Math.min(...points));
  return true;
}

export function cardPoints(card: number, rules?: Rules): number {
  if (rank(card) === wildRank(rules)) return 50;
  return isSpecial(card, rules) ? 20 : Math.min(10, rank(card) + 1);
}

export const handPoints = (hand: number[], rules?: Rules): number =>
  hand.reduce((sum, card) => sum + cardPoints(card, rules), 0);

/** What the winner scores: the cards that the others hold. */
export const roundPoints = ({ hands, winner, rules }: Round): number =>
  handPoints(hands.filter((_, seat) => seat !== winner).flat(), rules);

/** Notes that a seat could not follow a suit. */
export function noteShort(round: Round, seat: number, missing: number): void {
  round.short ??= [];
  round.short[seat] = missing;
}
