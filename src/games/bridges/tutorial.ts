/*
 * Builds three small SVG pictures of islands and bridges as markup strings.
 */
import { Tavrin } from "../../core/tavrin";

const drawing = (bridges: string, ...islands: string[]): string =>
  `<svg viewBox="0 0 200 110" class="br-art"><path d="${bridges}"/>${islands.join("")}</svg>`;

const artIsland = (x: number, y: number, n: number, filled: boolean): string =>
  `<g class="${filled ? "br-done" : ""}"><circle cx="${x}" cy="${y}" r="14"/>` +
  `<text x="${x}" y="${y + 6}">${Tavrin.num(n)}</text></g>`;

/**
 * In the first picture one bridge completes the 1 but leaves the 3 open; in the second the 3 has
 * two bridges to the 2 and one to the 1.
 */
export const drawings = () => [
  drawing("M50 55H150", artIsland(50, 55, 1, true), artIsland(150, 55, 3, false)),
  drawing(
    "M50 75H150M50 84H150M150 80V26",
    artIsland(50, 80, 2, true),
    artIsland(150, 80, 3, true),
    artIsland(150, 26, 1, true),
  ),
  drawing(
    "M55 26H145V84H55z",
    ...[55, 145].flatMap((x) => [26, 84].map((y) => artIsland(x, y, 2, true))),
  ),
];
