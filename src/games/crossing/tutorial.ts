/*
 * Builds the three pictures of the tutorial as SVG text: crossing the road, riding on the river,
 * and reaching a free burrow. Small drawings made around (0, 0) are put in place by `at`, joined
 * into a scene, and set on a coloured ground by `card`. The colours come from the light palette
 * whatever the page's theme, and most of the drawings are built once, when the module loads. The
 * shapes are separate from those on the canvas, so a change to one doesn't reach the other.
 */
import { about } from "./about";
import { LIGHT as colors } from "./palette";

/**
 * The round line ends set here are inherited by the whole scene unless a path overrides them. The
 * scene isn't clipped to the rounded corners of the ground.
 */
const card = (ground: string, scene: string): string => `
  <svg viewBox="0 0 200 120" width="100%" style="direction: ltr" aria-hidden="true"
    stroke-linecap="round" stroke-linejoin="round">
    <rect width="200" height="120" rx="10" fill="${ground}"/>${scene}
  </svg>`;

/**
 * `more` is put into the group's tag as it stands, for attributes such as opacity.
 */
const at = (x: number, y: number, drawing: string, more = ""): string =>
  `<g transform="translate(${x} ${y})" ${more}>${drawing}</g>`;

const HOG = `
  <path fill="${colors.spike}" d="M-9-5-14-2-10 1-14 5-9 6-10 11-5 10-4 15 0 11 4 15 5 10 10 11 9 6 14 5 10 1 14-2 9-5z"/>
  <ellipse rx="9.5" ry="10" fill="${colors.hog}"/>
  <path d="m-6 2 1.5 3L-3 2m1.5 2L0 7l1.5-3M3 2l1.5 3L6 2" fill="none" stroke="${colors.spike}"/>
  <path fill="${colors.face}" d="M0-14 5-8.5A5.8 5.8 0 1 1-5-8.5z"/>
  <g fill="${colors.eye}"><circle cy="-13.5" r="1.6"/><circle cx="-2.7" cy="-7" r="1.1"/><circle cx="2.7" cy="-7" r="1.1"/></g>`;

/**
 * `half` is half the vehicle's length. For 16 the marks run from -9 to -5 and from 5 to 9. They
 * must come before the body, which hides their inner half.
 */
const wheels = (half: number): string =>
  `<path d="M${7 - half}-10h4M${half - 11}-10h4M${7 - half} 10h4M${half - 11} 10h4" stroke="${colors.tyre}" stroke-width="4"/>`;

const CAR = `${wheels(16)}
  <rect x="-15" y="-10" width="30" height="20" rx="7" fill="${colors.cars[0]}"/>
  <path d="M5-5V5M-9-4V4" stroke="${colors.glass}" stroke-width="4"/>`;

const TRUCK = `${wheels(32)}
  <rect x="-31" y="-10" width="20" height="20" rx="5" fill="${colors.cars[1]}"/>
  <path d="M-25-5V5" stroke="${colors.glass}" stroke-width="4"/>
  <rect x="-9" y="-11" width="41" height="22" rx="2" fill="${colors.kerb}"/>
  <path d="M-3 0h29" stroke="${colors.cars[1]}" stroke-width="4"/>`;

const LOG = `
  <rect x="-52" y="-12" width="104" height="24" rx="11" fill="${colors.log}"/>
  <path d="M-42-3h14m-8 8h14M18-3h14M24 5h12" stroke="rgba(0,0,0,.24)" stroke-width="1.5"/>
  <ellipse cx="45" rx="6" ry="10.5" fill="${colors.log2}"/>
  <ellipse cx="45" rx="2.8" ry="6" fill="none" stroke="${colors.log}"/>`;

/**
 * In the last path, `z` returns to the hexagon's left corner, so the `H-10` after it draws the
 * left spoke from there.
 */
const TURTLE = `
  <path d="M-9-10-6-7M9-10 6-7M-9 10-6 7M9 10 6 7" stroke="${colors.flip}" stroke-width="6"/>
  <circle cx="-14" r="4.5" fill="${colors.flip}"/>
  <ellipse rx="12" ry="10" fill="${colors.shell}"/>
  <path d="M-5 0-2.5-4h5L5 0 2.5 4h-5zH-10M5 0h5M-2.5-4-5-8M2.5-4 5-8M-2.5 4-5 8M2.5 4 5 8" fill="none" stroke="${colors.shell2}" stroke-width="1.2"/>`;

/**
 * Each place starts a wave 20 units wide: `q` draws the crest, and `t` mirrors it into a trough.
 */
const ripples = (...places: [x: number, y: number][]): string =>
  `<path d="${places.map(([x, y]) => `M${x} ${y}q5-4 10 0t10 0`).join("")}" fill="none" stroke="${colors.wave}" stroke-width="1.5"/>`;

/** An arrow that points up from (x, y). Its white outline stands out against road and water. */
function arrow(x: number, y: number, length: number): string {
  // The shaft ends at the tip, and the relative moves after it draw the head from there. From y 80
  // with length 24, the tip is at 56.
  const d = `M${x} ${y}v${-length}m-6 6 6-6 6 6`;
  return `<g fill="none"><path d="${d}" stroke="#FFF" stroke-width="6.5"/><path d="${d}" stroke="${about.color}" stroke-width="3.5"/></g>`;
}

/**
 * `x` is the centre of the burrow. Without a sleeper the hole stays empty.
 */
const burrow = (x: number, sleeper = ""): string => `
  <path d="M${x - 17} 40V22a17 16 0 0 1 34 0v18z" fill="${colors.earth}"/>
  <circle cx="${x}" cy="24" r="13" fill="${colors.hole}"/>
  <g transform="translate(${x} 24) scale(.8)">${sleeper}</g>`;

export function tutorialDrawings(): string[] {
  const road = `
    <path d="M0 12h200v66H0z" fill="${colors.road}"/>
    <path d="M0 12h200M0 78h200" stroke="${colors.kerb}" stroke-width="2.5" stroke-linecap="butt"/>
    <path d="M6 45h194" stroke="${colors.dash}" stroke-width="1.5" stroke-dasharray="14 15"/>
    ${at(140, 29, CAR)}${at(46, 61, TRUCK)}${at(110, 101, HOG)}${arrow(110, 80, 24)}`;
  // The hedgehog comes after the log so that it sits on top. The last turtle is faint to show it
  // diving.
  const river = `
    ${ripples([12, 16], [162, 28], [86, 62], [10, 70], [168, 104], [160, 64])}
    ${at(96, 34, LOG)}${at(92, 34, HOG)}
    ${at(62, 88, TURTLE)}${at(98, 88, TURTLE)}${at(134, 88, TURTLE, 'opacity=".3"')}`;
  // The hedge rounds its own top corners by 10, like the card, or they would stick out. The arrow
  // and the log share x 124 with the first empty burrow.
  const hedge = `
    <path d="M0 40V10A10 10 0 0 1 10 0h180a10 10 0 0 1 10 10v30z" fill="${colors.hedge}"/>
    ${burrow(28, HOG)}${burrow(76, HOG)}${burrow(124)}${burrow(172)}
    ${ripples([14, 60], [30, 100], [160, 58], [66, 54])}
    ${at(124, 90, LOG)}${at(124, 90, HOG)}${arrow(124, 68, 20)}`;
  return [card(colors.grass, road), card(colors.water, river), card(colors.water, hedge)];
}
