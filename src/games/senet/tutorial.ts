/*
 * Draws the three tutorial pictures as SVG text: the path with the opening setup, a throw of the
 * sticks, and a move past the special squares. Small helpers each return a fragment, and drawing
 * joins them in a 200 by 90 box. Their order matters, since later fragments cover earlier ones.
 */
import { Tavrin } from "../../core/tavrin";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { GLYPHS, LIGHT, placeOf, SHAPES } from "./drawings";
import { HAPPY, N, PIECES, WATER } from "./rules";
import type { Text } from "./sayings";

const SQUARE = 17;
const ALL = Array.from({ length: N }, (_, square) => square);
const ROUND = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

const drawing = (...parts: string[]) =>
  `<svg viewBox="0 0 200 90" direction="ltr">${parts.join("")}</svg>`;

function middle(square: number): string {
  const { line, along } = placeOf(square);
  return `${23.5 + SQUARE * along} ${28 + SQUARE * line}`;
}

const on = (square: number, parts: string) =>
  `<g transform="translate(${middle(square)})">${parts}</g>`;

/**
 * Halving and then shifting by 6 puts a glyph's point (12, 12) on the middle of the tile. A square
 * without a glyph gets an empty path, which draws nothing.
 */
function tile(square: number, fill: string = LIGHT[GLYPHS[square] ? "sq-sp" : "sq"]): string {
  const glyph = `<path transform="translate(-6 -6) scale(.5)" d="${GLYPHS[square] ?? ""}" stroke="${LIGHT.glyph}" stroke-width="2" ${ROUND}/>`;
  return on(
    square,
    `<rect x="-7.9" y="-7.9" width="15.8" height="15.8" rx="2" fill="${fill}"/>${glyph}`,
  );
}

const board = () =>
  `<rect x="12" y="16.5" width="176" height="57" rx="5" fill="${LIGHT.frame}"/>` +
  ALL.map((square) => tile(square)).join("");

function piece(square: number, side: number): string {
  const [fill, edge] = side === 0 ? [LIGHT.p0, LIGHT["p0-edge"]] : [LIGHT.p1, LIGHT["p1-edge"]];
  return on(
    square,
    `<path transform="translate(-7 -7) scale(.35)" d="${SHAPES[side].outline}" fill="${fill}" stroke="${edge}" stroke-width="2.5"/>`,
  );
}

const route = (line: string) =>
  `<path d="${line}" stroke="${about.color}" stroke-width="1.8" ${ROUND}/>`;

/**
 * Even sticks get the bands of the marked side, so of sticks 0 to 3 two are marked, matching the
 * "= 2" beside them.
 */
function stick(k: number): string {
  const x = 34 + 22 * k;
  const bands =
    k % 2
      ? ""
      : `<path d="M${x} 27h14M${x} 39h14M${x} 51h14M${x} 63h14" stroke="${LIGHT.p1}" stroke-width="5"/>`;
  return `<rect x="${x}" y="10" width="14" height="70" rx="7" fill="${LIGHT.sq}" stroke="${LIGHT.glyph}" stroke-width="1.5"/>${bands}`;
}

/**
 * The first route runs through all the squares in order, then 17 units further, one square's
 * width, to an arrowhead. The ten pieces alternate as in a new game.
 */
const drawings = () => [
  drawing(
    board(),
    route(`M${ALL.map(middle).join("L")}h17m-4-4l4 4l-4 4`),
    ...ALL.slice(0, 2 * PIECES).map((square) => piece(square, square % 2)),
  ),
  drawing(
    ...[0, 1, 2, 3].map(stick),
    `<text x="128" y="55" font-size="28" font-weight="800" fill="currentColor">= ${Tavrin.num(2)}</text>`,
  ),
  drawing(
    board(),
    tile(WATER, "#7FB8DC"),
    piece(12, 0),
    piece(15, 1),
    piece(HAPPY, 0),
    route("M140 36Q117 14 94 35m.5-6l-.5 6l6-.5"),
  ),
];

/**
 * Hands over the function itself, so the pictures are built only when it is called.
 */
export const tutorial = (t: Text) => tutorialPages(t, [1, 2, 3], drawings);
