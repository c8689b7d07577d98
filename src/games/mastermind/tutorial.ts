/*
 * Draws the pictures of the three tutorial pages as SVG text, using the same pegs as the board.
 */
import { face, HIDDEN } from "./pegs";

/** Pegs side by side, with the top left corner at x, y. */
const row = (faces: string[], x: number, y: number): string =>
  faces
    .map((peg, i) => `<g transform="translate(${x + 36 * i} ${y}) scale(1.35)">${peg}</g>`)
    .join("");

const RING = 'fill="none" stroke="var(--c-text)" stroke-width="2"';
/**
 * One exact pin, two near ones and an unused one, to the right of the four pegs. With its stroke,
 * a ring is as large as the full disc.
 */
const PINS = `<circle cx="170" cy="47" r="6" fill="var(--c-text)"/><circle cx="186" cy="47" r="5" ${RING}/><circle cx="170" cy="63" r="5" ${RING}/><circle cx="186" cy="63" r="3.5" fill="var(--c-surface-3)"/>`;

export const tutorial = () =>
  [
    row(new Array(4).fill(HIDDEN), 30, 39),
    row([0, 1, 2, 3].map(face), 8, 39) + PINS,
    row([0, 1, 2, 3, 4].map(face), 12, 19) + row([5, 6, 7].map(face), 48, 59),
  ].map((drawing) => `<svg viewBox="0 0 200 110">${drawing}</svg>`);
