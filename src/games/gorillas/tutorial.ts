/*
 * Builds the tutorial's three pictures as SVG text. Each lays its own strokes over the same small
 * city, in a box of 220 by 110.
 */
import { DAY } from "./art";

/**
 * The y of each roof, so a smaller number is a taller building.
 */
const ROOFS = [66, 78, 56, 84, 72];

/**
 * Buildings are 40 wide and start every 42: the second spans 48 to 88. The dashed strokes make the
 * windows.
 */
const building = (roof: number, i: number) => `
  <path d="M${6 + 42 * i} ${roof}h40V110h-40z" fill="${DAY.buildings[i % 3]}"/>
  <path d="M${15 + 42 * i} ${roof + 6}V106m11 0V${roof + 10}m11-4V106" stroke="${DAY.lit}"
    stroke-width="4" stroke-dasharray="5 6"/>`;

/**
 * The origin is at the feet, so a roof's y places it; x 26 and 194 are the middles of the outer
 * buildings.
 */
const gorilla = (x: number, y: number) => `
  <g transform="translate(${x} ${y}) scale(.8)" fill="${DAY.fur}">
    <rect x="-9" y="-20" width="18" height="16" rx="6"/><circle cy="-24" r="7"/>
    <path d="M-9-16l-3 10M9-16l3 10M-6-7v4.5M6-7v4.5" stroke="${DAY.fur}" stroke-width="5"
      stroke-linecap="round"/>
    <ellipse cy="-22" rx="4" ry="3.2" fill="#F4E3C9"/>
    <path d="M-4-25.5h8" stroke="${DAY.brow}" stroke-width="2.5"/>
  </g>`;

const city = (play: string) => `
  <svg viewBox="0 0 220 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="220" height="110" rx="10" fill="${DAY.sky[0]}"/>
    ${ROOFS.map(building).join("")}${gorilla(26, ROOFS[0])}${gorilla(194, ROOFS[4])}
    <g fill="none" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round">${play}</g>
  </svg>`;

/**
 * In the order of the tutorial's pages: a flight, an aim, and the wind.
 */
export const drawings = (): string[] => [
  city(`<path d="M34 36Q110-22 188 42" stroke="#FFE14D" stroke-dasharray="4 6"/>`),
  city(`<path d="M33 37 54 16" stroke="${DAY.fur}"/><circle cx="54" cy="16" r="3.5" fill="${DAY.fur}"/>
    <text x="62" y="19" font-size="12" font-weight="800" fill="#1F1A17">45° · 60</text>
    <path d="M163 22 145 40" stroke="#fff" stroke-dasharray="2 5"/>
    <circle cx="140" cy="45" r="7" stroke="#fff"/>`),
  city(`<rect x="70" y="86" width="80" height="18" rx="9" fill="#fff"/>
    <path d="M90 95h40m-6-5 6 5-6 5" stroke="#1F1A17"/>`),
];
