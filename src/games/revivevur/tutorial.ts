/*
 * Draws the three tutorial pages as SVG text. `regions` lays out a row of hexagons with their
 * dice, `attack` and `figure` add what a page explains, and `drawing` wraps the parts in one
 * picture. Parts are painted in the order given, so an overlay has to follow the regions it
 * covers.
 */
import { Tavrin } from "../../core/tavrin";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { pwin } from "./odds";
import type { Text } from "./sayings";

const INK = "#1E2430";
/**
 * The orange fill refers to a pattern that `drawing` defines, so these regions need to be placed
 * inside a `drawing`.
 */
const SIDES = {
  blue: { fill: "#BFD5F5", strong: "#2563C9" },
  orange: { fill: "url(#dl-stripes)", strong: "#C8610F" },
};
type Side = keyof typeof SIDES;

const drawing = (...parts: string[]) => `
  <svg viewBox="16 0 168 108" width="100%" style="direction: ltr" aria-hidden="true">
    <pattern id="dl-stripes" width="8" height="8" patternUnits="userSpaceOnUse" patternTransform="rotate(-45)">
      <path d="M0 0h8v8H0z" fill="#F6D2AE"/>
      <path d="M0 0h8v2.5H0z" fill="${INK}" opacity=".2"/>
    </pattern>
    ${parts.join("")}
  </svg>`;

/**
 * The path starts at the top corner and is 52 wide and 60 high, from y = 25 to 85.
 */
const hexagon = (x: number) => `M${x} 25l26 15v30l-26 15l-26-15v-30z`;

const figure = (x: number, y: number, text: string, size = 13, color = INK) =>
  `<text x="${x}" y="${y}" fill="${color}" font-size="${size}" font-weight="800" text-anchor="middle">${text}</text>`;

/** A stack of dice; x, y is the lowest corner of the bottom one. */
function stack(x: number, y: number, dice: number, { strong }: { strong: string }): string {
  // Each die adds 7 to the height: four dice standing at y = 62 have their top at 34.
  const top = y - 7 * dice;
  const each = Array.from({ length: dice }, (_, k) => y - 7 * k);
  // Lines of zero length become round dots through the round line caps.
  const pips = each.map((foot) => `M${x - 3} ${foot - 5.2}h0M${x + 3} ${foot - 5.2}h0`);
  const seams = each.map((foot) => `M${x - 6} ${foot - 3.5}l6 3.5l6-3.5`);
  return `
    <path d="M${x} ${y}l-6-3.5V${top - 3.5}h12V${y - 3.5}z" fill="${strong}"/>
    <path d="M${x} ${y}l6-3.5V${top - 3.5}l-6 3.5z" opacity=".25"/>
    <path d="M${x} ${top}l6-3.5l-6-3.5l-6 3.5z" fill="#FFF"/>
    <path d="${pips.join("")}" stroke="#FFF" stroke-width="2" stroke-linecap="round"/>
    <path d="${seams.join("")}M${x} ${top}l6-3.5V${y - 3.5}M${x} ${top}l-6-3.5V${y - 3.5}M${x - 6} ${top - 3.5}l6-3.5l6 3.5"
      fill="none" stroke="${INK}" stroke-width=".9" stroke-linejoin="round"/>
    <ellipse cx="${x}" cy="${top - 3.5}" rx="1.8" ry="1.1" fill="${strong}"/>`;
}

/** The regions of a drawing from left to right, each with its side and dice. */
const regions = (...all: [side: Side, dice: number][]) =>
  all
    .map(([side, dice], i) => {
      // The step equals a hexagon's width, so the centres 48, 100 and 152 make neighbours share an
      // edge.
      const x = 48 + 52 * i;
      const { fill, strong } = SIDES[side];
      // Five dice become one at the back right and four at the front left. The back pile comes
      // first so that the front one covers it.
      const dicePiles =
        dice > 4
          ? stack(x + 6.5, 60, dice - 4, SIDES[side]) + stack(x - 6.5, 62, 4, SIDES[side])
          : stack(x, 62, dice, SIDES[side]);
      return `
        <path d="${hexagon(x)}" fill="${fill}" stroke="#FFF" stroke-width="3"/>
        ${dicePiles}
        <rect x="${x - 10}" y="58" width="20" height="18" rx="9" fill="#FFF" stroke="${strong}" stroke-width="2"/>
        ${figure(x, 71.5, Tavrin.num(dice))}`;
    })
    .join("");

/**
 * The outline marks the second region and the arrow crosses the edge at x = 74. The chance is
 * worked out for 4 dice against 2, so it must match the first two regions of the page that uses
 * it.
 */
const attack = () => `
  <path d="${hexagon(100)}" fill="none" stroke="${INK}" stroke-width="3" stroke-dasharray="6 4"/>
  <path d="M61 67h17" stroke="${INK}" stroke-width="5" stroke-dasharray="7 3"/>
  <path d="M76 59l12 8l-12 8z" fill="${INK}"/>
  <rect x="84" y="8" width="32" height="17" rx="8.5" fill="#FFF" stroke="${SIDES.blue.strong}" stroke-width="2"/>
  ${figure(100, 21, `${Tavrin.num(Math.round(100 * pwin(4, 2)))}%`, 12)}`;

/**
 * On the last page the gain of 3 is the size of the blue group: three connected regions, whatever
 * their dice.
 */
export const tutorial = (t: Text) =>
  tutorialPages(t, [1, 2, 3], () => [
    drawing(regions(["blue", 4], ["orange", 2], ["orange", 3])),
    drawing(regions(["blue", 4], ["orange", 2], ["orange", 2]), attack()),
    drawing(
      regions(["blue", 5], ["blue", 3], ["blue", 2]),
      figure(100, 103, `+${Tavrin.num(3)}`, 14, SIDES.blue.strong),
    ),
  ]);
