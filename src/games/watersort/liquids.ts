/**
 * Defines how each liquid looks. A layer's colour number is the index into `LIQUID`, so reordering
 * the list recolours existing puzzles, and its eleven entries are just enough for a hard deal.
 */
const LIGHT = "rgba(255,255,255,.85)";
const DARK = "rgba(0,0,0,.55)";

/**
 * Two half circles, since a single SVG arc can't end where it began.
 */
const dot = (x: number, r: number) =>
  `M${x - r} 5a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0-${2 * r} 0z`;

/**
 * Every colour also has its own mark, for players who can't tell the colours apart: a path in a box of
 * 10 x 10.
 */
export const LIQUID: [color: string, ink: string, mark: string][] = [
  ["#E53935", LIGHT, dot(5, 4)],
  ["#1E63D6", LIGHT, "M1.3 1.3h7.4v7.4H1.3z"],
  ["#FDD835", DARK, "M5 .7l4.7 8.2H.3z"],
  ["#2E9E48", LIGHT, "M5 0l4.4 5L5 10 .6 5z"],
  ["#8E44AD", LIGHT, "M5 .1l1.4 3.3 3.6.4-2.7 2.4.8 3.5L5 7.8 1.9 9.7l.8-3.5L0 3.8l3.6-.4z"],
  ["#FB8C00", DARK, "M3.6.5h2.8v3.1h3.1v2.8H6.4v3.1H3.6V6.4H.5V3.6h3.1z"],
  ["#26C6DA", DARK, dot(5, 4.5) + dot(5, 2.5)],
  ["#F48FB1", DARK, "M.5 1.7h9v2.4h-9zM.5 5.9h9v2.4h-9z"],
  [
    "#8D5A3B",
    LIGHT,
    "M2.4.6L5 3.2 7.6.6l1.8 1.8L6.8 5l2.6 2.6-1.8 1.8L5 6.8 2.4 9.4.6 7.6 3.2 5 .6 2.4z",
  ],
  ["#B2E34A", DARK, dot(1.5, 1.5) + dot(5, 1.5) + dot(8.5, 1.5)],
  [
    "#546E7A",
    LIGHT,
    "M5 9.4C3 7.8.3 5.9.3 3.4a2.4 2.4 0 0 1 4.7-.6 2.4 2.4 0 0 1 4.7.6C9.7 5.9 7 7.8 5 9.4z",
  ],
];

/**
 * The even-odd rule leaves a hole where one circle lies inside another, which makes the seventh
 * mark a ring.
 */
export const markOf = (color: number): string =>
  `<path d="${LIQUID[color][2]}" fill="${LIQUID[color][1]}" fill-rule="evenodd"/>`;
