/**
 * Builds the tutorial's three SVG drawings of a five by five board as strings. Each letter in a
 * drawing's rows becomes a filled hexagon, placed on the same slanted grid as the coloured edges.
 * Extra marks come last, so they lie over the cells.
 */
const STEP = 17; // between the centres of neighbouring cells
const RADIUS = (0.93 * STEP) / Math.sqrt(3);
const RED = "#C0262D";
const BLUE = "#1F5FAF";
const INK = 'fill="none" stroke="#5A4E40" stroke-width="2.5" stroke-linejoin="round"';
const FILLS: Record<string, string> = { ".": "#F3EDE3", r: RED, b: BLUE };

/**
 * The factors are the cosine and sine of 30 degrees. Row 2, column 2 lands at about (99.9, 55),
 * the middle of the 200 by 110 box.
 */
const point = (row: number, column: number) => [
  41 + (column + row) * STEP * 0.866,
  55 + (row - column) * STEP * 0.5,
];

function hexagon(row: number, column: number, look: string): string {
  const [x, y] = point(row, column);
  const corners = [0, 1, 2, 3, 4, 5].map((k) => [
    x + RADIUS * Math.cos((k * Math.PI) / 3),
    y + RADIUS * Math.sin((k * Math.PI) / 3),
  ]);
  return `<polygon points="${corners.join(" ")}" ${look}/>`;
}

/** The edges just outside the board: red beyond the outer rows, blue beyond the outer columns. */
function edges(): string {
  const stroke = (color: string, from: number[], to: number[]) =>
    `<path d="M${from}L${to}" stroke="${color}" stroke-width="5" stroke-linecap="round"/>`;
  // The lines run 0.85 beyond rows and columns 0 and 4. The far ends mirror the near ones: 4 -
  // 4.45 gives -0.45.
  return [-0.85, 4.85]
    .map(
      (line) =>
        stroke(RED, point(line, line < 0 ? -0.1 : -0.45), point(line, line < 0 ? 4.45 : 4.1)) +
        stroke(BLUE, point(line < 0 ? -0.1 : -0.45, line), point(line < 0 ? 4.45 : 4.1, line)),
    )
    .join("");
}

function drawing(rows: string[], over = ""): string {
  const cells = rows.flatMap((row, r) =>
    Array.from(row, (kind, c) => hexagon(r, c, `fill="${FILLS[kind]}"`)),
  );
  return `<svg viewBox="0 0 200 110">${edges()}<g stroke="#D9CDBB">${cells.join("")}</g>${over}</svg>`;
}

/**
 * In the third drawing blue has taken one of the two cells that touch both red stones. The dashed
 * outline marks the other, at row 2, column 1, where red can still join them.
 */
export const drawings = (): string[] => [
  drawing(["..r..", "b.r..", ".r.b.", ".r...", ".r..."]),
  drawing([".....", "...b.", "..r..", ".....", "....."], hexagon(2, 2, INK)),
  drawing(
    [".....", ".rb..", "..r..", ".....", "....."],
    hexagon(2, 1, `${INK} stroke-dasharray="4 3"`),
  ),
];
