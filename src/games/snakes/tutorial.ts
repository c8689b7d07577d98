/*
 * Draws the three tutorial pictures of the snakes game as SVG: a token's walk with a die, a ladder
 * beside a snake, and the goal. The page pairs them with its tutorial steps 1 to 3, so their order
 * and number must match. Colours come from the real board's art, so both change together.
 */
import {
  sketch,
  sketchDie,
  sketchGoal,
  sketchHop,
  sketchStar,
  sketchToken,
} from "../../game-kit/frames/race/race-art";
import { about } from "./about";
import { SKINS, WOOD } from "./art";

const MINE = "var(--sl-c0)";
const AMBER = "#E8A317";
const [GREEN, STRIPE] = SKINS[0];

/**
 * Squares start at x 6, 41, 76 and 111, so the two tokens at 23.5 and 128.5 stand in the middle of
 * the first and the last.
 */
const square = (i: number) =>
  `<rect x="${6 + 35 * i}" y="62" width="35" height="35" fill="${about.color}"
    opacity="${i % 2 === 0 ? 0.16 : 0.36}"/>`;

/**
 * Six rungs from y -40 to 40, which leaves 10 units of rail free at both ends.
 */
const rungs = [0, 1, 2, 3, 4, 5].map((i) => `M-14 ${16 * i - 40}h28`).join("");
/**
 * Stroked twice, first in plain green and then with dashes on top, which makes the stripes.
 */
const BODY = "M146 24c44 14-18 34 8 52 12 8 28 10 24 30";

export const drawings = (): string[] => [
  sketch(
    ...[0, 1, 2, 3].map(square),
    sketchHop(24, 126, 56),
    sketchToken(MINE, 23.5, 79, 11, 0.4),
    sketchToken(MINE, 128.5, 79, 11),
    sketchDie(MINE, 5, 184, 62, 8),
  ),
  sketch(`
    <g fill="none" stroke-linecap="round">
      <g transform="translate(62 60) rotate(14)">
        <path d="${rungs}" stroke="${WOOD.rung}" stroke-width="5"/>
        <path d="M-14-50v100M14-50v100" stroke="${WOOD.rail}" stroke-width="6"/>
      </g>
      <path d="${BODY}" stroke="${GREEN}" stroke-width="12"/>
      <path d="${BODY}" stroke="${STRIPE}" stroke-width="12" stroke-dasharray="6 9"
        stroke-linecap="butt"/>
    </g>
    <g transform="translate(142 22) rotate(200)">
      <path d="M24-4 13 0l11 4" fill="none" stroke="#D23B3B" stroke-width="2" stroke-linecap="round"/>
      <ellipse rx="15" ry="11" fill="${GREEN}"/>
      <g fill="#fff"><circle cx="4" cy="-5" r="3.6"/><circle cx="4" cy="5" r="3.6"/></g>
      <g fill="#1B1B1B"><circle cx="5" cy="-5" r="1.8"/><circle cx="5" cy="5" r="1.8"/></g>
    </g>`),
  sketch(
    sketchGoal(about.color, 100, MINE),
    sketchStar(AMBER, 48, 44, 16),
    sketchStar(AMBER, 172, 34, 12),
  ),
];
