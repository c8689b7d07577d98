import { boxOf, type Car, EXIT_ROW, type Lot } from "./lot";

/** A cell's side in the units of every drawing. */
export const U = 40;

type Matrix = [number, number, number, number, number, number];

/** A path and the custom properties, without `--gl-`, that fill and stroke it. */
export interface Shape {
  d: string;
  fill?: string;
  stroke?: [color: string, width: number];
}

/** Shapes and their transform. The board, the shared card and the tutorial all draw these. */
export interface Figure {
  shapes: Shape[];
  matrix: Matrix;
}

const OUTLINE: Shape["stroke"] = ["ink", 2.5];

/** A rectangle whose left corners are rounded by `tail` and whose right ones by `nose`. */
function box(
  x: number,
  y: number,
  width: number,
  height: number,
  tail: number,
  nose = tail,
): string {
  const corner = (r: number, dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx * r} ${dy * r}`;
  const right = x + width;
  const bottom = y + height;
  return `M${x + tail} ${y}H${right - nose}${corner(nose, 1, 1)}V${bottom - nose}${corner(nose, -1, 1)}H${x + tail}${corner(tail, -1, -1)}V${y + tail}${corner(tail, 1, -1)}z`;
}

const wheels = (...xs: number[]): Shape => ({
  d: xs.map((x) => box(x, 1, 9, 8, 2) + box(x, 31, 9, 8, 2)).join(""),
  fill: "ink",
});
const mirrors = (x: number): Shape => ({
  d: box(x, 0.5, 4, 5.5, 1.5) + box(x, 34, 4, 5.5, 1.5),
  fill: "ink",
});

const sedan = (paint: string): Shape[] => [
  { d: box(8, 7.5, 72, 31, 11), fill: "shadow" },
  wheels(12, 56),
  { d: box(5, 4.5, 72, 31, 8, 12.5), fill: paint, stroke: OUTLINE },
  { d: box(24, 8.5, 20, 23, 3), fill: paint === "goal" ? "goal-roof" : "roof" },
  { d: box(16, 8.5, 9, 23, 5, 1) + box(43, 8.5, 14, 23, 1, 8), fill: "glass" },
  mirrors(44),
];

const pickup = (paint: string): Shape[] => [
  { d: box(8, 7.5, 112, 31, 10), fill: "shadow" },
  wheels(16, 99),
  { d: box(5, 5.5, 77, 29, 5), fill: paint, stroke: OUTLINE },
  { d: box(9.5, 9.5, 68, 21, 2.5), fill: "glass" },
  { d: [20, 31, 42, 53, 64].map((x) => `M${x} 12v16`).join(""), stroke: ["slat", 2] },
  { d: box(80, 4.5, 37, 31, 0, 12.5), fill: paint, stroke: OUTLINE },
  { d: box(81, 8.5, 13, 23, 2.5), fill: "roof" },
  { d: box(93, 8.5, 12, 23, 1, 8), fill: "glass" },
  mirrors(94),
];

const HOOD_MARK: Shape = { d: "M63 14l6 6-6 6", stroke: ["mark", 3.5] };

const BLOCK: Shape[] = [
  { d: box(4.5, 4.5, 31, 31, 7), fill: "concrete", stroke: OUTLINE },
  { d: box(9.5, 9.5, 21, 21, 3.5), fill: "concrete-top" },
  { d: "M13 27L27 13M13 19l6-6M21 27l6-6", stroke: OUTLINE },
];

/** The shapes of a vehicle with its nose to the right. */
function parts(n: number, look: number, isGoal: boolean): Shape[] {
  if (isGoal) return [...sedan("goal"), HOOD_MARK];
  return (n === 2 ? sedan : pickup)(`c${(look >> 1) & 3}`);
}

/** A vehicle at its place on the board, turned to face the right way. */
export function vehicle(car: Car, look: number, isGoal: boolean): Figure {
  const { x, y } = boxOf(car);
  const [way, shift] = look & 1 ? [1, 0] : [-1, car.n * U];
  const matrix: Matrix = car.h
    ? [way, 0, 0, 1, x * U + shift, y * U]
    : [0, way, -1, 0, x * U + U, y * U + shift];
  return { shapes: parts(car.n, look, isGoal), matrix };
}

/** The asphalt with its bays and kerb, and the blocks on it. */
export function ground({ rows, cols, walls }: Omit<Lot, "cars">, exitRow = EXIT_ROW): Figure[] {
  const width = cols * U;
  const height = rows * U;
  const bays = Array.from({ length: rows }, (_, row) => ({
    d: Array.from({ length: cols }, (_, col) => box(col * U + 2, row * U + 2, 36, 36, 7)).join(""),
    fill: row === exitRow ? "cell-exit" : "cell",
  }));
  const turn = "a18 18 0 0 0";
  const kerb = `M${width} ${exitRow * U + 3}V18${turn}-18-18H18${turn}-18 18V${height - 18}${turn} 18 18H${width - 18}${turn} 18-18V${exitRow * U + U - 3}`;
  const shapes: Shape[] = [
    { d: box(0, 0, width, height, 18), fill: "lot" },
    ...bays,
    { d: kerb, stroke: ["curb", 6] },
  ];
  const at = (cell: number): Matrix => [1, 0, 0, 1, (cell % cols) * U, Math.floor(cell / cols) * U];
  return [{ shapes, matrix: at(0) }, ...walls.map((wall) => ({ shapes: BLOCK, matrix: at(wall) }))];
}

/** The path of a chevron that points out of the exit. */
export const chevron = (x: number, row = EXIT_ROW): string => `M${x - 4} ${row * U + 12}l8 8-8 8`;

export function markup({ shapes, matrix }: Figure): string {
  const path = ({ d, fill, stroke }: Shape) => {
    const line = stroke ? ` stroke="var(--gl-${stroke[0]})" stroke-width="${stroke[1]}"` : "";
    return `<path d="${d}" fill="${fill ? `var(--gl-${fill})` : "none"}"${line}/>`;
  };
  return `<g transform="matrix(${matrix})">${shapes.map(path).join("")}</g>`;
}
