/*
 * Builds the tutorial's three drawings from the same pipe shapes as the game's board. Each is a
 * list of nine tiles that `drawing` turns into one SVG, optionally with an arrow over a tile.
 */
import { DROP, pipe } from "./drawing";
import { E, type Mask, N, S, W } from "./tiles";

interface Tile {
  mask: Mask;
  dry?: boolean;
  locked?: boolean;
}

/**
 * Row by row, without an open end. Unlike a generated puzzle, it contains loops.
 */
const SOLVED: Mask[] = [E | S, E | S | W, S | W, N | S, N | S, N | S, N | E, N | E | W, N | W];
const MIDDLE = 4;

const PADLOCK =
  '<path d="M21.5 6.5v-2a2 2 0 0 1 4 0v2m-5 0h6v4.5h-6z" fill="none" stroke="#5A3A2A" stroke-width="1.2"/>';

/** An arrow over a tile: a clockwise quarter turn. */
const ARROW = ["#F6EDE4", "#AC5C39"]
  .map(
    (color, i) =>
      `<path d="M15 2a13 13 0 0 1 0 26m5-5-5 5 5 5" fill="none" stroke="${color}" stroke-width="${i ? 3 : 7}" stroke-linecap="round" stroke-linejoin="round"/>`,
  )
  .join("");

/**
 * Tiles are 30 wide and 31 apart, so they span 54 to 146 across, inside the frame from 51 to 149.
 */
const place = (tile: number): string =>
  `transform="translate(${54 + 31 * (tile % 3)} ${9 + 31 * Math.floor(tile / 3)})"`;

function drawing(tiles: Tile[], arrowAt = -1): string {
  const cells = tiles.map(({ mask, dry, locked }, i) => {
    const color = locked ? "var(--pw-lockbg)" : "var(--pw-tile)";
    const border = locked ? ' stroke="#5A3A2A"' : "";
    const isSource = i === MIDDLE;
    // A pipe drawn 100 wide becomes 31, and the shift by half a unit centres it, so pipes meet
    // across the gap between tiles.
    return (
      `<g ${place(i)}><rect width="30" height="30" fill="${color}"${border}/>` +
      `<g class="${dry ? "" : "pw-cell--wet"}" transform="translate(-.5 -.5) scale(.31)">` +
      `${pipe(mask, isSource)}${isSource ? DROP : ""}</g>${locked ? PADLOCK : ""}</g>`
    );
  });
  return (
    '<svg viewBox="0 0 200 110" class="pw-art">' +
    `<rect x="51" y="6" width="98" height="98" rx="6" fill="#5A3A2A"/>${cells.join("")}` +
    `${arrowAt < 0 ? "" : `<g ${place(arrowAt)}>${ARROW}</g>`}</svg>`
  );
}

const solved = SOLVED.map((mask): Tile => ({ mask }));

/**
 * In the first drawing the top right tile is E | S, one clockwise quarter turn short of S | W, and
 * the arrow lies over it.
 */
export const tutorial = () => [
  drawing(
    solved.map((tile, i) => (i === 2 ? { mask: E | S, dry: true } : { ...tile, dry: i % 3 === 2 })),
    2,
  ),
  drawing(solved),
  drawing(solved.map((tile, i) => ({ ...tile, locked: i === 0 || i === 6 }))),
];
