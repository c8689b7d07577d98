import { area, group, INK, line, type Point, repeated, short } from "./ink";

/** The size of the carpet on both card backs. A band with a border surrounds its field. */
const WIDTH = 50;
const HEIGHT = 70;

/** The point on the opposite side of the centre. */
export const opposite = ([x, y]: Point): Point => [WIDTH - x, HEIGHT - y];

export const steps = (from: number, to: number, by: number): number[] =>
  Array.from({ length: Math.floor((to - from) / by + 1.001) }, (_, i) => from + i * by);

/** Where the border's motifs are, along the top and the left edge. */
export const borderPlaces = (): Point[] => [
  ...steps(5, 45, 4).map((x): Point => [x, 3.4]),
  ...steps(7.6, 62.4, 4.2).map((y): Point => [3.4, y]),
];

/** Rows of points across the field. The odd rows are shifted by half a step. */
export function rows(left: number, top: number, across: number, down: number) {
  return steps(top, HEIGHT - top, down).map((y, row) =>
    steps(left + ((row % 2) * across) / 2, WIDTH - left + 0.5, across).map((x): Point => [x, y]),
  );
}

/** A rectangle with rounded corners, `inset` away from every edge. */
function frame(inset: number, r: number): string {
  const arc = (x: number, y: number) => `a${r} ${r} 0 0 1 ${x} ${y}`;
  const across = short(WIDTH - 2 * inset - 2 * r);
  const down = short(HEIGHT - 2 * inset - 2 * r);
  return `M${inset + r} ${inset}h${across}${arc(r, r)}v${down}${arc(-r, r)}h-${across}${arc(-r, -r)}v-${down}${arc(r, -r)}z`;
}

export const ellipse = (rx: number, ry: number): string =>
  `M${25 - rx} 35a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0-${2 * rx} 0z`;

/** Draws a flower with four petals at each place. */
export function petals(color: string, r: number, places: Point[]): string {
  // one petal, from the middle to the right and back; each of the others is turned by 90 degrees
  let petal: Point[] = [
    [0.3, -0.35],
    [1.05, -0.6],
    [1.05, 0],
    [0, 0.6],
    [-0.75, 0.35],
    [-1.05, 0],
  ];
  let flower = "";
  for (let i = 0; i < 4; i++) {
    flower += `c${petal.map(([x, y]) => `${short(x * r)} ${short(y * r)}`).join(" ")}`;
    petal = petal.map(([x, y]) => [-y, x]);
  }
  return area(color, repeated(places, flower));
}

export const carpetOf = (band: string, border: string, field: string, pattern: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}">${
    area(band, frame(0, 4)) +
    line(INK.gold, 0.5, frame(1.2, 3.4)) +
    border +
    group(`rotate(180 ${WIDTH / 2} ${HEIGHT / 2})`, border) +
    area(field, frame(5.6, 1.4)) +
    pattern +
    line(INK.gold, 0.7, frame(5.6, 1.4))
  }</svg>`;
