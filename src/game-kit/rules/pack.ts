import { newPack } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import { isList, isWhole } from "./checks";

/** The suits, black and red in turn. */
export const SUIT_ORDER = [0, 1, 3, 2];

/** Returns the 52 cards in random order. Shuffling takes 51 draws. */
export const shuffledPack = (random: () => number): number[] =>
  withDraws(random).shuffle(newPack());

export const isCard = (value: unknown): value is number => isWhole(value, 0, 51);

export const isPile = (value: unknown): value is number[] => isList(value, isCard);

/** Whether these piles together hold every card of the pack exactly once. */
export function isWholePack(piles: number[][]): boolean {
  const cards = piles.flat();
  return cards.length === 52 && new Set(cards).size === 52;
}

/** Compares cards to sort a hand: clubs, diamonds, hearts, spades, each from ace to king. */
export const bySuit = (a: number, b: number): number => (a & 3) - (b & 3) || a - b;

/** Returns the entry with the lowest cost; in a tie, the first. */
export const minBy = <T>(entries: T[], cost: (entry: T) => number): T =>
  entries.reduce((least, entry) => (cost(entry) < cost(least) ? entry : least));

/** Removes a card from a pile that contains it. */
export function takeOut(pile: number[], card: number): void {
  pile.splice(pile.indexOf(card), 1);
}
