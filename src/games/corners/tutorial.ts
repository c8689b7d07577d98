/*
 * Draws the three tutorial pictures as SVG text, each showing the squares covered up to its page.
 */
import { squaresArt } from "./piece-art";
import type { Cell } from "./pieces";

/** The bottom left of the board. Digits say on which page of the tutorial a square gets covered. */
const ORANGE = "....... ....33. ....3.. ..22... ..2.... 11..... 11.....";
const BLUE = "..3.... ...2... ..22... ....... ...33.. ....3.. .......";

/**
 * Without the spaces, seven signs make a row: sign 18 is at row 2, column 4.
 */
const cellsOf = (picture: string, shows: (sign: string) => boolean): Cell[] =>
  Array.from(picture.replace(/ /g, "")).flatMap((sign, k): Cell[] =>
    shows(sign) ? [[Math.floor(k / 7), k % 7]] : [],
  );

const ring = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="var(--cn-${color})" stroke-width="1.6"/>`;

function drawing(page: number, over = ""): string {
  // A dot becomes NaN, which is never <= the page, so only digits count as covered.
  const covered = [ORANGE, BLUE].map((picture, side) =>
    squaresArt(
      side,
      cellsOf(picture, (sign) => Number(sign) <= page),
    ),
  );
  return (
    '<svg class="cn-art" viewBox="0 0 200 110"><g transform="translate(51 6) scale(1.4)">' +
    '<rect x="-1.5" y="-1.5" width="73" height="73" rx="3" fill="var(--cn-line)"/>' +
    `${squaresArt(
      -1,
      cellsOf(ORANGE, () => true),
    )}${covered.join("")}${over}</g></svg>`
  );
}

/**
 * Squares are 10 units wide, so (5, 65) is the centre of row 6, column 0, and (20, 50) is the
 * corner where the pieces of pages 1 and 2 touch.
 */
export const drawings = (): string[] => [
  drawing(1, ring(5, 65, 7, "ink")),
  drawing(2, ring(20, 50, 4.5, "ok")),
  drawing(3),
];
