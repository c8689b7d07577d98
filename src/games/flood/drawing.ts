import { about } from "./about";
import type { Pass } from "./level";
import { DIRS, E, N, opp, PIECES, type PieceName, S, W } from "./pieces";

/** The side of a cell, in drawing units. */
export const CELL = 100;

export const LIGHT = {
  frame: "#39434E",
  tile: "#EFEAE0",
  tile2: "#E4DED0",
  line: "#D5CDBB",
  casing: "#55626F",
  channel: "#E9EDF0",
  rock: "#8A7F70",
  fleck: "#B7AC9A",
  water: "#1C86D1",
  cursor: "#E8A33A",
};

/** Light pipes on dark tiles. As in the light theme, only the water is bright blue. */
const DARK: typeof LIGHT = {
  frame: "#3D444C",
  tile: "#1F2226",
  tile2: "#262A2F",
  line: "#31363C",
  casing: "#B3BAC1",
  channel: "#363C43",
  rock: "#70675B",
  fleck: "#9A8F7F",
  water: "#47AEF0",
  cursor: "#F2B556",
};

const NAMES = Object.keys(LIGHT) as (keyof typeof LIGHT)[];

/** Styles that set the colours of all drawings in an element: by theme, or always the light ones. */
export const THEMED_COLORS = NAMES.map(
  (name) => `--fl-${name}:var(--light,${LIGHT[name]}) var(--dark,${DARK[name]})`,
).join(";");
export const LIGHT_COLORS = NAMES.map((name) => `--fl-${name}:${LIGHT[name]}`).join(";");

const color = (name: keyof typeof LIGHT) => `var(--fl-${name})`;

/** The midpoint of each side of a cell. 0 is the centre of the cell. */
export const EDGE: Record<number, [x: number, y: number]> = {
  0: [50, 50],
  [N]: [50, 0],
  [E]: [100, 50],
  [S]: [50, 100],
  [W]: [0, 50],
};

/** Degrees by which to rotate a drawing that faces right, so that it faces each side. */
const ROT: Record<number, number> = { [N]: -90, [E]: 0, [S]: 90, [W]: 180 };

const towards = (side: number) => `transform="rotate(${ROT[side]} 50 50)"`;
const sides = (piece: PieceName) => DIRS.filter((side) => PIECES[piece].m & side);

export const isBend = (piece: PieceName | ""): boolean =>
  piece !== "" && PIECES[piece].k === "bend";

/** The path between two sides: an arc around their corner in a bend, otherwise through the centre. */
export function segD(from: number, to: number, isCurved: boolean): string {
  if (!isCurved) {
    return from && from !== opp(to)
      ? `M${EDGE[from]} 50,50 ${EDGE[to]}`
      : `M${EDGE[from]} ${EDGE[to]}`;
  }
  const isLeftTurn = (ROT[to] - ROT[from] + 360) % 360 === 90;
  return `M${EDGE[from]}A50 50 0 0 ${isLeftTurn ? 0 : 1} ${EDGE[to]}`;
}

export function pipeD(piece: PieceName): string {
  const open = sides(piece);
  if (open.length === 2) return segD(open[0], open[1], isBend(piece));
  return open.map((side) => segD(0, side, false)).join("");
}

const line = (path: string, stroke: string, width: number, more = "") =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" ${more}/>`;
const disc = (radius: number, fill: string) =>
  `<circle cx="50" cy="50" r="${radius}" fill="${fill}"/>`;
const flange = (side: number) =>
  `<rect x="92" y="24" width="8" height="52" rx="2" fill="${color("casing")}" ${towards(side)}/>`;

export function pieceSvg(piece: PieceName): string {
  const { turn } = PIECES[piece];
  const path = pipeD(piece);
  const open = sides(piece);
  const hasHub = open.length > 2;
  return [
    line(path, color("casing"), 46),
    hasHub ? disc(27, color("casing")) : "",
    ...open.map(flange),
    line(path, color("channel"), 24),
    hasHub ? disc(15, color("channel")) : "",
    turn ? `<path d="M86 50 70 40V60Z" fill="${color("casing")}" ${towards(turn)}/>` : "",
  ].join("");
}

/** A rock. The shape of its top varies from cell to cell. */
export function rockSvg(cell: number): string {
  const bump = 16 + 2 * ((cell * 7919) % 5);
  const body = `M14 62Q12 36 30 27Q42 ${bump - 8} 60 ${bump + 2}Q84 26 88 56Q90 82 62 86H38Q16 85 14 62Z`;
  const fleck = (shape: string) => `<ellipse ${shape} fill="${color("fleck")}"/>`;
  return [
    `<path d="${body}" fill="${color("rock")}"/>`,
    '<path d="M14 62Q24 77 50 75T88 56Q90 82 62 86H38Q16 85 14 62Z" opacity=".16"/>',
    fleck('cx="38" cy="40" rx="10" ry="6" transform="rotate(-25 38 40)"'),
    fleck('cx="65" cy="54" rx="6" ry="4" opacity=".6"'),
  ].join("");
}

export const WAVES = line(
  "M35 44q7.5-6 15 0t15 0M35 57q7.5-6 15 0t15 0",
  "#FFF",
  4,
  'stroke-linecap="round" opacity=".9"',
);

/** The source's outlet. It overlaps the disc's edge, so that its direction is easy to see. */
export const outletSvg = (side: number): string =>
  `<g ${towards(side)}>${line("M80 50H100", color("casing"), 46)}${flange(E)}${line("M72 50H100", color("channel"), 24)}</g>`;

export const sourceSvg = (outlet: number): string =>
  disc(36, about.color) + outletSvg(outlet) + disc(25, color("water")) + WAVES;

/** One stroke per pass, each with a path length of 100, so that a dash pattern can show part of it. */
export const waterSvg = (piece: PieceName | "", passes: Pass[]): string =>
  passes
    .map(([from, to]) =>
      line(
        segD(from, to, isBend(piece)),
        color("water"),
        17,
        'class="fl-water" pathLength="100" stroke-linejoin="round"',
      ),
    )
    .join("");

export const CURSOR = `<rect x="4" y="4" width="92" height="92" rx="10" fill="none" stroke="${color("cursor")}" stroke-width="6"/>`;

/** A drawing moved to its cell, on a board with this number of columns. */
export const inCell = (cell: number, columns: number, drawing: string): string =>
  `<g transform="translate(${(cell % columns) * CELL} ${Math.floor(cell / columns) * CELL})">${drawing}</g>`;

export const shadeOf = (cell: number, columns: number): "tile" | "tile2" =>
  ((cell % columns) + Math.floor(cell / columns)) % 2 ? "tile2" : "tile";

/** The tiles of a board, inside a frame that is `rim` units wide. */
export function groundSvg(columns: number, rows: number, rim: number): string {
  const tiles = Array.from({ length: columns * rows }, (_, cell) => {
    const place = `x="${(cell % columns) * CELL}" y="${Math.floor(cell / columns) * CELL}"`;
    return `<rect ${place} width="${CELL}" height="${CELL}" fill="${color(shadeOf(cell, columns))}"/>`;
  });
  const width = columns * CELL + rim;
  const height = rows * CELL + rim;
  const frame = `<rect x="${-rim / 2}" y="${-rim / 2}" width="${width}" height="${height}" rx="${2 * rim}" fill="none" stroke="${color("frame")}" stroke-width="${rim}"/>`;
  return `<g stroke="${color("line")}" stroke-width="1.5" style="clip-path:inset(0 round ${1.5 * rim}px)">${tiles.join("")}</g>${frame}`;
}
