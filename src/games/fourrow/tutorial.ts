const CELL = 26;
const LEFT = 48; // left edge of the first column
const TOP = 27; // top edge of the first row, with room for a disc above

const x = (column: number) => LEFT + (column + 0.5) * CELL;
const y = (row: number) => TOP + (row + 0.5) * CELL;

/** What a hole can show, centred on (0, 0). */
const PIECES: Record<string, string> = {
  ".": '<circle r="10.4" fill="var(--fr-back)"/>',
  a: '<circle r="10.4" fill="var(--fr-a)"/><circle r="6.2" fill="none" stroke="var(--fr-a-lt)" stroke-width="1.7"/>',
  b: '<circle r="10.4" fill="var(--fr-b)"/><circle r="3.2" fill="var(--fr-b-lt)" stroke="none"/>',
};

const piece = (kind: string, left: number, top: number) =>
  `<g transform="translate(${left} ${top})">${PIECES[kind]}</g>`;

/** A corner of the board, with `over` drawn on top. */
function drawing(rows: string[], over: string): string {
  const holes = rows.flatMap((row, r) => Array.from(row, (kind, c) => piece(kind, x(c), y(r))));
  return (
    `<svg viewBox="0 0 200 110"><rect x="${LEFT - 4}" y="${TOP - 3}" width="${4 * CELL + 8}" height="${3 * CELL + 7}" rx="8" fill="var(--fr-frame)"/>` +
    `<g stroke="var(--fr-rim)" stroke-width="1.2">${holes.join("")}</g>${over}</svg>`
  );
}

/** A line in two colours, dark and white, so that it is visible on the frame and on the holes. */
const line = (path: string, outer: string, inner: string) =>
  `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="${path}" stroke="${outer}" stroke-width="6"/>` +
  `<path d="${path}" stroke="${inner}" stroke-width="3.2"/></g>`;

const INK = "var(--fr-ink)";

export const drawings = (): string[] => [
  drawing(
    ["....", "....", ".ba."],
    piece("a", x(1), y(-1) - 2) + line(`M${x(1)} ${TOP + 3}V${y(1) + 4}m-6-7 6 7 6-7`, "#fff", INK),
  ),
  drawing(["....", "bbb.", "aaaa"], line(`M${x(0)} ${y(2)}H${x(3)}`, INK, "#fff")),
  drawing(
    ["....", ".aa.", "bbba"],
    line(`M${x(3) - 13} ${y(2)}a13 13 0 0 0 26 0a13 13 0 0 0-26 0`, "#fff", INK),
  ),
];
