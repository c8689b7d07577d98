/*
 * Draws the two tutorial pictures as SVG text: a row with two equal pictures, then one with two
 * different ones.
 */
import { pictureMarkup } from "./pictures";

/**
 * These are positions in the `PICTURES` list, so they must follow if it is reordered.
 */
const TRIANGLE = 2;
const HEART = 5;
const SUN = 9;

/** A row of cards; null is a card face down. */
function drawing(...pictures: (number | null)[]): string {
  const cards = pictures.map((picture, i) => {
    // Four cards fill the width of 200 evenly: they start at 16, 60, 104 and 148, and the last
    // ends at 184.
    const x = 16 + 44 * i;
    const card = (look: string) => `<rect x="${x}" y="20" width="36" height="36" rx="5" ${look}/>`;
    if (picture === null) {
      return card('fill="var(--pr-back)" stroke="#FFF" stroke-opacity=".35" stroke-width="2"');
    }
    const face = card('fill="var(--pr-face)" stroke="var(--pr-edge)" stroke-width="1.5"');
    return `${face}<g transform="translate(${x + 5} 25) scale(.26)">${pictureMarkup(picture)}</g>`;
  });
  return `<svg viewBox="0 0 200 76">${cards.join("")}</svg>`;
}

export const tutorial = () => [
  drawing(HEART, null, HEART, null),
  drawing(TRIANGLE, null, SUN, null),
];
