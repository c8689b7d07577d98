/*
 * Draws the pictures of the flower and season tiles as lists of SVG pieces, in coordinates that
 * suit a face about 40 wide and 52 high. Each painter combines shared brushes with paths of its
 * own, and the order of its pieces matters, because later ones cover earlier ones. The table at
 * the end holds the painters themselves, so a picture is made only when its function is called.
 */
import { blossom, disc, fill, INK, leaf, petal, stroke, towards } from "./brushes";

const BOUGH = "#5B4636";

const plum = () => [
  stroke("M5 49 11 41 10 34 18 28", 2.8),
  stroke("M18 28 22 21 31 17M11 41 22 42 29 35 35 28M10 34 6 20", 1.4),
  blossom(11, 29, 5.6, "#D24D57"),
  blossom(22, 21, 5.6, "#E07A82"),
  blossom(29, 35, 5.8, "#D24D57"),
  blossom(19, 42, 4.8, "#E07A82"),
  disc(32, 17, 1.8, "#D24D57"),
  disc(6, 19, 1.8, "#D24D57"),
];

const orchid = () => [
  leaf(18, 50, 3, 30, 2.6, 7, "#3E3833"),
  leaf(18, 50, 37, 42, 2.6, -9, "#3E3833"),
  leaf(18, 50, 8, 14, 2.8, 6, INK),
  leaf(18, 50, 37, 31, 2.6, -6, INK),
  stroke("M18 48Q19 34 25 25", 1, "#5E7D45"),
  petal(25, 25, 12, 8, 6, "#8A6BB8"),
  petal(25, 25, 12, 105, 6, "#A58ACB"),
  petal(25, 25, 12, 250, 6, "#8A6BB8"),
  disc(25, 25, 2.2, "#E8C35A"),
];

/**
 * The 18 petals are 20 degrees apart and so close the circle, in two alternating colours; the disc
 * comes last to cover the point where they meet.
 */
const chrysanthemum = () => [
  stroke("M20 30Q22 41 19 50", 1.3),
  leaf(20, 47, 6, 38, 6, -1, "#4E6B3A"),
  leaf(21, 45, 35, 38, 6, 1, "#5E7D45"),
  ...Array.from({ length: 18 }, (_, i) =>
    petal(20, 25, 12, 20 * i, 3.6, i % 2 ? "#E8A33A" : "#F2C14E"),
  ),
  disc(20, 25, 3.4, "#C9752A"),
];

const bamboo = () => [
  stroke("M13 49 15 15", 3.4, "#3F6B3A"),
  stroke("M23 49 24 22", 2.6, "#3F6B3A"),
  stroke("M11.2 42h4.6M11.8 32h4.6M12.4 22h4.6M21.4 44h3.6M21.6 36h3.6M22 28h3.6", 1.3, "#1F3A1E"),
  leaf(15, 22, 31, 14, 3.8, -1, "#2F5A2C"),
  leaf(14, 22, 3, 29, 3.8, 1, "#3F6B3A"),
  leaf(24, 28, 37, 22, 3.8, -1, "#3F6B3A"),
  leaf(24, 28, 36, 37, 3.8, -1, "#2F5A2C"),
  leaf(13, 33, 3, 42, 3.6, 1, "#2F5A2C"),
];

function spring(): string[] {
  // Each strand is its x, its top and its lower end. Its three leaves are placed from the bottom
  // up: an end of 33 puts them at 31, 26.6 and 22.2, with the middle one turned the other way.
  const strands = [
    [7, 18, 33],
    [13, 16, 31],
    [20, 15, 29],
    [27, 16, 31],
    [34, 19, 38],
  ].flatMap(([x, top, end]) => [
    stroke(`M${x} ${top}Q${x + 2} ${top + 6} ${x} ${end}`, 1.1, "#6E9A4A"),
    ...[0, 1, 2].map((k) => petal(x + 0.6, end - 2 - 4.4 * k, 5, k % 2 ? 145 : 210, 2, "#6E9A4A")),
  ]);
  const swallow =
    "M7 41 10 40Q12 38 15 40Q18 34 28 34Q21 38 20 42L31 42 24 44 30 48 19 45Q19 48 23 51Q14 49 13 44Q10 43 7 41";
  // The bough follows the strands to hide their upper ends.
  return [
    ...strands,
    stroke("M3 20Q18 10 37 20", 2, BOUGH),
    fill(swallow, INK),
    disc(11, 41.4, 1, "#C0392B"),
  ];
}

