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

/** A line from the middle towards a side. */
function arm(side: number, length: number, inwards = false): string {
  const [x, y] = SIDES[side].map((way) => 50 + length * way);
  return inwards ? `M${x} ${y}L50 50` : `M50 50L${x} ${y}`;
}

const sidesOf = (mask: Mask): number[] => [0, 1, 2, 3].filter((side) => (mask >> side) & 1);

/** A tile's pipe as its answer lies: a wall of copper and a channel, which is blue with water. */
export function pipe(mask: Mask, isSource = false): string {
  const sides = sidesOf(mask);
  // a little longer than the tile, so that no line shows where two pipes meet
  const arms = `<path d="${sides.map((side) => arm(side, 52)).join("")}"/>`;
  const isEnd = sides.length === 1; // it gets a basin, to read as an end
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

/** The way of the water through a tile: in by one side and out by the others; -1 for the source. */
export const current = (mask: Mask, inlet: number): string =>
  sidesOf(mask)
    .map((side) => arm(side, 50, side === inlet))
    .join("");
