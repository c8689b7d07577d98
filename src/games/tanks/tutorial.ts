/*
 * Builds three small SVG scenes as markup strings. Each puts its own overlay on the same field
 * with two tanks: an arc ending in a blast, an aiming line with its numbers, and a bar with arrows
 * and dots.
 */
import { about } from "./about";
import { DAY } from "./art";

/**
 * The origin is the foot of the tank. Seat 1 is mirrored, so its barrel ends at 190 - 11 = 179
 * instead of 201.
 */
const tank = (seat: number, x: number, y: number) => `
  <g transform="translate(${x} ${y}) scale(${seat ? -1 : 1} 1)" fill="${DAY.tanks[seat]}">
    <path d="M0-10l11-11" stroke="${DAY.tanks[seat]}" stroke-width="4" stroke-linecap="round"/>
    <circle cy="-10" r="7"/><rect x="-13" y="-10" width="26" height="8" rx="4"/>
    <rect x="-14" y="-4" width="28" height="5" rx="2.5" fill="#0007"/>
  </g>`;

const field = (play: string) => `
  <svg viewBox="0 0 220 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="220" height="110" rx="10" fill="${DAY.sky[0]}"/>
    <path d="M0 86h45c30 0 35-28 65-28s35 30 65 30h45v12a10 10 0 0 1-10 10H10a10 10 0 0 1-10-10z"
      fill="${DAY.earth[0]}"/>
    ${tank(0, 30, 86)}${tank(1, 190, 88)}
    <g stroke-width="2.5" stroke-linecap="round">${play}</g>
  </svg>`;

/**
 * The overlays inherit round line caps, which turn the zero-length strokes in the last one into
 * dots.
 */
export const drawings = (): string[] => [
  field(`<path d="M46 59Q116-30 180 66" fill="none" stroke="#1F1A17" stroke-dasharray="1 6"/>
    <circle cx="183" cy="72" r="15" fill="#FFC440B0"/><circle cx="183" cy="72" r="8" fill="#E85A28"/>`),
  field(`<path d="M45 61 74 32" stroke="${about.color}"/>
    <circle cx="74" cy="32" r="4" fill="${about.color}"/>
    <text x="82" y="29" font-size="13" font-weight="800" fill="#1F1A17">45° · 60</text>`),
  field(`<rect x="55" y="12" width="110" height="26" rx="13" fill="#fff"/>
    <path d="M76 19v12l-10-6zm68 0v12l10-6z" fill="#1F1A17"/>
    <path d="M94 25h0m16 0h0m16 0h0" stroke="${about.color}" stroke-width="8"/>`),
];
