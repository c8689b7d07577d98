import { rank } from "../../core/cards/code";

export const TWO_CLUBS = 4;
export const TEN_DIAMONDS = 37;

export const isNum = (card: number): boolean => rank(card) < 10;
export const isJ = (card: number): boolean => rank(card) === 10;
export const isQ = (card: number): boolean => rank(card) === 11;
export const isK = (card: number): boolean => rank(card) === 12;

/** What a number card adds to a sum; an ace is 1. */
export const val = (card: number): number => rank(card) + 1;

/** All sets of these number cards that add up to `missing`, depth first in the order of the cards. */
function sums(cards: number[], missing: number, from = 0): number[][] {
  if (missing === 0) return [[]];
  const sets: number[][] = [];
  for (let i = from; i < cards.length; i++) {
    if (val(cards[i]) > missing) continue;
    for (const rest of sums(cards, missing - val(cards[i]), i + 1)) sets.push([cards[i], ...rest]);
  }
  return sets;
}

function capturesOf(table: number[], card: number): number[][] {
  if (isNum(card)) return sums(table.filter(isNum), 11 - val(card));
  if (!isJ(card)) return table.filter((other) => rank(other) === rank(card)).map((one) => [one]);
  const swept = table.filter((other) => isNum(other) || isJ(other));
  return swept.length ? [swept] : [];
}

/** The sets of table cards of which a card can take one, each in ascending order. */
export const options = (table: number[], card: number): number[][] =>
  capturesOf(table, card).map((set) => set.sort((a, b) => a - b));

export const sameSet = (a?: number[] | null, b?: number[] | null): boolean =>
  !!a &&
  !!b &&
  a.length === b.length &&
  b.every((card) => a.includes(card)) &&
  a.every((card) => b.includes(card));

function cardPoints(card: number): number {
  if (card === TEN_DIAMONDS) return 3;
  return card === TWO_CLUBS ? 2 : Number(rank(card) === 0 || isJ(card));
}

/** What these cards score by themselves, without the points for the most clubs. */
export const pointsOf = (cards: number[]): number =>
  cards.reduce((sum, card) => sum + cardPoints(card), 0);
