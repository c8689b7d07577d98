import { DARK, HOLLOW, ROUND, TALL } from "./board";

// The outlines of pieces, seen at an angle from above, on an area of 100 by 100. The page, the tutorial
// and the share card all use them.

const BASE = 76; // y of the piece's base
export const OUTLINE = 2.5;

/** The colours of a piece, as custom properties of the style sheet. */
const LIGHT_COLORS = {
  face: "--ff-lf",
  side: "--ff-ls",
  shade: "--ff-lh",
  edge: "--ff-le",
  rim: "--ff-le",
};
const DARK_COLORS = {
  face: "--ff-d",
  side: "--ff-ds",
  shade: "--ff-dh",
  edge: "--ff-de",
  rim: "--ff-dr",
};

const ellipse = (y: number, rx: number, ry: number) =>
  `M${50 - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

const rhombus = (y: number, rx: number, ry: number) =>
  `M${50 - rx} ${y}L50 ${y - ry} ${50 + rx} ${y} 50 ${y + ry}z`;

/** A closed path with its fill and stroke colours. */
type Part = [path: string, fill: string, stroke: string];

/** The parts of a piece, in drawing order. */
export function shapes(piece: number): Part[] {
  const { face, side, shade, edge, rim } = piece & DARK ? DARK_COLORS : LIGHT_COLORS;
  const top = BASE - (piece & TALL ? 38 : 12);
  const isRound = piece & ROUND;
  const parts: Part[] = isRound
    ? [
        [`M23 ${top}V${BASE}a27 11 0 0 0 54 0V${top}z`, side, edge],
        [ellipse(top, 27, 11), face, edge],
      ]
    : [
        [`M23 ${top}l27 12V${BASE + 12}L23 ${BASE}z`, side, edge],
        [`M77 ${top}l-27 12V${BASE + 12}L77 ${BASE}z`, shade, edge],
        [rhombus(top, 27, 12), face, edge],
      ];
  if (piece & HOLLOW) {
    parts.push([isRound ? ellipse(top, 11, 4.5) : rhombus(top, 11, 5), shade, rim]);
  }
  return parts;
}

/**
 * The SVG of a piece. The view box fits closely around the tallest piece, so that the traits can be
 * seen even in a small slot. `attributes` are added to the element.
 */
export function pieceSvg(
  piece: number,
  attributes = 'class="fo-piece" aria-hidden="true"',
): string {
  const paths = shapes(piece).map(
    ([path, fill, stroke]) => `<path d="${path}" fill="var(${fill})" stroke="var(${stroke})"/>`,
  );
  return `<svg ${attributes} viewBox="16 23 68 68" stroke-width="${OUTLINE}" stroke-linejoin="round">${paths.join("")}</svg>`;
}