/**
 * The outer petals come first and the short front one last, so that the flower seems to open
 * towards the viewer.
 */
const summer = () => [
  stroke("M4 47q4-2.4 8 0t8 0 8 0 8 0", 1.6, "#5E8FA8"),
  stroke("M22 32Q25 40 24 46", 1.5, "#4E7A3E"),
  fill("M12 41 17 37.6A8.5 4.4 0 1 0 20 40.4z", "#4E7A3E"),
  ...[-72, 72].map((angle) => petal(22, 32, 14, angle, 6.5, "#E58AA6")),
  petal(22, 32, 18, 0, 8, "#F3B9C9"),
  ...[-34, 34].map((angle) => petal(22, 32, 17, angle, 7, "#EFA2B8")),
  petal(22, 33, 12, 0, 6, "#E58AA6"),
];

/**
 * Five petals fan out around `turn`, shorter towards the sides: for a size of 10 they are 10,
 * about 8.5 and about 7 long. The -3 makes the stalk point away from the middle petal. All is
 * joined into one string, so a leaf is a single piece in the list.
 */
const maple = (x: number, y: number, size: number, turn: number, color: string) =>
  [-100, -50, 0, 50, 100]
    .map((angle) =>
      petal(x, y, size * (1 - Math.abs(angle) / 330), turn + angle, size * 0.45, color),
    )
    .join("") + stroke(`M${x} ${y}L${towards(x, y, -3, turn).join(" ")}`, 0.8, color);

const autumn = () => [
  disc(23, 25, 11, "#F4E3B5"),
  stroke("M3 17Q14 21 26 22L36 19M10 19 11 27M18 21Q22 30 21 38", 1.4, BOUGH),
  maple(11, 28, 9.5, 195, "#C8462E"),
  maple(29, 25, 9, 150, "#D9682F"),
  maple(21, 40, 10, 175, "#B8382A"),
];

/**
 * A triangle around x = 20: a top of 25, a half width of 13 and a height of 17 give the corners
 * 20,25 and 33,42 and 7,42.
 */
const pineTier = (top: number, half: number, height: number) =>
  fill(`M20 ${top}l${half} ${height}h${-2 * half}z`, "#2F5A3C");

/**
 * The lower edge goes back in four steps of half the half width. Their heights, -1, 1.6, -1.6 and
 * 1, add up to 0, so both ends of the ragged edge are level.
 */
const snowCap = (top: number, half: number) =>
  fill(
    `M20 ${top - 1}l${half} ${half * 1.3}l${-half / 2}-1l${-half / 2} 1.6l${-half / 2}-1.6l${-half / 2} 1z`,
    "#F7FAFC",
  );

/**
 * Three lines that cross at x, y: one upright, then the two diagonals.
 */
const snowflake = (x: number, y: number) =>
  stroke(`M${x} ${y - 2.4}v4.8m-2.1-3.6 4.2 2.4m0-2.4-4.2 2.4`, 0.9, "#9FB4C4");

/**
 * The tree is built from the bottom tier up, each with its snow, so that the next tier covers the
 * top of the snow below it.
 */
const winter = () => [
  fill("M2 44Q16 38 38 45V47Q38 50 35 50H5Q2 50 2 47z", "#DCE6EE"),
  stroke("M20 40v6", 3, BOUGH),
  ...[pineTier(25, 13, 17), snowCap(28, 6.4)],
  ...[pineTier(19, 10, 13), snowCap(21, 4.6)],
  ...[pineTier(13, 7, 11), snowCap(14.6, 2.6)],
  ...[snowflake(7, 19), snowflake(33, 22), snowflake(6, 31)],
];

/** The four flowers and the four seasons, each with its name and the colour of its number. */
export const PAINTINGS: [paint: () => string[], sign: string, color: string][] = [
  [plum, "梅", "#B8323C"],
  [orchid, "蘭", "#6A4C9C"],
  [chrysanthemum, "菊", "#B86A12"],
  [bamboo, "竹", "#2F6B2A"],
  [spring, "春", "#4E8A3A"],
  [summer, "夏", "#C2577A"],
  [autumn, "秋", "#B8462A"],
  [winter, "冬", "#3F6E8C"],
];
