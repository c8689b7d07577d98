/*
 * Draws the tutorial's pictures as SVG text: a small dartboard, built from discs and rings, with
 * extra shapes that show one idea on top. Nothing is built until drawings() is called.
 */
import { Tavrin } from "../../core/tavrin";
import { BOARD_COLORS, SEAT_COLORS } from "./art";

const disc = (r: number, color: string) => `<circle r="${r}" fill="${color}"/>`;

/** A ring of twenty beds in alternating colours, starting with `first` at the top. */
const beds = (r: number, first: string, second: string) => `
  ${disc(r, second)}
  <circle r="${r / 2}" fill="none" stroke="${first}" stroke-width="${r}" pathLength="20"
    stroke-dasharray="1" transform="rotate(-99)"/>`;

/**
 * `x` counts from the board's centre: in a board at 60 the text is centred at 172, right of the
 * rim, which ends at 117.
 */
const words = (y: number, size: number, text: string) =>
  `<text x="112" y="${y}" font-size="${size}" font-weight="800" text-anchor="middle"
    fill="currentColor">${Tavrin.num(text)}</text>`;

/**
 * Larger discs come first and smaller ones cover them. What stays visible of the coloured rings is
 * the doubles from 45 to 50 and the triples from 27 to 32.
 */
function board(x: number, more: string): string {
  const { surround, dark, light, red, green } = BOARD_COLORS;
  return `
  <svg viewBox="0 0 220 120" width="100%" style="direction: ltr" aria-hidden="true">
    <g transform="translate(${x} 60)">
      ${disc(57, surround)}${beds(50, red, green)}${beds(45, dark, light)}
      ${beds(32, red, green)}${beds(27, dark, light)}${disc(7, green)}${disc(3.2, red)}${more}
    </g>
  </svg>`;
}

/**
 * The shapes fit the measures above: the wedge spans 9 degrees to either side of the top, which is
 * one bed of twenty, and the last dart at 47.5 lies in the middle of the doubles.
 */
export const drawings = (): string[] => [
  board(
    110,
    `<g fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round">
      <circle cy="-30" r="8" fill="#0005"/><path d="M0-42v7m0 10v7M-12-30h7m10 0h7"/>
      <path d="M0-13v22" stroke-dasharray="2 4"/>
      <path d="M-11 58V24a11 11 0 0 1 22 0v34" fill="#F2C9A5" opacity=".85"/>
    </g>`,
  ),
  board(
    60,
    `<path d="M0 0-7.8-49.4a50 50 0 0 1 15.6 0z" fill="#FFE06655" stroke="#FFE066" stroke-width="1.5"/>
    ${words(-6, 17, "T20 = 60")}${words(20, 17, "D20 = 40")}`,
  ),
  board(
    60,
    `<circle cy="-47.5" r="5" fill="${SEAT_COLORS[0]}" stroke="#fff" stroke-width="1.5"/>
    ${words(20, 60, "0")}`,
  ),
];
