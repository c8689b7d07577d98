/*
 * Draws the three tutorial pictures as SVG strings. Small helpers each return a fragment placed by
 * its coordinates, and `garden` wraps a scene in the frame, the floor and two hedges. The colours
 * come from the light palette in every theme, which works because each picture paints its own
 * floor.
 */
import { about } from "./about";
import { LIGHT as colors } from "./palette";

/**
 * The height is fixed at 12 and the corner radius is half of that, which makes the ends fully
 * round.
 */
const hedge = (x: number, y: number, width: number): string => `
  <rect x="${x}" y="${y}" width="${width}" height="12" rx="6" fill="${colors.hedge2}" stroke="${colors.hedge}" stroke-width="3"/>`;

/**
 * The hedges keep a margin of 7 on every side: 7 + 186 leaves 7 of the width of 200, and 101 + 12
 * leaves 7 of the height of 120. The scene comes last, so it lies on top. The round line caps set
 * here are inherited by the figures.
 */
const garden = (scene: string): string => `
  <svg viewBox="0 0 200 120" width="100%" style="direction: ltr" aria-hidden="true"
    stroke-linecap="round" stroke-linejoin="round">
    <rect width="200" height="120" rx="10" fill="${colors.floor}"/>
    ${hedge(7, 7, 186)}${hedge(7, 101, 186)}${scene}
  </svg>`;

/**
 * Drawn around its own origin and then moved to y = 60, the middle of the picture, where the seeds
 * lie too. The darker circle sits 1.2 lower and is painted first, so only its lower rim shows.
 */
const muncher = (x: number): string => `
  <g transform="translate(${x} 60)">
    <path d="M0-10q-1-4 1-6" fill="none" stroke="${colors.sprout}" stroke-width="2.2"/>
    <ellipse cx="4.5" cy="-16.5" rx="4" ry="2" fill="${colors.sprout}"/>
    <circle cy="1.2" r="11" fill="${colors.me2}"/><circle r="11" fill="${colors.me}"/>
    <ellipse cx="5.3" cy="2.5" rx="4.4" ry="4.8" fill="${colors.mouth}"/>
    <circle cx="-.5" cy="-4.5" r="3" fill="${colors.eyeW}"/><circle cx=".4" cy="-4.5" r="1.6" fill="${colors.eye}"/>
  </g>`;

/**
 * The `h0` strokes have no length. They appear as dots, for eyes and shine, only because of the
 * round caps inherited from `garden`.
 */
const beetle = (x: number, y: number, color: string): string => `
  <g transform="translate(${x} ${y})">
    <path d="M-12-5 12 9M-12 2h24M-12 9 12-5M-2-11l-4-5M2-11l4-5" stroke="${colors.leg}" stroke-width="1.7"/>
    <circle cy="-8.5" r="4.6" fill="${colors.leg}"/>
    <ellipse cy="2" rx="8.6" ry="10" fill="${color}"/>
    <path d="M0-7v18" stroke="rgba(0,0,0,.35)" stroke-width="1.2"/>
    <path d="M-2.3-10h0M2.3-10h0" stroke="${colors.eyeW}" stroke-width="2.6"/>
    <path d="M-4-1h0M4 4h0" stroke="rgba(255,255,255,.4)" stroke-width="3"/>
  </g>`;

/**
 * Positions run from `first` in steps of `apart`: `seeds(58, 7, 20)` puts seeds at 58, 78 and so
 * on up to 178.
 */
const seeds = (first: number, count: number, apart: number): string =>
  Array.from(
    { length: count },
    (_, i) =>
      `<ellipse transform="translate(${first + i * apart} 60) rotate(34)" rx="3.6" ry="2.7" fill="${colors.seed}"/>`,
  ).join("");

/**
 * The order matters: the pictures belong to tutorial pages 1, 2 and 3.
 */
export function tutorialDrawings(): string[] {
  const eating = `${hedge(56, 29, 50)}${hedge(128, 79, 54)}${seeds(58, 7, 20)}${muncher(30)}
    <path d="M34 86h56m-7-7 7 7-7 7" fill="none" stroke="${about.color}" stroke-width="3.5"/>`;
  const berry = `${seeds(16, 2, 18)}
    <circle cx="60" cy="61" r="9.5" fill="${colors.berry}"/>
    <circle cx="56.5" cy="58" r="2.7" fill="rgba(255,255,255,.5)"/>
    <ellipse transform="translate(64 50) rotate(-28)" rx="5" ry="2.5" fill="${colors.berry2}"/>
    ${muncher(96)}${beetle(138, 54, colors.pale)}${beetle(172, 68, colors.pale)}`;
  const mazes = `${seeds(50, 6, 14)}${muncher(142)}${beetle(24, 42, colors.bugs[0])}${beetle(26, 81, colors.bugs[1])}
    <path d="m178 47 3.8 8.4 9 1-6.7 6.2 1.9 9-8-4.6-8 4.6 1.9-9-6.7-6.2 9-1z" fill="${colors.me}" stroke="${colors.me2}" stroke-width="1.5"/>`;
  return [garden(eating), garden(berry), garden(mazes)];
}
