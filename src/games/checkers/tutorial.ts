/**
 * Builds three small checkers pictures as SVG strings. Pieces and arrows are placed by row and
 * column, then laid over a frame and squares in argument order, so later ones cover earlier ones.
 */
type At = [row: number, column: number];

/**
 * Gives a square's centre: squares are 36 wide and start at 12, 9, so [2, 1] gives x 30 + 36 = 66
 * and y 27 + 72 = 99.
 */
const middle = ([row, column]: At) => `${30 + 36 * column} ${27 + 36 * row}`;

const CROWN = '<path d="M-7 4v-7l3.5 3.5L0-6l3.5 6.5L7-3v7z" fill="var(--c-gold)"/>';

const piece = (seat: 1 | 2, at: At, crown = "") =>
  `<g transform="translate(${middle(at)})"><circle cy="2" r="14" fill-opacity=".35"/>` +
  `<circle r="14" fill="var(--ck-p${seat})"/>` +
  `<circle r="9.5" fill="none" stroke="var(--ck-p${seat}-rim)" stroke-width="2"/>${crown}</g>`;

const arrow = (from: At, to: At) =>
  `<path d="M${middle(from)} ${middle(to)}" stroke="var(--c-gold)" stroke-width="4" stroke-linecap="round" stroke-dasharray="2 7"/>`;

/** Draws a corner of the board, three rows high. */
function corner(...things: string[]): string {
  // Dark squares have an odd sum of row and column: even columns get row 1 (y 45), odd columns
  // rows 0 and 2 (y 9 and 81).
  const darkSquares = [0, 1, 2, 3, 4, 5]
    .flatMap((column) => (column % 2 === 0 ? [45] : [9, 81]).map((y) => [12 + 36 * column, y]))
    .map(([x, y]) => `M${x} ${y}h36v36h-36z`)
    .join("");
  return (
    '<svg viewBox="0 0 240 126"><rect width="240" height="126" rx="10" fill="var(--ck-frame)"/>' +
    `<path d="M12 9h216v108H12z" fill="var(--ck-light)"/><path d="${darkSquares}" fill="var(--ck-dark)"/>` +
    `${things.join("")}</svg>`
  );
}

export const drawings = (): string[] => [
  corner(piece(1, [2, 1]), piece(1, [2, 3]), arrow([2, 3], [1, 4])),
  corner(piece(1, [2, 1]), piece(2, [1, 2]), piece(2, [0, 5]), arrow([2, 1], [0, 3])),
  corner(piece(1, [0, 1], CROWN), piece(2, [2, 5], CROWN)),
];
