/*
 * Builds three small SVG pictures as strings of markup. Each scene gets its grass from `field`,
 * then its roads and cars in painting order, and last its frame from `card`. The palette is always
 * the light one, even when the race itself is drawn in dark colours.
 */
import { about } from "./about";
import { LIGHT } from "./palette";

const GRASS = "#72B456";
const ROAD = "#62626A";
const [ME, BLUE, YELLOW] = LIGHT.cars;

/**
 * The inner svg keeps the outer coordinates but clips at its box, so a road may run past the edge:
 * one that ends at y 116 is cut at 114.
 */
const card = (scene: string): string => `
  <svg viewBox="0 0 200 120" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="120" rx="12" fill="${about.soft}"/>
    <svg x="6" y="6" width="188" height="108" viewBox="6 6 188 108">${scene}</svg>
  </svg>`;

const field = (scene: string): string =>
  `<rect x="6" y="6" width="188" height="108" rx="8" fill="${GRASS}"/>${scene}`;

/** Draws a car seen from above, rotated clockwise by `angle` degrees. */
const car = (color: string, x: number, y: number, angle = 0, more = ""): string => `
  <g transform="translate(${x} ${y}) rotate(${angle})" ${more}>
    <path d="M-6-6h0M6-6h0M-6 6h0M6 6h0" stroke="${LIGHT.tyre}" stroke-width="4" stroke-linecap="square"/>
    <rect x="-10" y="-5" width="20" height="10" rx="2.5" fill="${color}"/>
    <rect x="1.5" y="-3.4" width="4" height="6.8" rx="1" fill="${LIGHT.glass}"/>
  </g>`;

export function tutorialDrawings(): string[] {
  const halves = field(`
    <path d="M40 116V84Q40 36 88 36h24q48 0 48 48v32" fill="none" stroke="#F2EEE6" stroke-width="32"/>
    <path d="M40 116V84Q40 36 88 36h24q48 0 48 48v32" fill="none" stroke="${ROAD}" stroke-width="27"/>
    <path d="M100 6v108H14a8 8 0 0 1-8-8V14a8 8 0 0 1 8-8z" fill="#FFF" opacity=".32"/>
    <path d="M88 84H62m10-10L62 84l10 10M112 84h26m-10-10 10 10-10 10" fill="none" stroke="#FFF"
      stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>
    ${car(ME, 100, 36)}`);
  // A dash of length 0 with round caps is a dot as wide as the stroke, here 13 across and 15.6
  // apart.
  const verge = field(`
    <path d="M14 15h172" stroke="#28282E" stroke-width="13" stroke-linecap="round" stroke-dasharray="0 15.6"/>
    <path d="M14 15h172" stroke="#5C5C66" stroke-width="5" stroke-linecap="round" stroke-dasharray="0 15.6"/>
    <rect x="6" y="54" width="188" height="44" fill="${ROAD}"/>
    <path d="M6 54h188M6 98h188" stroke="#F2EEE6" stroke-width="5"/>
    <path d="M6 54h188M6 98h188" stroke="#D63C34" stroke-width="5" stroke-dasharray="10"/>
    ${car(ME, 62, 78)}${car(ME, 134, 44, -20, 'opacity=".45"')}`);
  // The second column of dashes starts 3.8 lower than the first, exactly one dash, so the dark
  // squares alternate into a chequered line across the 23 wide road.
  const loop = field(`
    <rect x="36" y="30" width="128" height="60" rx="30" fill="none" stroke="#F2EEE6" stroke-width="27"/>
    <rect x="36" y="30" width="128" height="60" rx="30" fill="none" stroke="${ROAD}" stroke-width="23"/>
    <path d="M114 78.5v23" stroke="#FFF" stroke-width="8"/>
    <path d="M112 78.5v19M116 82.3v19" stroke="#202020" stroke-width="4" stroke-dasharray="3.8"/>
    ${car(ME, 94, 93)}${car(BLUE, 66, 87)}${car(YELLOW, 100, 30, 180)}`);
  return [halves, verge, loop].map(card);
}
