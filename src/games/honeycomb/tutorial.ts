/*
 * Builds the tutorial's pictures as SVG text. Each is a comb of radius 2 written as five rows of
 * marks, in two cases with a piece beside it, and the colours are CSS variables, so the page's
 * styles decide them.
 */
import type { Point } from "../../game-kit/boards/canvas";
import type { Axial } from "./comb";
import { cellXY } from "./layout";

const SIZE = 12;

function hexagon({ x, y }: Point, share: number, look: string): string {
  const half = (share * SIZE * Math.sqrt(3)) / 2;
  const side = share * SIZE;
  // The path starts at the top corner and goes clockwise; `down` draws the right side, `up` the
  // left. For a share of 0.9, `side` is 10.8 and `half` about 9.35.
  const down = `l${half} ${side / 2}v${side}`;
  const up = `l${-half} ${-side / 2}v${-side}`;
  return `<path d="M${x} ${y - side}${down}l${-half} ${side / 2}${up}z" ${look}/>`;
}

const family = (k: number | string) => `fill="var(--hc-${k})"`;

/**
 * Draws a small comb, row by row: a digit is a cell of that colour family, `o` a shadow in the family
 * `shown`. With `isClearing`, the middle row is outlined.
 */
function comb(picture: string, x: number, shown = 0, isClearing = false): string {
  const cells = picture.split(" ").flatMap((row, i) =>
    [...row].map((mark, j) => {
      const r = i - 2;
      // The first `q` of a row depends on `r`: 0 in the top row, -2 in the middle one. The rows
      // therefore need 3, 4, 5, 4 and 3 marks.
      return { mark, r, at: cellXY([Math.max(-2, -2 - r) + j, r], { x, y: 66 }, SIZE) };
    }),
  );
  const faces = cells.map(({ mark, at }) => {
    if (/\d/.test(mark)) return hexagon(at, 0.9, family(mark));
    const shadow = mark === "o" ? hexagon(at, 0.9, `${family(shown)} opacity=".5"`) : "";
    return (
      hexagon(at, 0.9, 'fill="var(--c-surface)" stroke="var(--c-line)" stroke-width="1.4"') + shadow
    );
  });
  const ring = `fill="none" stroke="var(--hc-${shown})" stroke-width="2.2"`;
  const rings = cells
    .filter(({ r }) => isClearing && r === 0)
    .map(({ at }) => hexagon(at, 0.98, ring));
  // The rings come last so that no neighbouring cell is painted over them.
  return [...faces, ...rings].join("");
}

/** A piece beside the comb, with an arrow towards it. */
const dragged = (k: number, x: number, ...cells: Axial[]) =>
  cells.map((cell) => hexagon(cellXY(cell, { x, y: 24 }, SIZE), 0.9, family(k))).join("") +
  '<path d="M168 60q-4 28-40 18m8 8-8-8 11-4" fill="none" stroke="var(--hc-accent)" ' +
  'stroke-width="3.5" stroke-linecap="round"/>';

/**
 * In the third picture the two free cells don't touch, so the row of three has no room.
 */
export const drawings = (): string[] =>
  [
    comb("... .oo. ..o.. 66.. 333", 66, 4) + dragged(4, 160, [0, 0], [1, 0], [0, 1]),
    comb(".1. 6... 22o2o .... 3..", 100, 7, true),
    comb("336 4.66 4455. 8877 221", 66) + dragged(2, 146, [0, 0], [1, 0], [2, 0]),
  ].map((art) => `<svg viewBox="0 0 200 132" stroke-linejoin="round">${art}</svg>`);
