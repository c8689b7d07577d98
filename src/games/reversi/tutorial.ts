/**
 * Builds the three small board pictures of the tutorial as SVG text, from rows of letters in which
 * each letter stands for one square.
 */
const FELT = "#2F8F6B";
/**
 * The square outlines repeat this size as 36 and its half as 18, so they must change together.
 */
const CELL = 36;

/** What a square in a drawing can contain, drawn around its centre. */
const PIECES: Record<string, string> = {
  b: disc("#1F2421"),
  w: disc("#F7F4EC"),
  // a corner disc, which is safe
  B: `${disc("#1F2421")}<circle r="15.5" stroke="#D9A441" stroke-width="3" stroke-opacity="1"/>`,
  // a square to play on
  "+": '<circle r="5" fill="#1F2421" fill-opacity=".55" stroke="none"/>',
};

/**
 * A function declaration is hoisted, which lets the table above call it while the module loads.
 */
function disc(color: string): string {
  return `<circle r="14" fill="${color}" stroke-opacity=".35"/>`;
}

function drawing(...rows: string[]): string {
  // The first row sets the width, so all rows need the same length.
  const width = rows[0].length * CELL;
  const height = rows.length * CELL;
  // A letter without an entry, such as the dot, leaves an empty square.
  const squares = rows.flatMap((row, r) =>
    Array.from(
      row,
      (piece, c) =>
        `<g transform="translate(${(c + 0.5) * CELL} ${(r + 0.5) * CELL})">` +
        `<rect x="-18" y="-18" width="36" height="36"/>${PIECES[piece] ?? ""}</g>`,
    ),
  );
  // The view is always 240 by 100 and centred on the board, so squares look equally big in each
  // drawing. Six columns give 216 and a left edge of -12; with the 8 units of felt on both sides,
  // six columns and two rows are the most that fit.
  return (
    `<svg viewBox="${(width - 240) / 2} ${(height - 100) / 2} 240 100">` +
    `<rect x="-8" y="-8" width="${width + 16}" height="${height + 16}" rx="9" fill="${FELT}"/>` +
    `<g fill="none" stroke="#000" stroke-opacity=".28">${squares.join("")}</g></svg>`
  );
}

/**
 * In the second drawing black may play at both ends: the left one traps two white discs, the right
 * one traps one.
 */
export const drawings = () => [drawing("bwwwb."), drawing("+wwbw+"), drawing("BB", "Bw")];
