/*
 * Builds the tutorial's pictures as SVG strings from rows of piece letters, in the same colours as
 * the board's blocks.
 */
import { NAMES } from "./pieces";
import { PIECE } from "./tiles";

const PITCH = 19;

const tile = (x: number, y: number, color: string): string => `
  <g transform="translate(${x} ${y})">
    <rect width="18" height="18" rx="3" fill="${color}"/>
    <path d="M2.5 3h13" stroke="#FFF" opacity=".28" stroke-width="2.2"/>
    <path d="M2.5 15.2h13" stroke="#000" opacity=".16" stroke-width="1.8"/>
  </g>`;

/** Draws rows of tiles, given by the letters of their pieces, in the middle. */
function drawing(rows: string[], more = ""): string {
  // The extra half unit makes up for the gap after the last tile. Ten tiles start at 5.5 and end
  // at 194.5, which leaves equal margins in the width of 200.
  const left = 100.5 - (rows[0].length * PITCH) / 2;
  const top = 55.5 - (rows.length * PITCH) / 2;
  const tiles = rows.flatMap((row, y) =>
    [...row].map((name, x) =>
      name === "." ? "" : tile(left + x * PITCH, top + y * PITCH, PIECE[NAMES.indexOf(name)]),
    ),
  );
  return `<svg viewBox="0 0 200 110" width="100%" aria-hidden="true">${tiles.join("")}${more}</svg>`;
}

/**
 * These arrows are placed around a drawing three tiles wide and two high; another size would run
 * into them.
 */
const ARROWS = `<path fill="none" stroke="var(--c-text-dim)" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"
  d="M60 64H36l6-6m-6 6 6 6M140 64h24l-6-6m6 6-6 6M100 82v20l-6-6m6 6 6-6M100 28V8l-6 6m6-6 6 6"/>`;

export const tutorialDrawings = (): string[] => [
  drawing([...new Array(4).fill("......I..."), "IJLOST.IJL"]),
  drawing([".T.", "TTT"], ARROWS),
  drawing(["IIIIJLOS"]),
];
