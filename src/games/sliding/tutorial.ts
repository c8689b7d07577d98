/*
 * Builds the two tutorial pictures as SVG strings: the solved tray, then the same tray one move
 * earlier with an arrow beside it.
 */
import { Tavrin } from "../../core/tavrin";

const ARROW = `<path d="M170 73H148m8-7-8 7 8 7" fill="none" stroke="var(--c-accent)" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"/>`;

function drawing(tiles: number[], more = ""): string {
  // Tile 0 is the gap and draws nothing. Cell 5 is column 2, row 1, so its tile starts at x 115.4,
  // y 34.7.
  const shapes = tiles.map((tile, cell) => {
    if (!tile) return "";
    return `<g transform="translate(${62 + 26.7 * (cell % 3)} ${8 + 26.7 * Math.floor(cell / 3)})">
      <rect width="23.5" height="23.5" rx="4" fill="var(--sp-tile)" stroke="var(--sp-tile-edge)"/>
      <text x="11.75" y="16.5" text-anchor="middle" font-size="13" font-weight="800" fill="var(--sp-ink)">${Tavrin.num(tile)}</text></g>`;
  });
  const tray = `<rect x="58" y="4" width="84" height="84" rx="8" fill="var(--sp-tray)"/>`;
  return `<svg viewBox="0 0 200 92" direction="ltr">${tray}${shapes.join("")}${more}</svg>`;
}

export const tutorial = () => [
  drawing([1, 2, 3, 4, 5, 6, 7, 8, 0]),
  drawing([1, 2, 3, 4, 5, 6, 7, 0, 8], ARROW),
];
