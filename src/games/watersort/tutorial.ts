/*
 * Draws the tutorial's pictures as SVG text, building each tube from its layers with the same
 * colours and marks as the board.
 */
import { LIQUID, markOf } from "./liquids";
import { full, type Tube } from "./tubes";

/**
 * Its coordinates are fixed and fit a row of three tubes only.
 */
const ARROW = `<path d="M66 7Q98-4 100 17m-5-5 5 6 5-6" fill="none" stroke="#F59E0B" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/>`;

function band(color: number, i: number): string {
  // Layers are 15 high and stack upwards: the lowest starts at 58, the fourth at 13.
  const y = 58 - 15 * i;
  const shape = i === 0 ? "v6a9 9 0 0 1-18 0" : "v15H2";
  return `<path d="M2 ${y}h18${shape}z" fill="${LIQUID[color][0]}"/><g transform="translate(7 ${y + 3}) scale(.8)">${markOf(color)}</g>`;
}

/** With `isPouring` the first tube is lifted, and an arrow leads to the second. */
function drawing(tubes: Tube[], isPouring = false): string {
  const shapes = tubes.map((tube, i) => {
    // Centres the row at 100: three tubes, each 22 wide, start at 53, 89 and 125.
    const place = `${107 - 18 * tubes.length + 36 * i} ${isPouring && i === 0 ? 12 : 22}`;
    const cork = full(tube)
      ? `<rect x="3" y="-6" width="16" height="12" rx="3" fill="var(--ws-cork)"/>`
      : "";
    return `<g transform="translate(${place})">${cork}<path d="M0 0v64a11 11 0 0 0 22 0V0" fill="rgba(120,150,190,.14)" stroke="#6C93C7" stroke-width="1.6" stroke-linecap="round"/>${tube.map(band).join("")}</g>`;
  });
  return `<svg viewBox="0 0 200 110">${shapes.join("")}${isPouring ? ARROW : ""}</svg>`;
}

export const tutorial = () => [
  drawing([[1, 0, 0], [2, 0], []], true),
  drawing([[0, 0, 0, 0], [1, 1, 1, 1], [2, 2, 2, 2], []]),
  drawing([
    [3, 4, 5, 6],
    [7, 8, 9, 10],
    [0, 1, 2],
  ]),
];
