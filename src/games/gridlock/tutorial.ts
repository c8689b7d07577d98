/*
 * Draws the three tutorial pictures as SVG text, each adding its own cars and arrows to the same
 * small car park.
 */
import { chevron, ground, markup, vehicle } from "./art";

/**
 * Doubling the paint and adding 1 gives a look whose nose points right or down.
 */
const facingForward = (h: number, n: number, l: number, p: number, paint: number) =>
  markup(vehicle({ h, n, l, p }, 2 * paint + 1, false));
const arrow = (d: string) =>
  `<path d="${d}" fill="none" stroke="var(--gl-hint)" stroke-width="5.4"/>`;

/** A car park of five by three with the red car in it. */
function drawing(...more: string[]): string {
  const lot = [
    ...ground({ rows: 3, cols: 5, walls: [] }, 1),
    vehicle({ h: 1, n: 2, l: 1, p: 0 }, 1, true),
  ];
  const chevrons = `<path class="gl-chev" d="${[222, 242, 262].map((x) => chevron(x, 1)).join("")}"/>`;
  return `<svg class="gl-tut" viewBox="0 0 200 110"><g transform="translate(12 14) scale(.65)">${lot.map(markup).join("")}${chevrons}${more.join("")}</g></svg>`;
}

/**
 * In the second picture the upright car blocks the red car's row and can only leave upwards, so
 * the car above it must slide left first.
 */
export const tutorial = () => [
  drawing(),
  drawing(
    facingForward(1, 2, 0, 3, 0),
    facingForward(0, 2, 3, 1, 1),
    arrow("M110 20H74m10-10-10 10 10 10"),
  ),
  drawing(
    `<rect class="gl-ghost" x="83" y="3" width="114" height="34" rx="13"/>`,
    facingForward(1, 3, 0, 0, 3),
    arrow("M130 20h34m-10-10 10 10-10 10"),
  ),
];
