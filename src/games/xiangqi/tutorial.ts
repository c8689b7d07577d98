/*
 * Composes three small SVG pictures as strings: the river between the two sides, a horse with a
 * piece in its way, and two generals facing each other on an open file. The helpers return pieces
 * of markup for one view box of 200 by 110, and later pieces cover earlier ones, so their order
 * matters.
 */
import { COLORS, characters, GLYPH, inkOf } from "./drawings";

const drawing = (parts: string) => `<svg viewBox="0 0 200 110" direction="ltr">${parts}</svg>`;

const PANEL = '<rect x="24" y="8" width="152" height="94" rx="8" style="fill:var(--xq-board)"/>';

/**
 * `more` is put into the tag as it stands, for extra attributes such as opacity or dashes.
 */
const lines = (d: string, more = "") =>
  `<path d="${d}" fill="none" style="stroke:var(--xq-line)" ${more}/>`;

const dashes = (d: string) =>
  `<path d="${d}" fill="none" stroke="${COLORS.red}" stroke-width="2.2" stroke-dasharray="4 3"/>`;

/** Seven files and five ranks. */
const grid = () =>
  PANEL +
  lines(
    [40, 60, 80, 100, 120, 140, 160].map((x) => `M${x} 23V87`).join("") +
      [23, 39, 55, 71, 87].map((y) => `M40 ${y}H160`).join(""),
  );

const disc = (letter: string, x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${COLORS.face}" stroke="${inkOf(letter)}" stroke-width="1.6"/>`;

/**
 * The character's size follows the disc: a radius of 14 gives 17.5.
 */
const piece = (letter: string, x: number, y: number, r: number) =>
  `${disc(letter, x, y, r)}<g fill="${inkOf(letter)}">${characters(GLYPH[letter], x, y, r * 1.25)}</g>`;

/**
 * The rectangle reaches from 40.5 to 159.5 across and from 39.5 to 70.5 down. It hides the inner
 * files and the middle rank there but leaves the lines at 40, 160, 39 and 71 around it.
 */
const river = () =>
  `${grid()}<rect x="40.5" y="39.5" width="119" height="31" style="fill:var(--xq-board)"/>` +
  `<g style="fill:var(--xq-line)">${characters("楚河", 100, 55, 17)}</g>` +
  lines("M80 23l40 16M120 23L80 39M80 71l40 16M120 71L80 87") +
  disc("k", 100, 23, 10) +
  disc("K", 100, 87, 10);

const blockedHorse = (leg: string) =>
  PANEL +
  lines("M48 22V84M79 22V84M48 22H79M48 53H79M48 84H79", 'opacity=".45"') +
  dashes("M79 84V53L51 25") +
  `<path d="M43 17l10 10m0-10L43 27" stroke="${COLORS.red}" stroke-width="2.6" stroke-linecap="round"/>` +
  lines("M93 53h19", 'stroke-dasharray="1 2.5" stroke-linecap="round"') +
  piece("n", 79, 84, 14) +
  piece("P", 79, 53, 11) +
  `<text x="116" y="57" font-size="13" font-weight="700" fill="${COLORS.black}">${leg}</text>`;

/**
 * The dashes start at 37 and end at 75, just where the discs' edges leave off.
 */
const facingGenerals = () =>
  grid() + dashes("M100 37V75") + piece("k", 100, 23, 12) + piece("K", 100, 87, 12);

export const drawings = (leg: string) => [
  drawing(river()),
  drawing(blockedHorse(leg)),
  drawing(facingGenerals()),
];
