/*
 * Draws the tutorial's three pictures from SVG strings: two melds, the drawing of a card, and a
 * hand with low deadwood.
 */
import { Tavrin } from "../../core/tavrin";
import {
  cardDrawing,
  svgArrow,
  svgBack,
  svgFace,
  svgText,
} from "../../game-kit/cards/card-drawings";

/** A card only 30 wide, so that six fit side by side. */
const smaller = (x: number, card: string): string =>
  `<g transform="translate(${x} 34) scale(.88)">${card}</g>`;

/**
 * Cards are 31 apart and about 30 wide. A row from 2 puts them at 2, 33 and 64, which leaves a gap
 * before the row at 106.
 */
const row = (x: number, names: string): string =>
  names
    .split(" ")
    .map((name, i) => smaller(x + 31 * i, svgFace(0, 0, name)))
    .join("");

const melds = () => cardDrawing(row(2, "7C 7D 7S"), row(106, "4H 5H 6H"));

const drawnCard = () =>
  cardDrawing(smaller(42, svgBack(0, 0)), svgArrow(84, 116, 55), row(128, "KS"));

const lowDeadwood = () =>
  cardDrawing(row(14, "2C 3C AD"), svgText(152, 66, 32, "var(--game-text)", `≤${Tavrin.num(10)}`));

export const drawings = () => [melds(), drawnCard(), lowDeadwood()];
