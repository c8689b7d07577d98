import { rank, suit } from "../../core/cards/code";
import { bySuit } from "../../game-kit/rules/pack";

/** Three or four cards of the same rank, or a run of at least three in one suit. Aces are low. */
export type Meld = number[];

/** A hand arranged in melds, with the remaining deadwood and its points. */
export interface Arrangement {
  melds: Meld[];
  dead: number[];
  points: number;
}

export const value = (card: number): number => Math.min(10, rank(card) + 1);

export const total = (cards: number[]): number => cards.reduce((sum, card) => sum + value(card), 0);

export const without = (cards: number[], card: number): number[] =>
  cards.filter((other) => other !== card);

function setsOf(hand: number[]): Meld[] {
  const sets: Meld[] = [];
  for (let wanted = 0; wanted < 13; wanted++) {
    const cards = hand.filter((card) => rank(card) === wanted);
    if (cards.length >= 3) sets.push(cards);
    if (cards.length === 4) sets.push(...cards.map((card) => without(cards, card)));
  }
  return sets;
}

function runsOf(hand: number[]): Meld[] {
  const cards = [...hand].sort(bySuit);
  const runs: Meld[] = [];
  for (let first = 0; first < cards.length; first++) {
    for (let last = first + 1; cards[last] === cards[last - 1] + 4; last++) {
      if (last - first >= 2) runs.push(cards.slice(first, last + 1));
    }
  }
  return runs;
}

/** Every possible meld in a hand. The order decides between arrangements of equal value. */
export const allMelds = (hand: number[]): Meld[] => [...setsOf(hand), ...runsOf(hand)];

/** The arrangement with the least deadwood. */
export function best(hand: number[]): Arrangement {
  const candidates = allMelds(hand).map((meld) => ({
    meld,
    worth: total(meld),
    places: meld.reduce((bits, card) => bits | (1 << hand.indexOf(card)), 0),
  }));
  let found = { melds: [] as Meld[], worth: 0, used: 0 };

  function search(from: number, melds: Meld[], worth: number, used: number): void {
    if (worth > found.worth) found = { melds, worth, used };
    for (let i = from; i < candidates.length; i++) {
      const next = candidates[i];
      if (used & next.places) continue;
      search(i + 1, [...melds, next.meld], worth + next.worth, used | next.places);
    }
  }

  search(0, [], 0, 0);
  const dead = hand.filter((_, place) => !(found.used & (1 << place)));
  return { melds: found.melds, dead, points: total(dead) };
}

export const deadwood = (hand: number[]): number => best(hand).points;

/** A hand sorted for display: melds first, then deadwood by suit. */
export function arranged(hand: number[]): number[] {
  const { melds, dead } = best(hand);
  return [...melds.flatMap((meld) => meld.sort((a, b) => a - b)), ...dead.sort(bySuit)];
}

function fits(meld: Meld, card: number): boolean {
  if (rank(meld[0]) === rank(meld[1])) return meld.length < 4 && rank(card) === rank(meld[0]);
  const ranks = meld.map(rank);
  const ends = [Math.min(...ranks) - 1, Math.max(...ranks) + 1];
  return suit(card) === suit(meld[0]) && ends.includes(rank(card));
}

/** Lays off deadwood on the first melds that it fits. Repeats, as each card may make others fit. */
export function layOff(onto: Meld[], dead: number[]) {
  const melds = onto.map((meld) => [...meld]);
  const off: number[] = [];
  let left = dead;
  for (let laid = -1; laid < off.length; ) {
    laid = off.length;
    for (const card of left) {
      const meld = melds.find((candidate) => fits(candidate, card));
      meld?.push(card);
      if (meld) off.push(card);
    }
    left = left.filter((card) => !off.includes(card));
  }
  return { melds, left, off };
}
