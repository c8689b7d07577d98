/*
 * Builds the pictures of the tutorial as SVG text. Small helpers return fragments for a body, a
 * head and a piece of food, the scenes combine them in a space of 200 by 110, and a last pass
 * wraps each scene in its frame with the floor. Later fragments cover earlier ones, so every head
 * follows its body.
 */
import { about } from "./about";
import { palette } from "./palette";

/**
 * Draws the path twice: solid, then with pale dashes half as wide, so a width of 12 gets stripes
 * of 6.
 */
const body = (path: string, color: string, width: number): string => `
  <path d="${path}" fill="none" stroke="${color}" stroke-width="${width}"/>
  <path d="${path}" fill="none" stroke="#FFF" opacity=".35" stroke-width="${width / 2}" stroke-dasharray="6 9"/>`;

/**
 * Looks to the right before it is turned. The eyes are lines without length, which show as dots
 * only because the frame sets round line caps; the pupils lie 1 unit further forward.
 */
const head = (x: number, y: number, degrees: number, color: string): string => `
  <g transform="translate(${x} ${y}) rotate(${degrees})">
    <circle r="7" fill="${color}"/>
    <path d="M2.4-3.3h0m0 6.6h0" stroke="#FFF" stroke-width="5.2"/>
    <path d="M3.4-3.3h0m0 6.6h0" stroke="#10122A" stroke-width="2.8"/>
  </g>`;

const dot = (x: number, y: number, color: string): string => `
  <circle cx="${x}" cy="${y}" r="8" fill="${color}" opacity=".25"/><circle cx="${x}" cy="${y}" r="3.5" fill="${color}"/>`;

export function tutorialDrawings(): string[] {
  // The colours are written into the text, so a drawing keeps the look that was set when it was
  // made.
  const { player, bots, food, floor, ring, knob, text, wall } = palette();
  const me = player.body;
  // The order follows the tutorial's pages. Heads are placed by hand at the end of their path: the
  // first one ends at 124, 58 and its head is at 125, 57, so a changed path needs a new head
  // position too.
  return [
    `${body("M20 72C42 30 62 40 76 60s30 18 48-2", me, 12)}${head(125, 57, -30, me)}
     ${dot(150, 44, food[2])}${dot(172, 30, food[5])}${dot(178, 62, food[3])}${dot(156, 84, food[7])}`,
    `${body("M14 94q12-2 17-9t15-9", me, 10)}${head(47, 75, -25, me)}
     <path d="m60 68 11-6m-7-2 7 2-3 7" fill="none" stroke="${text}" stroke-width="2"/>
     <circle cx="104" cy="50" r="22" fill="none" stroke="${ring}" stroke-width="2"/>
     <circle cx="118" cy="40" r="7" fill="${knob}"/>
     <circle cx="172" cy="84" r="16" fill="${about.color}" stroke="#FFF" stroke-width="2"/>
     <path d="m174 74-9 12h6l-1 8 9-12h-6z" fill="#FFF"/>`,
    `${body("M20 20c34-6 48 26 84 24s50-20 78-10", bots[0].body, 12)}${head(183, 34, 20, bots[0].body)}
     ${body("M140 100c-26 0-32-20-34-44", me, 10)}${head(106, 56, -95, me)}
     <path d="m98 35 14 14m0-14L98 49" stroke="${wall}" stroke-width="3"/>
     ${dot(24, 84, food[1])}${dot(44, 92, food[1])}${dot(52, 72, food[1])}`,
  ].map(
    (scene) => `
      <svg viewBox="0 0 200 110" width="100%" aria-hidden="true" stroke-linecap="round" stroke-linejoin="round">
        <rect width="200" height="110" rx="10" fill="${floor}"/>${scene}
      </svg>`,
  );
}
