/*
 * Draws the tutorial's three pictures by placing the game's own symbols beside rows of dice.
 */
import { diceArt } from "../../game-kit/frames/dice/dice-row";
import { BUILDINGS, symbol } from "./pictures";

/**
 * Pictures are 100 units wide, so a side of 24 means a scale of 0.24.
 */
const mini = (picture: string, x: number, y: number, side: number): string =>
  `<g transform="translate(${x} ${y}) scale(${side / 100})">${picture}</g>`;

/** A highlighted row: the cost of a hut, and the hut. */
const hutCard = (): string =>
  '<rect x="20" y="62" width="160" height="46" rx="8" fill="#F2B21A" fill-opacity=".24" ' +
  'stroke="#F2B21A" stroke-width="1.6"/>' +
  [1, 3, 3, 5].map((face, i) => mini(symbol(face), 28 + 24 * i, 73, 24)).join("") +
  mini(BUILDINGS.hut, 130, 68, 34);

/**
 * The second row pays for the hut exactly; in the third a sun replaces the timber.
 */
export const drawings = (): string[] => [
  diceArt(symbol, [1, 3, 3, 2, 6], [0, 2]),
  diceArt(symbol, [1, 3, 3, 5, 2], [], hutCard()),
  diceArt(symbol, [6, 3, 3, 5, 4], [], hutCard()),
];
