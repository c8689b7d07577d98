/**
 * Draws the three pictures of the tutorial as SVG strings: small helpers return path markup, and
 * `drawing` lays it over a row of six tiles. Later shapes cover earlier ones.
 */
const GAME = "var(--game)";
const GOOD = "var(--c-good)";
const BAD = "var(--c-bad)";

const stroke = (d: string, color: string, width: number, more = "") =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" ${more}/>`;
const head = (d: string, color: string) =>
  `<path d="${d}z" fill="${color}" stroke="${color}" stroke-width="2" stroke-linejoin="round"/>`;
const arrow = (from: number, to: number, color: string) =>
  stroke(`M${from} 53H${to}`, color, 9) + head(`M${to} 42l10 11-10 11`, color);
/**
 * With round caps, a dash of 1 shows as a dot, one every 9 units.
 */
const dots = (from: number, to: number, color: string) =>
  stroke(`M${from} 53H${to}`, color, 4, 'stroke-dasharray="1 8"');

function drawing(...shapes: string[]): string {
  // The centres are 30 apart from 12 + 13 = 25 on, at a height of 53, so an arrow from 25 to 85
  // starts on the first tile and reaches the third.
  const cell = (i: number) =>
    `<rect x="${12 + 30 * i}" y="40" width="26" height="26" rx="5" fill="var(--c-surface-3)"/>`;
  return `<svg viewBox="0 0 200 110">${[0, 1, 2, 3, 4, 5].map(cell).join("")}${shapes.join("")}</svg>`;
}

export const tutorial = () => [
  drawing(arrow(25, 85, GAME), dots(110, 178, GOOD)),
  drawing(
    arrow(25, 55, BAD),
    stroke("M145 30V80", GAME, 9),
    head("M134 30l11-10 11 10", GAME),
    dots(80, 132, BAD),
  ),
  drawing(
    stroke("M115 53H145", GOOD, 24, 'opacity=".35"'),
    arrow(115, 145, GAME),
    arrow(25, 85, GAME),
  ),
];
