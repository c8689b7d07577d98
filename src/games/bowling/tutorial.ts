/*
 * Builds the tutorial's three drawings as SVG strings. Small helpers return fragments for a pin, a
 * ball and a dashed path, and `lane` sets them into a shared background, so the drawings differ
 * only in what is passed as `play`.
 */
import { BALL_COLORS, LANE } from "./art";

/**
 * The point (x, y) is the middle of the pin's foot, and `turn` tilts the pin around it.
 */
const pin = (x: number, y: number, turn = 0) => `
  <g transform="translate(${x} ${y}) rotate(${turn})">
    <path d="M-2.5 0c-2-6-1-9 1-12c0-2-2-7 1.5-7s1.5 5 1.5 7c2 3 3 6 1 12z" fill="#FAF8F4"
      stroke="#0004" stroke-width=".6"/>
    <path d="M-1.7-12.5h3.4" stroke="${LANE.stripe}" stroke-width="1.6"/>
  </g>`;

const ball = (x: number, y: number, r: number) => `
  <circle cx="${x}" cy="${y}" r="${r}" fill="${BALL_COLORS[0]}"/>
  <circle cx="${x - r / 3}" cy="${y - r / 3}" r="${r / 4}" fill="#fff8"/>`;

const way = (path: string) => `<path d="${path}" stroke="#fff" stroke-dasharray="3 5"/>`;

/**
 * Pins are listed from the back row to the front, so nearer ones overlap those behind. The group
 * around `play` turns filling off for bare paths; balls set their own fill.
 */
const lane = (play: string) => `
  <svg viewBox="0 0 220 120" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="220" height="120" rx="10" fill="${LANE.back}"/>
    <path d="M52 120 78 20h64l26 100z" fill="${LANE.gutter}"/>
    <path d="M66 120 86 20h48l20 100z" fill="${LANE.wood}"/>
    ${pin(96, 26)}${pin(110, 26)}${pin(124, 26)}${pin(103, 30)}${pin(117, 30)}${pin(110, 35)}
    <g fill="none" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${play}</g>
  </svg>`;

export const drawings = (): string[] => [
  lane(`${way("M119 92 113 42")}${ball(120, 105, 10)}
    <path d="M182 104q12-30 0-60m-4 11 4-11 10 6" stroke="#FFC94A" stroke-width="3.5"/>`),
  lane(`<path d="M66 120 77 65h66l11 55z" fill="#fff5"/>
    ${way("M133 94q-1-42-17-54")}${ball(133, 105, 10)}`),
  lane(`${way("M133 114q-1-50-12-66")}${ball(117, 35, 7)}
    <path d="M90 20 78 10m52 10 12-10" stroke="${LANE.stripe}" stroke-width="3"/>`),
];
