import type { Mask } from "./tiles";

// a tile is 100 wide and high
const disc = (radius: number): string => `<circle cx="50" cy="50" r="${radius}"/>`;

/** The directions of the sides, clockwise from the top. */
const SIDES = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
];

/** A line from the centre of a tile towards a side, or the reverse if `isInwards`. */
export function arm(side: number, length: number, x = 50, y = 50, isInwards = false): string {
  const [right, down] = SIDES[side];
  const end = `${x + length * right} ${y + length * down}`;
  return isInwards ? `M${end}L${x} ${y}` : `M${x} ${y}L${end}`;
}

export const sidesOf = (mask: Mask): number[] => [0, 1, 2, 3].filter((side) => (mask >> side) & 1);

/** A tile's pipe, turned as in the solution: a copper wall and a channel that is blue when wet. */
export function pipe(mask: Mask, isSource = false): string {
  const sides = sidesOf(mask);
  // a little longer than the tile, so that no line shows where two pipes meet
  const arms = `<path d="${sides.map((side) => arm(side, 52)).join("")}"/>`;
  const isEnd = sides.length === 1; // drawn with a basin, so that it is clearly an end
  const [wall, hollow] = isSource ? [31, 22] : isEnd ? [24, 15] : [17, 7.5];
  return (
    `<g class="pw-wall">${arms}${disc(wall)}</g>` +
    `<g class="pw-channel">${arms}${isSource ? "" : disc(hollow)}</g>` +
    (isSource ? `<g class="pw-tank">${disc(hollow)}</g>` : "")
  );
}

/** The drop on the source. It stays upright when the pipe turns. */
export const DROP =
  '<path fill="#fff" fill-opacity=".85" d="M50 36c2 5 9 9.5 9 16a9 9 0 0 1-18 0c0-6.5 7-11 9-16z"/>';
