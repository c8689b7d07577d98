/*
 * Draws three small pictures as SVG strings: a filled box, a cell with notes, and a light bulb
 * with a number badge. They share a 200 by 110 view and take most colours from CSS variables, so
 * they follow the theme of the page that shows them.
 */
import { Tavrin } from "../../core/tavrin";

/**
 * `x` and `y` mark the middle of the number. `look` is inserted as raw attributes, so it must be
 * valid markup.
 */
const digit = (x: number, y: number, value: number, size: number, look: string) =>
  `<text x="${x}" y="${y}" text-anchor="middle" dominant-baseline="central" font-size="${size}" ${look}>${Tavrin.num(value)}</text>`;

function boxDrawing(): string {
  const ink = 'fill="var(--game)" font-weight="800"';
  // The box is 96 wide from x = 52, so cells are 32 wide: lines fall at 84 and 116, and digits are
  // centred at 68, 100 and 132.
  return `<svg viewBox="0 0 200 110">
    <g fill="none" stroke="var(--game)" stroke-width="2" opacity=".45"><path d="M84 7v96M116 7v96M52 39h96M52 71h96"/></g>
    <rect x="52" y="7" width="96" height="96" rx="14" fill="none" stroke="var(--game)" stroke-width="4"/>
    ${digit(68, 23, 5, 22, ink)}${digit(100, 55, 7, 22, ink)}${digit(132, 87, 2, 22, ink)}
  </svg>`;
}

function notesDrawing(): string {
  const ink = 'fill="var(--c-text-dim)" font-weight="700"';
  // SVG paints in document order, so the badge comes last to cover the cell's corner.
  return `<svg viewBox="0 0 200 110">
    <rect x="56" y="9" width="88" height="88" rx="16" fill="var(--c-surface-2)" stroke="var(--c-line)" stroke-width="3"/>
    ${digit(74, 28, 1, 18, ink)}${digit(126, 28, 3, 18, ink)}${digit(126, 53, 6, 18, ink)}${digit(74, 79, 9, 18, ink)}
    <circle cx="140" cy="90" r="15" fill="var(--game)" stroke="var(--c-surface)" stroke-width="4"/>
    <path d="M133 90l5 5 9-10" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`;
}

function hintDrawing(): string {
  return `<svg viewBox="0 0 200 110">
    <circle cx="100" cy="55" r="48" fill="var(--c-warn-soft)"/>
    <g fill="none" stroke="var(--c-gold)" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round">
      <path d="M88 72c0-9-11-13-11-27a23 23 0 0 1 46 0c0 14-11 18-11 27z"/>
      <path d="M90 81h20M94 89h12"/>
    </g>
    <circle cx="138" cy="86" r="17" fill="var(--c-gold)" stroke="var(--c-surface)" stroke-width="4"/>
    ${digit(138, 86.5, 10, 15, 'fill="#201410" font-weight="800"')}
  </svg>`;
}

/**
 * A function, so the numbers are formatted at each call and not on import.
 */
export const drawings = () => [boxDrawing(), notesDrawing(), hintDrawing()];
