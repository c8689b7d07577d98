/**
 * Builds the tutorial's three small board pictures as SVG strings, each with one orange and one
 * blue path for the links. Every picture shares the same frame: orange edges at the top and
 * bottom, blue ones at the left and right. Later items are painted over earlier ones, so the mark
 * comes last.
 */
const ORANGE = "#D9542B";
const BLUE = "#2563A8";
const INK = 'fill="none" stroke="#5A4E40" stroke-width="2.2"';

const stroke = (color: string, width: number, path: string) =>
  `<path d="${path}" stroke="${color}" stroke-width="${width}"/>`;

/** Five by five points, 18 apart, with the links of each team and a mark on top. */
function drawing(orange: string, blue: string, mark = ""): string {
  // Six orange points; the blue ones are the same pairs with x and y swapped.
  const dots = [0, 36, 72].flatMap((line) => [18, 54].map((along) => [along, line]));
  return `<svg viewBox="0 0 200 110"><g transform="translate(64 19)" stroke-linecap="round">${[
    '<rect x="-17" y="-17" width="106" height="106" rx="9" fill="#F4EDE0"/>',
    stroke(ORANGE, 3.5, "M4-11h64M4 83h64"),
    stroke(BLUE, 3.5, "M-11 4v64M83 4v64"),
    stroke(BLUE, 5, blue),
    stroke(ORANGE, 5, orange),
    stroke(ORANGE, 9, dots.map(([x, y]) => `M${x} ${y}h0`).join("")),
    stroke(BLUE, 9, dots.map(([y, x]) => `M${x} ${y}h0`).join("")),
    mark,
  ].join("")}</g></svg>`;
}

export const drawings = (): string[] => [
  drawing("M18 0v72", "M36 18h36"),
  drawing("M18 36h36", "", `<circle cx="36" cy="36" r="9" ${INK}/>`),
  drawing("M18 36h36", "M36 18v36", `<path d="M27 27l18 18m0-18L27 45" ${INK}/>`),
];
