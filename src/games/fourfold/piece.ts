import { DARK, HOLLOW, ROUND, TALL } from "./board";

// A piece is drawn in a view of 100 by 100, seen from above at a slant. The page, the tutorial and
// the share card all take these outlines.

const BASE = 76; // the height of the line on which it stands
export const OUTLINE = 2.5;

/** The page's colours of a piece, by the names that the style sheet gives them. */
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

const ell = (y: number, rx: number, ry: number) =>
  `M${50 - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

const rhombus = (y: number, rx: number, ry: number) =>
  `M${50 - rx} ${y}L50 ${y - ry} ${50 + rx} ${y} 50 ${y + ry}z`;

/** A closed path, the colour that fills it and the one around it. */
type Part = [path: string, fill: string, stroke: string];

/** The parts of a piece in the order of drawing. */
export function shapes(piece: number): Part[] {
  const { face, side, shade, edge, rim } = piece & DARK ? DARK_COLORS : LIGHT_COLORS;
  const top = BASE - (piece & TALL ? 38 : 12);
  const isRound = piece & ROUND;
  const parts: Part[] = isRound
    ? [
        [`M23 ${top}V${BASE}a27 11 0 0 0 54 0V${top}z`, side, edge],
        [ell(top, 27, 11), face, edge],
      ]
    : [
        [`M23 ${top}l27 12V${BASE + 12}L23 ${BASE}z`, side, edge],
        [`M77 ${top}l-27 12V${BASE + 12}L77 ${BASE}z`, shade, edge],
        [rhombus(top, 27, 12), face, edge],
      ];
  if (piece & HOLLOW) parts.push([isRound ? ell(top, 11, 4.5) : rhombus(top, 11, 5), shade, rim]);
  return parts;
}

/**
 * The markup of a piece. Its view is cut close around the tallest one, so that the traits can still
 * be told in a small slot. `place` gives attributes of its element.
 */
export function pieceSvg(piece: number, place = 'class="fo-piece" aria-hidden="true"'): string {
  const paths = shapes(piece).map(
    ([path, fill, stroke]) => `<path d="${path}" fill="var(${fill})" stroke="var(${stroke})"/>`,
  );
  return `<svg ${place} viewBox="16 23 68 68" stroke-width="${OUTLINE}" stroke-linejoin="round">${paths.join("")}</svg>`;
}
