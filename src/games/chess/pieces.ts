/*
 * Draws the chess pieces as strings of SVG. Small helpers return single elements, and each kind of
 * piece joins them in painting order. `pieceShape` puts them in a group whose fill, stroke and
 * `color` they inherit, so one drawing serves both sides. `pieceSvg` wraps that group for use on
 * its own.
 */
import { colorOf } from "./position";

const WHITE = { fill: "#FBF7EE", outline: "#2B2622" };
const BLACK = { fill: "#2B2622", outline: "#F2E8D6" };

const shape = (d: string) => `<path d="${d}"/>`;
const ball = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}"/>`;
const cut = (d: string) => `<path d="${d}" fill="none" stroke-width="1.8" stroke-linecap="round"/>`;
/**
 * `currentColor` is the outline colour, which the group sets as `color`, so the eye stands out
 * from the body on both sides.
 */
const eye = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="1.45" fill="currentColor" stroke="none"/>`;

/** The bar that a piece stands on. */
const base = (width: number) =>
  shape(`M${22.5 - width / 2} 41v-2.6a3 3 0 0 1 3-3h${width - 6}a3 3 0 0 1 3 3V41z`);

/** The foot of king and queen, as part of their body's path. */
const FOOT = "q.2 2.6 2.2 4.6V41h-25v-4.4q2-2 2.2-4.6";

/** The pieces' drawings, 45 by 45 units, each from back to front. */
const SHAPES: Record<string, () => string> = {
  // The head, painted later, covers the body's top edge. The body ends at y 20.5 + 14.9 = 35.4,
  // exactly where the base begins: 41 - 2.6 - 3.
  p: () => shape("M19 20.5h7q.6 9 5 14.9H14q4.4-5.9 5-14.9z") + ball(22.5, 15.4, 6.3) + base(23),
  r: () =>
    shape("M15.6 16h13.8l2.2 19.4H13.4z") +
    shape("M11 6.5h5.6v4.3h3.1V6.5h5.6v4.3h3.1V6.5H34v8.3l-3.2 3H14.2l-3.2-3z") +
    base(27),
  // There is no `base` here, as the body's own path runs down to 41, where the other pieces stand
  // too.
  n: () =>
    shape(
      "M11.5 41c-.4-8.5 8.3-11.3 9.7-18.6-2 1.6-4.5 1.7-6.2 3.3-1.5 2.2-3.3 3.3-5.5 2.2" +
        "C6.8 26.7 5.4 24.8 6.4 22.4c2-3.7 4.6-6.2 6.2-9.7.7-1.5 2.1-2.7 3.7-3.4L16.5 3.8l4.7 4" +
        "C31.5 7.6 37.6 16 37 28c-.2 4.5-1.3 8.5-.5 13z",
    ) +
    eye(16.6, 15.6) +
    cut("M25.2 12.6c5 2 7.3 7.2 7.2 13.4"),
  b: () =>
    shape("M18.2 28h8.6q.2 4.4 3.4 7.4H14.8q3.2-3 3.4-7.4z") +
    shape(
      "M22.5 7.6c6 4.4 9.2 9 9.2 13.5 0 3.8-2.2 6.6-4.7 8.2h-9c-2.5-1.6-4.7-4.4-4.7-8.2 0-4.5 3.2-9.1 9.2-13.5z",
    ) +
    ball(22.5, 6, 2.6) +
    cut("M22.5 16v8.4M18.7 19.7h7.6") +
    base(25),
  // `FOOT` mostly uses relative steps, so the path must enter it at (32.8, 32). It then leaves at
  // (12.2, 32), the mirror point across the middle at 22.5. The king's body enters it at the same
  // point.
  q: () =>
    shape(
      `M5.6 14l8.4 7.5-.6-12.5 5.6 10.5 3.5-13 3.5 13 5.6-10.5-.6 12.5 8.4-7.5L32.8 32${FOOT}z`,
    ) +
    ball(5.6, 13.4, 2.6) +
    ball(13.4, 8.4, 2.6) +
    ball(22.5, 6.4, 2.6) +
    ball(31.6, 8.4, 2.6) +
    ball(39.4, 13.4, 2.6) +
    cut("M15.5 33.6h14"),
  k: () =>
    shape("M20.5 2.6h4v3.7h3.8v4h-3.8V20h-4v-9.7h-3.8v-4h3.8z") +
    shape(
      "M22.5 19.5c2-3.6 5.4-5.2 8.8-5.2 4.8 0 8 3.2 8 7.2 0 4.4-3.9 7.4-6.5 10.5" +
        `${FOOT}c-2.6-3.1-6.5-6.1-6.5-10.5 0-4 3.2-7.2 8-7.2 3.4 0 6.8 1.6 8.8 5.2z`,
    ) +
    cut("M22.5 20v9M15.5 33.6h14"),
};

/** Returns a piece as part of a larger SVG. With `up` it faces the player across the table. */
export function pieceShape(letter: string, up = false): string {
  // The rotation turns about (22.5, 22.5), the centre of the 45-unit square, so a turned piece
  // stays within its square.
  const { fill, outline } = colorOf(letter) === "w" ? WHITE : BLACK;
  return (
    `<g fill="${fill}" color="${outline}" stroke="${outline}" stroke-width="1.6" stroke-linejoin="round"` +
    `${up ? ' transform="rotate(180 22.5 22.5)"' : ""}>${SHAPES[letter.toLowerCase()]()}</g>`
  );
}

export const pieceSvg = (letter: string, up = false): string =>
  `<svg viewBox="0 0 45 45" aria-hidden="true">${pieceShape(letter, up)}</svg>`;
