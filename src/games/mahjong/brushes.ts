// SVG helpers for the faces of the tiles, which measure 40 by 52 units.
import { OUTLINES } from "./outlines";

export const INK = "#2B2622";

/** The side of the square that an outline fills. */
const EM = 250;

const short = (value: number) => +value.toFixed(1);

/** The point at a distance from another, at an angle in degrees: clockwise from straight up. */
export const towards = (x: number, y: number, far: number, angle: number): [number, number] => [
  short(x + far * Math.sin((angle * Math.PI) / 180)),
  short(y - far * Math.cos((angle * Math.PI) / 180)),
];

export const fill = (path: string, color: string): string => `<path d="${path}" fill="${color}"/>`;

export const disc = (x: number, y: number, r: number, color: string): string =>
  `<circle cx="${x}" cy="${y}" r="${short(r)}" fill="${color}"/>`;

export const stroke = (path: string, width: number, color = INK, opacity = 1): string =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" ` +
  `opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A blade between two points, `w` wide in the middle and bent sideways. */
export function leaf(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  w: number,
  bend: number,
  color: string,
) {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const control = (aside: number) =>
    `${short((x1 + x2) / 2 + (aside * (y1 - y2)) / length)} ` +
    `${short((y1 + y2) / 2 + (aside * (x2 - x1)) / length)}`;
  return fill(
    `M${x1} ${y1}Q${control(bend + w)} ${x2} ${y2}Q${control(bend - w)} ${x1} ${y1}`,
    color,
  );
}

/** A straight blade that grows out of a point. */
export const petal = (
  x: number,
  y: number,
  length: number,
  angle: number,
  w: number,
  color: string,
) => leaf(x, y, ...towards(x, y, length, angle), w, 0, color);

export const blossom = (x: number, y: number, r: number, color: string, eye = "#F2C14E"): string =>
  [0, 72, 144, 216, 288]
    .map((angle) => disc(...towards(x, y, 0.62 * r, angle), r / 2, color))
    .join("") + disc(x, y, 0.28 * r, eye);

/** A Chinese character centred at x, y. */
export const character = (sign: string, x: number, y: number, size: number, color: string) =>
  `<path transform="translate(${x} ${y}) scale(${size / EM})" d="${OUTLINES[sign]}" fill="${color}"/>`;

/** The number and the name of a flower or a season. */
export const corner = (n: number, sign: string, color: string): string =>
  `<text x="6" y="10" font-size="8" font-weight="700" font-family="Vazirmatn,sans-serif" ` +
  `text-anchor="middle" fill="${color}">${n}</text>${character(sign, 29.5, 7.6, 9, INK)}`;
