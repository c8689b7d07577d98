/** A playing card is a number from 0 to 51: rank * 4 + suit. Rank 0 is the ace, 12 the king. */

export const rank = (card: number): number => card >> 2;

/** 0 clubs, 1 diamonds, 2 hearts, 3 spades. */
export const suit = (card: number): number => card & 3;

export const isRed = (card: number): boolean => suit(card) === 1 || suit(card) === 2;

/** All cards of a pack, in order. */
export const newPack = (): number[] => Array.from({ length: 52 }, (_, card) => card);
