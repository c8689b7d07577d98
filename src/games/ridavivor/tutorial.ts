/*
 * Makes three drawings as SVG text, with the same car and land in a box of 200 by 110 units. Each
 * joins the car, at its own place and tilt, to one overlay, and `scene` then wraps the result in
 * the landscape.
 */
import { about } from "./about";

/**
 * Left open on purpose: one use extends it down and round the corners to fill the soil, the other
 * strokes it alone as the grass.
 */
const LAND = "M0 88C40 86 70 80 100 78S165 76 200 62";

const scene = (play: string): string => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="110" rx="10" fill="#A9DCF2"/>
    <path d="${LAND}V100q0 10-10 10H10q-10 0-10-10z" fill="#9A6B45"/>
    <path d="${LAND}" fill="none" stroke="#3E9C3A" stroke-width="4"/>
    ${play}
  </svg>`;

/** The car, with the bottom of its wheels at y = 0. */
const car = (x: number, y: number, lift: number): string => `
  <g transform="translate(${x} ${y}) rotate(${-lift})">
    <path d="M-17-16q1-3 5-3H8l9 5q3 2 2 5l-1 2h-36z" fill="#D94F2B"/>
    <path d="M-9-19l3-13H6l4 12" fill="none" stroke="#4A505A" stroke-width="2" stroke-linejoin="round"/>
    <path d="M-2-18v-4" stroke="#3E9C6A" stroke-width="7" stroke-linecap="round"/>
    <circle cx="-1" cy="-28" r="4.5" fill="#E8B21A"/>
    <circle cx="-14" cy="-6" r="6" fill="#1A1A1C"/>
    <circle cx="14" cy="-6" r="6" fill="#1A1A1C"/>
    <path d="M-14-6h0M14-6h0" stroke="#B8BEC6" stroke-width="5" stroke-linecap="round"/>
  </g>`;

const PEDALS = `
  <g fill="#1F1A17">
    <g opacity=".25">
      <rect x="8" y="70" width="22" height="30" rx="6"/>
      <rect x="170" y="70" width="22" height="30" rx="6"/>
    </g>
    <path d="M14 58l10-6v12zM186 58l-10-6v12z"/>
  </g>`;

/**
 * The arrowhead's tip at (83, 12) sits on the end of the dashed arc at (84, 12), so the two must
 * be moved together.
 */
const TURN = `
  <g fill="none" stroke="${about.color}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round">
    <path d="M134 47A38 38 0 0 0 84 12" stroke-dasharray="5 6"/>
    <path d="M92 6l-9 6 8 8"/>
  </g>`;

const FUEL = `
  <rect x="10" y="10" width="70" height="9" rx="4.5" fill="#E9E2D6"/>
  <rect x="10" y="10" width="18" height="9" rx="4.5" fill="#D8382C"/>
  <g transform="translate(146 62) rotate(-6)">
    <rect x="1" y="-13" width="6" height="6" rx="1.5" fill="#8E231B"/>
    <rect x="-8" y="-9" width="17" height="21" rx="3" fill="#D8382C"/>
    <path d="M-4-3l9 10m0-10l-9 10" stroke="#FFF" stroke-width="2.2" stroke-linecap="round"/>
  </g>`;

/**
 * The land is at y = 78 where x = 100 and its line is 4 thick, so a car at 76 stands on the grass
 * and one at 56 is in the air.
 */
export const tutorialDrawings = (): string[] =>
  [car(100, 76, 4) + PEDALS, car(100, 56, 30) + TURN, car(46, 82, 6) + FUEL].map(scene);
