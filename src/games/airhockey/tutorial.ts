/*
 * Builds the three tutorial pictures as SVG strings. Small helpers draw mallets, the puck and
 * dashed paths, and each finished scene is then set into the same sideways table of 200 by 110.
 */
import { NEON } from "./art";

const [YOU, RIVAL] = NEON;
const PUCK = "#F4F7FF";

/** The boards around one half, with a gap for the goal. */
const half = (end: number, color: string): string =>
  `<path d="M100 4H${end}V35M${end} 75V106H100" fill="none" stroke="${color}" stroke-width="3"/>`;

/** The table drawn sideways, with the player's end on the left. */
const table = (play: string): string => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="110" rx="10" fill="#0B1030"/>
    <path d="M100 4V106" stroke="rgba(140,160,255,.4)" stroke-width="2"/>
    ${half(6, YOU)}${half(194, RIVAL)}
    ${play}
  </svg>`;

const mallet = (x: number, y: number, color: string): string => `
  <circle cx="${x}" cy="${y}" r="12" fill="none" stroke="${color}" stroke-width="3"/>
  <circle cx="${x}" cy="${y}" r="4" fill="${color}"/>`;

const puck = (x: number, y: number): string => `<circle cx="${x}" cy="${y}" r="6" fill="${PUCK}"/>`;

const way = (path: string): string =>
  `<path d="${path}" fill="none" stroke="${PUCK}" stroke-width="2" stroke-dasharray="4 4"/>`;

export function drawings(): string[] {
  // The dashes run from edge to edge: they start at x = 54, just outside the mallet (40 + 12), and
  // end at 114, where the puck begins (120 - 6).
  const shot = mallet(40, 55, YOU) + mallet(165, 40, RIVAL) + puck(120, 70) + way("M54 58L114 70");
  const drag = `${mallet(50, 60, YOU)}
    <path d="M30 80Q50 40 70 76" fill="none" stroke="#FFF" stroke-width="1.5" stroke-dasharray="3 4"/>
    <circle cx="70" cy="76" r="9" fill="rgba(255,255,255,.5)"/>`;
  // The path turns at y = 8, just short of the board at y = 4, and ends at y = 60, within the
  // goal's gap from 35 to 75.
  const bank =
    mallet(40, 80, YOU) + puck(60, 72) + way("M60 72L120 8L190 60") + mallet(160, 70, RIVAL);
  return [shot, drag, bank].map(table);
}
