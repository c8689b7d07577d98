/**
 * Builds the three tutorial pictures as SVG text: a pawn heading for its goal row, a wall between
 * two pawns, and a jump. Each one is a small grid with pawns, walls or arrows laid over it.
 */
const CELL = 17;
const STEP = 20.5;
const ARROW =
  'fill="none" stroke="#FF5C8F" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"';

/**
 * For index 2 this is 2 × 20.5 + 8.5 = 49.5, the middle column.
 */
const middle = (index: number) => index * STEP + CELL / 2;

const pawn = (seat: number, row: number) =>
  `<circle cx="${middle(2)}" cy="${middle(row)}" r="6.5" fill="var(--cr-p${seat})" stroke="#fff" stroke-opacity=".35"/>`;

/** Five rows of five cells, with the goal row at the top. */
function drawing(...things: string[]): string {
  const cells = Array.from(
    { length: 25 },
    (_, i) =>
      `<rect x="${(i % 5) * STEP}" y="${Math.floor(i / 5) * STEP}" width="${CELL}" height="${CELL}" rx="2.5" fill="${i < 5 ? "#6B6150" : "var(--cr-cell)"}"/>`,
  );
  // The cells span 4 × 20.5 + 17 = 99 units, so moving them by 50.5 and 5.5 centres them in 200 by
  // 110.
  return `<svg viewBox="0 0 200 110"><g transform="translate(50.5 5.5)"><rect x="-4" y="-4" width="107" height="107" rx="6" fill="var(--cr-groove)"/>${cells.join("")}${things.join("")}</g></svg>`;
}

/**
 * The arrows and the wall have fixed coordinates that match the cell and step sizes above, so
 * those must change together.
 */
export const drawings = (): string[] => [
  drawing(
    pawn(0, 3),
    `<path d="M49.5 59V8" ${ARROW} stroke-dasharray="3 5"/><path d="M44.5 11l5-5 5 5" ${ARROW}/>`,
  ),
  drawing(
    pawn(0, 4),
    pawn(1, 0),
    '<rect x="20" y="36.5" width="38.5" height="5.5" rx="2" fill="var(--cr-wall)" stroke="var(--cr-wall-dk)"/>',
  ),
  drawing(pawn(0, 2), pawn(1, 1), `<path d="M57 47Q76 29 52 9m1 7-1-7 7 .5" ${ARROW}/>`),
];
