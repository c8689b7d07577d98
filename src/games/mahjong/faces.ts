/*
 * Turns the number of a face into SVG markup, or into a name for screen readers. Both ways split
 * the numbers at the same limits: suits below 27, honours below 34, then paintings. The drawing
 * functions return lists of pieces, which `faceMarkup` joins and `faceSvg` wraps and keeps.
 */
import { character, corner, disc } from "./brushes";
import { FLOWERS } from "./dealing";
import { PAINTINGS } from "./paintings";

const RED = "#C0392B";
const BLUE = "#1F6FB2";
const GREEN = "#2E8B57";
const DARK_BLUE = "#1F3A5F";
const CREAM = "#FBF7EE";

const NUM_ZH = "一二三四五六七八九";
/**
 * Indexed by face minus 27, so the order matters: face 31 gives index 4, "中". Each sign is a
 * single UTF-16 unit, which makes indexing the string possible.
 */
const HONOURS = "東南西北中發□"; // the winds, then the dragons
const WINDS = 27;
const DRAGONS = 31;

/** The centres of the pips, for each count from 1. */
const DOTS = [
  "20,26",
  "20,14 20,38",
  "10,12 20,26 30,40",
  "11,14 29,14 11,38 29,38",
  "11,12 29,12 20,26 11,40 29,40",
  "11,12 29,12 11,26 29,26 11,40 29,40",
  "10,9 20,13 30,17 11,31 29,31 11,43 29,43",
  "11,9 29,9 11,20 29,20 11,32 29,32 11,43 29,43",
  "10,12 20,12 30,12 10,26 20,26 30,26 10,40 20,40 30,40",
].map((pips) => pips.split(" ").map((pip) => pip.split(",").map(Number)));

/** The radius of the rings, for each count from 1: as large as possible without touching. */
const RINGS = [9, 5.5, 5.5, 5.5, 4.6, 4.6, 4, 4.2, 3.8];

/** A rectangle around a point. */
const box = (x: number, y: number, w: number, h: number, round: number, look: string) =>
  `<rect x="${x - w / 2}" y="${y - h / 2}" width="${w}" height="${h}" rx="${round}" ${look}/>`;

const outlined = (color: string, width: number) =>
  `fill="none" stroke="${color}" stroke-width="${width}"`;

/**
 * Colours follow the order of the pips in `DOTS`. The nine are listed row by row, so `k % 3` gives
 * each column its own colour.
 */
function circles(count: number): string[] {
  const r = RINGS[count - 1];
  return DOTS[count - 1].map(([x, y], k) => {
    const color = count === 1 ? RED : [BLUE, GREEN, RED][k % 3];
    return `<circle cx="${x}" cy="${y}" r="${r}" ${outlined(color, 2.2)}/>${disc(x, y, 0.35 * r, color)}`;
  });
}

function bamboo(count: number): string[] {
  const band = `fill="${CREAM}"`;
  if (count === 1) {
    return [
      box(20, 26, 8, 36, 4, `fill="${GREEN}"`),
      box(20, 25.5, 8, 3, 0, band),
      disc(20, 10, 4, RED),
    ];
  }
  // No stick has index -1, so even counts and 3 stay green. For 5 this is index 2 and for 9 index
  // 4, both at 20,26.
  const red = count >= 5 && count % 2 === 1 ? Math.floor(count / 2) : -1;
  // the rows of 7 and 8 are closer: longer sticks would run into each other
  const length = count >= 7 && count < 9 ? 10.4 : 12;
  return DOTS[count - 1].map(
    ([x, y], k) =>
      box(x, y, 4.6, length, 2.2, `fill="${k === red ? RED : GREEN}"`) +
      box(x, y, 4.6, 1.2, 0, band),
  );
}

function honour(face: number): string[] {
  const sign = HONOURS[face - WINDS];
  if (face < DRAGONS) return [character(sign, 20, 26, 24, DARK_BLUE)];
  // The last dragon isn't a character: it gets two nested frames below. Here only faces 31 and 32
  // remain, red and green.
  if (sign !== "□") return [character(sign, 20, 26, 26, face === DRAGONS ? RED : GREEN)];
  return [box(20, 26, 24, 32, 3, outlined(BLUE, 3)), box(20, 26, 14, 22, 2, outlined(BLUE, 1.5))];
}

const characters = (count: number) => [
  character(NUM_ZH[count - 1], 20, 15.5, 17, DARK_BLUE),
  character("萬", 20, 38, 18, RED),
];

/**
 * Holds for faces below 27 only. Face 14 is in suit 1 and has count 6.
 */
const suitOf = (face: number) => Math.floor(face / 9);
const countOf = (face: number) => (face % 9) + 1;
/**
 * Flowers and seasons are each numbered from 1 to 4: 37 gives 4, and 38 gives 1 again.
 */
const numberOf = (painting: number) => ((painting - FLOWERS) % 4) + 1;

/** The drawing on a face, 40 by 52 units. */
export function faceMarkup(face: number): string {
  // The order of these functions defines the suits. The names at the end of `faceName` must keep
  // the same order.
  if (face < WINDS) return [circles, bamboo, characters][suitOf(face)](countOf(face)).join("");
  if (face < FLOWERS) return honour(face).join("");
  const [paint, sign, color] = PAINTINGS[face - FLOWERS];
  return paint().join("") + corner(numberOf(face), sign, color);
}

const faceCache: string[] = [];

export function faceSvg(face: number): string {
  // A drawing depends on nothing but its face, so it is made at the first request and reused.
  faceCache[face] ??= `<svg viewBox="0 0 40 52" aria-hidden="true">${faceMarkup(face)}</svg>`;
  return faceCache[face];
}

/** The name of a face for screen readers. */
export function faceName(face: number): string {
  // The limits are tested from the top down, so each later line can rely on the face being below
  // the previous limit.
  if (face >= FLOWERS) return `${PAINTINGS[face - FLOWERS][1]} ${numberOf(face)}`;
  if (face >= WINDS) return HONOURS[face - WINDS];
  const count = countOf(face);
  return [`${count} ●`, `${count} |`, `${NUM_ZH[count - 1]}萬`][suitOf(face)];
}
