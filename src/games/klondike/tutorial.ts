import { Tavrin } from "../../core/tavrin";
import {
  cardDrawing,
  svgBack,
  svgIndexed,
  svgPointer,
  svgText,
} from "../../game-kit/cards/card-drawings";

/** The four foundations, some just started and one complete. */
const goal = () =>
  cardDrawing(...["AC", "AD", "2H", "KS"].map((name, i) => svgIndexed(20 + 42 * i, 30, name)));

/** A column, and an empty one with room for a king. */
const columns = () =>
  cardDrawing(
    svgBack(40, 6),
    svgBack(40, 14),
    svgIndexed(40, 22, "8S"),
    svgIndexed(40, 44, "7H"),
    '<rect x="120" y="30" width="34" height="48" rx="5" fill="none" stroke="var(--game-text)" stroke-width="2" stroke-dasharray="4 3"/>',
    svgText(137, 60, 16, "var(--game-text)", Tavrin.cards.rankText(12)),
  );

/** A card with an arrow towards the one that it goes onto. */
const tap = () =>
  cardDrawing(
    svgIndexed(30, 40, "5D"),
    svgIndexed(134, 20, "6S"),
    svgPointer("M70 62C100 62 110 54 128 50M118 44l10 6-7 9"),
  );

export const drawings = () => [goal(), columns(), tap()];
