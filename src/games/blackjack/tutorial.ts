/*
 * Draws the tutorial's three example hands, each a row of cards centred over its total.
 */
import { Tavrin } from "../../core/tavrin";
import { cardDrawing, namedCards, svgText } from "../../game-kit/cards/card-drawings";

const card = namedCards(44);

/** Cards side by side above their total. */
const counted = (names: string[], total: number, ink: string): string =>
  cardDrawing(
    ...names.map((name, i) => card(102 + 48 * (i - names.length / 2), 14, name)),
    svgText(100, 102, 20, `var(${ink})`, Tavrin.num(total)),
  );

/**
 * The totals are typed in, not computed, so they must be changed together with the cards.
 */
export const drawings = (): string[] => [
  counted(["KS", "9H"], 19, "--c-text"),
  counted(["7C", "5D", "9S"], 21, "--c-good"),
  counted(["AH", "QC"], 21, "--c-gold"),
];
