/**
 * Draws the tutorial's pictures as SVG text, each a row of three cards whose border colour tells
 * whether they are a trio. A card's position in the row also sets its number of symbols, so the
 * count differs in every picture.
 */
const ORANGE = "#E8590C";
const TEAL = "#0C8599";
const VIOLET = "#7048E8";
/** The opacity that stands for each fill, as stripes would be invisible at this size. */
const EMPTY = 0;
const STRIPED = 0.35;
const SOLID = 1;
/**
 * The shapes are drawn around the origin, so a translation alone centres them on a card.
 */
const CIRCLE = '<circle r="7"/>';
const TRIANGLE = '<path d="M0-7 8 7H-8Z"/>';
const SQUARE = '<rect x="-7" y="-7" width="14" height="14" rx="2"/>';

type Card = [color: string, fill: number, shape: string];

/** Three cards with one, two and three symbols. */
function drawing(isTrio: boolean, ...cards: Card[]): string {
  const drawn = cards.map(([color, fill, shape], i) => {
    const x = 12 + 62 * i;
    // Symbols are stacked 19 apart around the card's middle at y = 55: one sits at 55, two at 45.5
    // and 64.5, three at 36, 55 and 74.
    const symbols = Array.from(
      { length: i + 1 },
      (_, k) => `<g transform="translate(${x + 27} ${55 + 19 * (k - i / 2)})">${shape}</g>`,
    );
    return `<rect x="${x}" y="22" width="54" height="66" rx="7" fill="#FFF" stroke="${isTrio ? "#2F9E44" : "#C8574B"}"/><g stroke="${color}" fill="${color}" fill-opacity="${fill}">${symbols.join("")}</g>`;
  });
  return `<svg viewBox="0 0 200 110" stroke-width="2" stroke-linejoin="round"><rect width="200" height="110" rx="10" fill="#F4EEE4"/>${drawn.join("")}</svg>`;
}

/**
 * In turn: only the count differs; two cards share a colour and the third doesn't, which spoils
 * the trio; every feature differs.
 */
export const tutorial = () => [
  drawing(true, [ORANGE, SOLID, CIRCLE], [ORANGE, SOLID, CIRCLE], [ORANGE, SOLID, CIRCLE]),
  drawing(false, [ORANGE, EMPTY, TRIANGLE], [ORANGE, STRIPED, TRIANGLE], [TEAL, SOLID, TRIANGLE]),
  drawing(true, [ORANGE, EMPTY, SQUARE], [TEAL, STRIPED, TRIANGLE], [VIOLET, SOLID, CIRCLE]),
];
