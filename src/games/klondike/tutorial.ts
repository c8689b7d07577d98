import { svgCard } from "../../game-kit/cards/card-art";

const drawing = (...parts: string[]): string =>
  `<svg viewBox="0 0 200 110" width="100%" direction="ltr">${parts.join("")}</svg>`;

/** Four foundations, begun and finished. */
const goal = () =>
  drawing(
    svgCard(20, 30, "A♣\uFE0E"),
    svgCard(62, 30, "A♦\uFE0E", true),
    svgCard(104, 30, "2♥\uFE0E", true),
    svgCard(146, 30, "K♠\uFE0E"),
  );

/** A column, and an empty one that waits for a king. */
const columns = () =>
  drawing(
    svgCard(40, 6, "", false, true),
    svgCard(40, 16, "", false, true),
    svgCard(40, 26, "8♠\uFE0E"),
    svgCard(40, 50, "7♥\uFE0E", true),
    '<rect x="120" y="30" width="34" height="48" rx="5" fill="none" stroke="var(--game)" stroke-width="2" stroke-dasharray="4 3"/>',
    '<text x="137" y="60" text-anchor="middle" font-size="16" font-weight="800" fill="var(--game)">K</text>',
  );

/** A card on its way onto another one. */
const tap = () =>
  drawing(
    svgCard(30, 40, "5♦\uFE0E", true),
    svgCard(130, 20, "6♠\uFE0E"),
    '<path d="M70 62C100 62 110 52 128 50M120 42l9 8-11 5" fill="none" stroke="var(--game)" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>',
  );

export const drawings = () => [goal(), columns(), tap()];
