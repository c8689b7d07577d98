/*
 * Builds the three pictures of the tutorial as SVG text. Each one is the same moon scene with a
 * ship in its own place and tilt, plus one extra layer: the touch zones, the landing readouts, or
 * fuel and wind. The colours come from the night palette, so the pictures look the same in both
 * themes.
 */
import { NIGHT } from "./palette";
import { SHIPS } from "./ships";

const { sky1, ground, rim, pad, lamp, flame, flameIn, good, text, zone } = NIGHT;

/**
 * The pad lies from x 76 to 124, so a ship at x 100 is right above its middle. `play` comes last
 * and is drawn over the ground.
 */
const scene = (play: string): string => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="110" rx="10" fill="${sky1}"/>
    <path d="M0 76L24 68L52 82L76 80H124L148 72L174 80L200 70V100q0 10-10 10H10q-10 0-10-10z" fill="${ground}"/>
    <path d="M0 76L24 68L52 82L76 80H124L148 72L174 80L200 70" fill="none" stroke="${rim}"/>
    <rect x="76" y="79" width="48" height="4" rx="2" fill="${pad}"/>
    <path d="M78 77h0M122 77h0" stroke="${lamp}" stroke-width="4" stroke-linecap="round"/>
    ${play}
  </svg>`;

/**
 * The pieces are in metres with y upwards, so the scale makes a metre 9 units and flips y. Feet at
 * -1.5 end up 13.5 below the centre: with y 64 they are at 77.5, just above the pad's top at 79. A
 * positive tilt leans the ship to the right.
 */
function ship(x: number, y: number, tilt: number): string {
  const pieces = SHIPS[0].map(
    ({ path, fill, stroke, width }) =>
      `<path d="${path}" fill="${fill ? NIGHT[fill] : "none"}" stroke="${stroke ? NIGHT[stroke] : "none"}" stroke-width="${width}"/>`,
  );
  // The flames come before the pieces, so the ship covers their upper ends.
  return `
    <g transform="translate(${x} ${y}) rotate(${tilt}) scale(9 -9)" stroke-linecap="round" stroke-linejoin="round">
      <path d="M-.45-1.15H.45L0-2.95z" fill="${flame}"/>
      <path d="M-.22-1.15H.22L0-2.15z" fill="${flameIn}"/>
      ${pieces.join("")}
    </g>`;
}

const ZONES = `
  <g fill="${zone}">
    <g opacity=".25">
      <rect x="12" y="87" width="30" height="18" rx="6"/>
      <rect x="50" y="87" width="30" height="18" rx="6"/>
      <rect x="120" y="87" width="64" height="18" rx="6"/>
    </g>
    <path d="M22 96l8-5v10zM70 96l-8-5v10zM152 102q-6-6 0-12q6 6 0 12z"/>
  </g>`;

const READOUTS = `
  <g fill="${good}" font-size="13" font-weight="700">
    <text x="12" y="22">↓ 1.2</text>
    <text x="12" y="39">∠ 3°</text>
  </g>`;

/**
 * The bar is filled for 17.6 of its 44 units, which shows a tank at 40%.
 */
const FUEL_AND_WIND = `
  <rect x="10" y="10" width="44" height="7" rx="3.5" fill="${zone}" opacity=".2"/>
  <rect x="10" y="10" width="17.6" height="7" rx="3.5" fill="${good}"/>
  <path d="M186 20H150m7-6l-7 6l7 6" fill="none" stroke="${text}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The order has to match the tutorial's texts, which the page numbers 1 to 3.
 */
export const tutorialDrawings = (): string[] =>
  [ship(100, 34, 20) + ZONES, ship(100, 64, 0) + READOUTS, ship(70, 40, -14) + FUEL_AND_WIND].map(
    scene,
  );
