import { cross, face } from "./drawing";

/** A board of 4 x 4 with its regions. */
const REGIONS = [0, 0, 1, 1, 0, 2, 1, 1, 3, 2, 2, 1, 3, 3, 2, 2];

/** Draws the board, given the cells with an animal, with a cross, and with the ring of a clash. */
function drawing(animals: number[], crosses: number[] = [], clashes: number[] = []): string {
  const cells = REGIONS.map((region, i) => {
    const x = 57 + 21.5 * (i % 4);
    const y = 6 + 21.5 * Math.floor(i / 4);
    return (
      `<g transform="translate(${x + 10.5} ${y + 10.5})">` +
      `<path fill="var(--tr-${region})" d="M-10.5-10.5h21v21h-21z"/>` +
      (animals.includes(i) ? `<g transform="scale(.42)">${face(2 * region)}</g>` : "") +
      (crosses.includes(i) ? cross(4, 2) : "") +
      (clashes.includes(i) ? '<circle class="tr-clash" r="9"/>' : "") +
      "</g>"
    );
  });
  return (
    '<svg viewBox="0 0 200 110" class="tr-art">' +
    `<rect x="54" y="3" width="92" height="92" rx="6" fill="#3A2E28"/>${cells.join("")}</svg>`
  );
}

export const tutorial = () => [
  drawing([1, 7, 8, 14]),
  drawing([5, 10], [], [5, 10]),
  drawing([1], [0, 2, 3, 4, 5, 6, 9, 13]),
];
