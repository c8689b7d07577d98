import { Tavrin } from "../../core/tavrin";
import { cardDrawing, namedCards, svgText } from "../../game-kit/cards/card-drawings";

const card = namedCards(34, (rank) => Tavrin.cards.RANKS[rank]);

/** Four table cards, and below them the card that takes all except those in `stay`. */
const capture = (table: string[], played: string, stay: string[]): string =>
  cardDrawing(
    ...table.map((name, i) => card(20 + 42 * i, 3, name, !stay.includes(name))),
    card(83, 59, played, true),
  );

export const drawings = (): string[] => [
  capture(["3D", "2C", "KS", "9H"], "6S", ["KS", "9H"]),
  capture(["4C", "8D", "QH", "AS"], "JC", ["QH"]),
  cardDrawing(
    ...["TD", "2C", "AS"].map((name, i) => card(41 + 42 * i, 14, name)),
    svgText(100, 94, 22, "var(--game-text)", Tavrin.num("3 + 2 + 1")),
  ),
];
