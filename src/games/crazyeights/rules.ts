import { rank, suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import { shuffledPack, takeOut } from "../../game-kit/rules/pack";

export const ACE = 0;
export const SEVEN = 6;
export const EIGHT = 7;
export const TEN = 9;
export const JACK = 10;

/** Points needed to win a match. */
export const TARGET = 100;

/** With Iranian rules the jack is wild and four ranks have effects; otherwise the eight is wild. */
export type Rules = "iran" | "intl";

/** One round. The player has seat 0. The last card of a pile is on top. */
export interface Round {
  n: number; // seats, 2 to 4
  hands: number[][];
  stock: number[];
  discard: number[]; // never empty
  suit: number; // the suit to follow: the top card's, or the one that it named
  turn: number;
  drawn: number; // the card that the seat to move has drawn this turn, or -1
  passes: number; // consecutive passes without drawing
  winner: number; // -1 during the round
  blocked: boolean; // whether the round ended because every seat passed
  rules?: "iran";
  dir?: number; // Iranian rules: 1 or -1, the step to the next seat
  pending?: number; // Iranian rules: cards that the seat to move must take because of sevens
  short?: (number | null)[]; // by seat: the suit that it last failed to follow
}

export const wildRank = (rules?: Rules): number => (rules === "iran" ? JACK : EIGHT);

export const isWild = (round: Round, card: number): boolean => rank(card) === wildRank(round.rules);

/** Ranks that affect the turn under Iranian rules. */
const EFFECTS = [SEVEN, EIGHT, TEN, ACE];

const isSpecial = (card: number, rules?: Rules): boolean =>
  rank(card) === wildRank(rules) || (rules === "iran" && EFFECTS.includes(rank(card)));

export const perHand = (n: number, rules?: Rules): number => (rules === "iran" || n === 2 ? 7 : 5);

/** Takes the first plain card from the end of the deck. Special cards go back into its middle. */
function takeStarter(deck: number[], rules?: Rules): number {
  const isPlain = (card: number) => !isSpecial(card, rules);
  const middle = Math.floor(deck.length / 2);
  // this only rotates the back half, and would never end if that half had no plain card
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

/** The cards that a seat may play, in the order of its hand. After drawing, only the drawn card. */
export const legal = (round: Round, seat: number): number[] =>
  round.hands[seat].filter(
    (card) => (round.drawn < 0 || card === round.drawn) && canPlay(round, card),
  );

const isStuck = (round: Round): boolean => legal(round, round.turn).length === 0;

/** The next seat in the direction of play. */
export const seatAfter = ({ n, dir = 1 }: Round, seat: number): number => (seat + dir + n) % n;

function moveOn(round: Round): void {
  round.turn = seatAfter(round, round.turn);
  round.drawn = -1;
}

/** Plays a card for the seat to move. `chosen` is the suit that a wild card names. */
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

/** Whether there is a card to draw, counting discards that can be reshuffled. */
const hasStock = ({ stock, discard }: Round): boolean => stock.length > 0 || discard.length > 1;

/** Moves a card from the stock to the hand of the seat to move. Returns it, or -1 if there is none. */
function takeCard(round: Round, random: () => number): number {
  if (round.stock.length === 0) {
    round.stock = withDraws(random).shuffle(round.discard.splice(0, round.discard.length - 1));
  }
  const card = round.stock.pop() ?? -1;
  if (card >= 0) round.hands[round.turn].push(card);
  return card;
}

/** Whether the seat to move has nothing to play and must draw. */
export const mustDraw = (round: Round): boolean =>
  round.winner < 0 &&
  isStuck(round) &&
  (Boolean(round.pending) || (round.drawn < 0 && hasStock(round)));

/** Draws the one card allowed per turn. Returns -1 if drawing is not allowed. */
export function draw(round: Round, random: () => number = Math.random): number {
  if (round.pending || !mustDraw(round)) return -1;
  round.drawn = takeCard(round, random);
  return round.drawn;
}

/** Takes the cards owed because of sevens, or as many as there are, and ends the turn. */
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

/** The winner's points: the value of all cards in the other hands. */
export const roundPoints = ({ hands, winner, rules }: Round): number =>
  handPoints(hands.filter((_, seat) => seat !== winner).flat(), rules);

/** Records that a seat could not follow a suit. */
export function noteShort(round: Round, seat: number, missing: number): void {
  round.short ??= [];
  round.short[seat] = missing;
}
