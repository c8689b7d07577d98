/*
 * Draws the three tutorial pictures as SVG text. Small helpers return the markup of a disc, a
 * ball, a line or an arrowhead, and `pitch` sets these on a common background. Later shapes cover
 * earlier ones, so the order of the arguments decides what lies on top.
 */
import { GRASS, PATCH, TEAM } from "./art";

const dot = (x: number, y: number, r: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`;

/**
 * Three circles from large to small: the ring, the fill and a white centre.
 */
const disc = (team: number, x: number, y: number) =>
  dot(x, y, 8, TEAM[team].ring) + dot(x, y, 6.2, TEAM[team].fill) + dot(x, y, 2, "#FFF");

const ball = (x: number, y: number) => dot(x, y, 4.5, "#FFF") + dot(x, y, 1.6, PATCH);

const line = (path: string, color: string, width: number, dashes = "none") =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-dasharray="${dashes}"
    stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Points right at 0 degrees and turns clockwise, as y runs downwards.
 */
const head = (x: number, y: number, degrees: number, color: string) =>
  `<path d="M6 0L0 4V-4z" fill="${color}" transform="translate(${x} ${y}) rotate(${degrees})"/>`;

/** A pitch turned sideways, with the red end on the left. */
const pitch = (...play: string[]) => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="110" rx="10" fill="${GRASS.border}"/>
    <rect x="14" y="7" width="172" height="96" fill="${GRASS.stripes[0]}"/>
    <g fill="none" stroke="#FFF" stroke-opacity=".82" stroke-width="1.2">
      <path d="M14 7h172v96H14zM100 7v96M14 40H5v30h9M186 40h9v30h-9M14 27h22v56H14M186 27h-22v56h22"/>
      <circle cx="100" cy="55" r="13"/>
    </g>
    ${play.join("")}
  </svg>`;

export function drawings(): string[] {
  const teams = [
    disc(0, 28, 55),
    disc(0, 66, 30),
    disc(0, 84, 76),
    disc(1, 132, 28),
    disc(1, 168, 82),
  ];
  // The line rises 7 over 32 units, which is about -12 degrees for the arrowhead.
  const shot = line("M152 62L184 55", "#FFD45A", 2, "3 4") + head(185, 54.8, -12, "#FFD45A");
  const pull = line("M80 62L44 78", "#FFF", 1.5, "3 4") + dot(42, 79, 9, "rgba(255,255,255,.4)");
  // Continues the line of the pull on the other side of the disc: the shot goes opposite to the
  // pull.
  const push = line("M90 57.6L114 47", "#FF8A3D", 3) + head(114, 47, -24, "#FF8A3D");
  // Bends at y 11, just short of the edge at 7, because the ball's centre stays about a radius
  // away. The path leads around the disc at 128, 56.
  const bank = line("M76 52L128 11L184 52", "#FFF", 1.5, "3 4") + head(184, 52, 36, "#FFF");
  return [
    pitch(...teams, shot, ball(145, 63.5)),
    pitch(pull, push, disc(0, 80, 62), ball(130, 40)),
    pitch(bank, disc(0, 52, 71), disc(1, 128, 56), ball(71, 56)),
  ];
}
