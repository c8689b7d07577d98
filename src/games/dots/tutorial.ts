/*
 * Builds the three tutorial pictures as SVG text: a single line, a closed box, and a row of three
 * boxes that are all taken.
 */
import { SEAT_COLORS } from "./layout";

const OWN = "var(--game)";

/** A row of boxes with these fill colours ("" for none). `drawn` is the path of the drawn lines. */
function drawing(side: number, fillings: string[], drawn: string): string {
  // Centres the row in the 200 x 110 picture: three boxes of 54 are 162 wide, so they start at 19
  // and 28.
  const left = 100 - (side * fillings.length) / 2;
  const top = 55 - side / 2;
  const boxes = fillings.map(
    (fill, i) =>
      `<rect x="${i * side}" width="${side}" height="${side}" fill="none" stroke="var(--c-surface-3)" stroke-width="4"/>` +
      `<rect x="${i * side + 5}" y="5" width="${side - 10}" height="${side - 10}" rx="6" fill="${fill || "none"}" opacity=".3"/>`,
  );
  // Segments of length zero with round caps appear as dots. The extra entry adds the dots at the
  // right end.
  const dots = [...fillings, ""].map((_, i) => `M${i * side} 0h0m0 ${side}h0`).join("");
  return `<svg viewBox="0 0 200 110"><g transform="translate(${left} ${top})" stroke-linecap="round">${boxes.join("")}<path d="${drawn}" fill="none" stroke="${OWN}" stroke-width="7"/><path d="${dots}" stroke="var(--c-text-dim)" stroke-width="12"/></g></svg>`;
}

export const drawings = (): string[] => [
  drawing(72, [""], "M0 0h72"),
  drawing(72, [OWN], "M0 0h72v72H0z"),
  drawing(54, [SEAT_COLORS[2], SEAT_COLORS[2], OWN], "M0 0h162v54H0zM54 0v54M108 0v54"),
];
