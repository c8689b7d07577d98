/**
 * Builds the tutorial's drawings as SVG text: a fleet, some shots, and a wreck with the cells
 * ruled out around it. The small helpers return paths for a sea with cells of 20 units, and
 * `drawing` wraps them in water and grid, painting later arguments on top.
 */
const BAD = "var(--c-bad)";

/** The centre of a cell in a sea of four by four. */
const middle = (cell: number) => `${10 + 20 * (cell % 4)} ${10 + 20 * Math.floor(cell / 4)}`;

/**
 * Round caps add 7.5 at each end, so a bar from cell 0 to 2 covers 2.5 to 57.5.
 */
const bar = (color: string, from: number, to: number, opacity: number) =>
  `<path d="M${middle(from)}L${middle(to)}" stroke="${color}" stroke-width="15" opacity="${opacity}"/>`;

/**
 * A line of no length with round caps shows as a dot as wide as its stroke.
 */
const dots = (color: string, size: number, cells: number[]) =>
  `<path d="${cells.map((cell) => `M${middle(cell)}h0`).join("")}" stroke="${color}" stroke-width="${size}"/>`;

const hits = (cells: number[]) =>
  `${dots(BAD, 12, cells)}<path d="${cells.map((cell) => `M${middle(cell)}m-2.4-2.4 4.8 4.8m0-4.8-4.8 4.8`).join("")}" stroke="var(--bs-water)" stroke-width="1.5"/>`;

const drawing = (...things: string[]): string =>
  `<svg viewBox="0 0 200 110"><g transform="translate(50 5) scale(1.25)"><rect width="80" height="80" rx="8" fill="var(--bs-water)"/><path d="M20 0v80M40 0v80M60 0v80M0 20h80M0 40h80M0 60h80" stroke="var(--game)" opacity=".3"/><g stroke-linecap="round">${things.join("")}</g></g></svg>`;

export const drawings = (): string[] => [
  drawing(bar("var(--game)", 0, 2, 0.9), bar("var(--game)", 11, 15, 0.9)),
  drawing(hits([5, 6]), dots("var(--c-text-dim)", 6, [3, 12])),
  drawing(
    bar(BAD, 5, 6, 0.32),
    hits([5, 6]),
    dots("var(--c-text-faint)", 4, [0, 1, 2, 3, 4, 7, 8, 9, 10, 11]),
  ),
];
