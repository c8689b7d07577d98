import { isRed } from "./board";
import { OUTLINES } from "./outlines";

export const COLORS = { face: "#FBF1DC", red: "#A6231B", black: "#23262B" };

/** The side of the square that an outline fills. */
export const EM = 500;

export const GLYPH: Record<string, string> = {
  K: "帥",
  A: "仕",
  B: "相",
  N: "傌",
  R: "俥",
  C: "炮",
  P: "兵",
  k: "將",
  a: "士",
  b: "象",
  n: "馬",
  r: "車",
  c: "砲",
  p: "卒",
};

export const inkOf = (letter: string) => (isRed(letter) ? COLORS.red : COLORS.black);

/** Characters side by side, centred on x, y. `size` is the size of each. */
export const characters = (text: string, x: number, y: number, size: number): string =>
  Array.from(text, (character, i) => {
    const middle = x + (i - (text.length - 1) / 2) * size * 1.14;
    const place = `translate(${middle} ${y}) scale(${size / EM})`;
    return `<path transform="${place}" d="${OUTLINES[character]}"/>`;
  }).join("");

/** A piece's character as an SVG picture, in the surrounding text colour. */
export const glyphSvg = (letter: string): string =>
  `<svg class="xq-glyph" viewBox="0 0 1 1">${characters(GLYPH[letter], 0.5, 0.5, 1)}</svg>`;

/** The lines, the palaces and the river; one unit is one cell. */
export function linesSvg(): string {
  const ranks = [1, 2, 3, 4, 5, 6, 7, 8].map((y) => `M0 ${y}H8`).join("");
  const files = [1, 2, 3, 4, 5, 6, 7].map((x) => `M${x} 0V4M${x} 5V9`).join("");
  const palaces = "M3 0L5 2M5 0L3 2M3 7L5 9M5 7L3 9";
  return (
    '<svg class="xq-lines" viewBox="0 0 8 9" preserveAspectRatio="none">' +
    `<path class="xq-line" stroke-width="1.3" d="${ranks}${files}${palaces}"/>` +
    '<path class="xq-line" stroke-width="2.2" d="M0 0H8V9H0z"/>' +
    `<g opacity=".55">${characters("楚河", 2, 4.5, 0.62)}${characters("漢界", 6, 4.5, 0.62)}</g></svg>`
  );
}
