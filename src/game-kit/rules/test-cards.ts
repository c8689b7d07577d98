/** Turns names into cards, for tests: "QH TS" is the queen of hearts and the ten of spades. */
export const cards = (names: string): number[] =>
  names
    .split(" ")
    .filter(Boolean)
    .map((name) => 4 * "A23456789TJQK".indexOf(name[0]) + "CDHS".indexOf(name[1]));

export const card = (name: string): number => cards(name)[0];

/** The cards of the pack that are in none of these piles. */
export const restOfPack = (...piles: number[][]): number[] =>
  [...new Array(52).keys()].filter((other) => !piles.flat().includes(other));
