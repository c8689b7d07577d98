/*
 * Builds three drawings as SVG strings for a tutorial. The shapes of each are given in fixed
 * coordinates and take their colours from CSS variables.
 */
import {
  sketch,
  sketchDie,
  sketchHop,
  sketchStar,
  sketchToken,
} from "../../game-kit/frames/race/race-art";

const COLORS = [0, 1, 2, 3].map((colour) => `var(--lu-c${colour})`);
/**
 * The gap skips index 1, so YELLOW is `--lu-c2`, the colour that faces red when two play.
 */
const [RED, , YELLOW] = COLORS;

const square = (i: number) =>
  `<rect x="${8 + 34 * i}" y="62" width="34" height="34" fill="var(--c-surface)"
    stroke="var(--c-text-faint)" stroke-width="1.5"/>`;

/**
 * Unrotated, the triangle points right at the centre, 110,60. Quarter turns put colour 0 on the
 * left, 1 on top, 2 on the right and 3 below.
 */
const triangle = (color: string, colour: number) =>
  `<path d="M110 60 60 110V10z" transform="rotate(${90 * colour} 110 60)" fill="${color}"/>`;

export const drawings = (): string[] => [
  sketch(
    `<rect x="18" y="12" width="96" height="96" rx="12" fill="${RED}"/>
    <rect x="32" y="26" width="68" height="68" rx="10" fill="var(--c-surface)"/>
    <g fill="${RED}" opacity=".3"><circle cx="50" cy="76" r="11"/><circle cx="82" cy="76" r="11"/></g>`,
    sketchToken(RED, 50, 44, 10),
    sketchToken(RED, 82, 44, 10),
    sketchDie(RED, 6, 168, 60, 10),
  ),
  sketch(
    ...[0, 1, 2, 3, 4, 5].map(square),
    sketchStar("var(--c-text-faint)", 93, 80, 12),
    sketchHop(25, 150, 54),
    sketchToken(YELLOW, 170, 84, 12, 0.5),
    sketchToken(RED, 158, 74, 12),
  ),
  sketch(...COLORS.map(triangle), sketchToken(RED, 75, 48, 9), sketchToken(RED, 75, 72, 9)),
];
