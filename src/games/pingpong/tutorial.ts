/*
 * Builds the tutorial's three drawings as SVG text. Small helpers return single shapes, and
 * `table` puts each group of them on top of a table with the player's paddle. The day colours are
 * used whatever the theme.
 */
import { DAY, HANDLE } from "./palette";

/** The table is drawn sideways, with the player's end on the left. */
const table = (play: string): string => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="110" rx="10" fill="${DAY.table}"/>
    <rect x="4" y="4" width="192" height="102" rx="7" fill="none" stroke="#FFF" stroke-width="2"/>
    <path d="M100 4V106" stroke="#FFF" stroke-width="4"/>
    ${paddle(14, 38, DAY.p0, -6)}${play}
  </svg>`;

/**
 * `handle` is the handle's offset from the blade's left edge: -6 puts it to the left of the blade,
 * 8 to the right.
 */
const paddle = (x: number, y: number, color: string, handle: number): string => `
  <rect x="${x + handle}" y="${y + 15}" width="6" height="4" fill="${HANDLE}"/>
  <rect x="${x}" y="${y}" width="8" height="34" rx="4" fill="${color}"/>`;

const ball = (x: number, y: number, radius: number): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${DAY.ball}"/>`;

/**
 * Passing "none" for `dashes` gives a solid line.
 */
const trail = (path: string, color = DAY.ball, dashes = "4 4"): string =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="2" stroke-dasharray="${dashes}"/>`;

export const tutorialDrawings = (): string[] =>
  [
    paddle(178, 60, DAY.p1, 8) + trail("M28 56L144 32") + ball(150, 30, 6),
    `${trail("M40 30V80", "#FFF")}<circle cx="50" cy="70" r="9" fill="#FFF" opacity=".5"/>`,
    trail("M28 55H110", DAY.ball, "none") + trail("M30 42L100 14M30 68L100 96") + ball(28, 55, 5),
  ].map(table);
