/*
 * Draws the three pictures of the tutorial as SVG text: a sequence of clubs, the jack of diamonds
 * winning its box, and a card left in hand that costs a token.
 */
import { Tavrin } from "../../core/tavrin";
import {
  cardDrawing,
  svgArrow,
  svgFace,
  svgOutline,
  svgText,
} from "../../game-kit/cards/card-drawings";

const GOLD = "#C98A00";

const coin = (x: number, tokens: number): string =>
  `<circle cx="${x}" cy="54" r="19" fill="#F2B84B" stroke="${GOLD}" stroke-width="3"/>` +
  svgText(x, 60, 17, "#5A3D00", `+${Tavrin.num(tokens)}`);

const sequence = () =>
  cardDrawing(
    svgFace(16, 30, "5C"),
    svgArrow(57, 76, 54, 3),
    svgFace(83, 30, "6C"),
    svgArrow(124, 143, 54, 3),
    svgFace(150, 30, "7C"),
  );

/**
 * The 8 tokens fit a table of four, where each player puts 2 into this box.
 */
const honour = () =>
  cardDrawing(
    svgFace(16, 30, "TD"),
    svgArrow(57, 76, 54, 3),
    svgFace(84, 30, "JD"),
    svgOutline(84, 30, GOLD, 3),
    coin(160, 8),
  );

const cardLeft = () =>
  cardDrawing(
    '<rect x="38" y="30" width="34" height="48" rx="5" fill="var(--game)" stroke="#FBF5E6" stroke-width="2"/>',
    '<path d="m55 40 10 14-10 14-10-14z" fill="none" stroke="#FBF5E6" stroke-width="1.2" opacity=".7"/>',
    svgArrow(84, 116, 54, 5),
    coin(148, 1),
  );

/**
 * The order has to match the page numbers 1, 2 and 3 that the page passes along with these
 * drawings.
 */
export const drawings = () => [sequence(), honour(), cardLeft()];
