import { ARMS, type Arm, type Hand, type Laid, laidOn, type Side, spinner } from "./hand";
import type { Tile } from "./tiles";

/**
 * A tile on the table. The unit is half a tile's length, which is its width; the middle of the first
 * tile is at 0, 0, and y runs down.
 */
export interface TileRect {
  x: number;
  y: number;
  w: number;
  h: number;
  a: number; // pips of the left half, or of the upper one
  b: number;
}

/** Asks where a tile would lie. */
export interface GhostRequest {
  t: Tile;
  side: Side;
}

export interface Layout {
  tiles: TileRect[];
  ghost: TileRect | null;
}

const lying = (x: number, y: number, a: number, b: number): TileRect => ({
  x,
  y,
  w: 2,
  h: 1,
  a,
  b,
});
const standing = (x: number, y: number, a: number, b: number): TileRect => ({
  x,
  y,
  w: 1,
  h: 2,
  a,
  b,
});

/** The half by which a tile hangs on its line. */
const innerOf = ({ t, out }: Laid): number => (t[0] === out ? t[1] : t[0]);

/** Turns a rectangle by half a turn around the middle of the table. */
const opposite = ({ x, y, w, h, a, b }: TileRect): TileRect => ({
  x: -x - w,
  y: -y - h,
  w,
  h,
  a: b,
  b: a,
});

/**
 * The right line: rows between x = 1 and `lim`, each running back under the one before it. The left
 * line is the same, half a turn round.
 */
function layRow(line: Laid[], isSpinner: boolean, lim: number): TileRect[] {
  let x = isSpinner ? 0.5 : 1; // where the next tile attaches
  let y = 0; // the middle of the row
  let way = 1;
  let overhang = isSpinner ? 1 : 0.5; // how far the row's last tile reaches below its middle
  return line.map((laid) => {
    const { out, dbl } = laid;
    const inner = innerOf(laid);
    const next = x + way * (dbl ? 1 : 2);
    if (next > lim || next < 1) {
      const corner = standing(way > 0 ? x - 1 : x, y + overhang, inner, out);
      x -= way;
      y += overhang + 1.5;
      way = -way;
      overhang = 0.5;
      return corner;
    }
    const left = Math.min(x, next);
    x = next;
    overhang = dbl ? 1 : 0.5;
    if (dbl) return standing(left, y - 1, inner, inner);
    return way > 0 ? lying(left, y - 0.5, inner, out) : lying(left, y - 0.5, out, inner);
  });
}

/** The spinner's lower line runs straight down; the upper one is the same, half a turn round. */
function layColumn(line: Laid[]): TileRect[] {
  let y = 1;
  return line.map((laid) => {
    const { out, dbl } = laid;
    const top = y;
    y += dbl ? 1 : 2;
    return dbl ? lying(-1, top, out, out) : standing(-0.5, top, innerOf(laid), out);
  });
}

const layRoot = ([a, b]: Tile): TileRect =>
  a === b ? standing(-0.5, -1, a, b) : lying(-1, -0.5, a, b);

/**
 * Where the tiles of a hand lie when its rows may reach `maxX` to each side, and where one more tile
 * would. No tile ever lies on another.
 */
export function layout(H: Hand, maxX: number, ghost?: GhostRequest | null): Layout {
  const { root, arms } = H;
  if (!root) return { tiles: [], ghost: ghost ? layRoot(ghost.t) : null };

  const lim = Math.max(3, maxX);
  const asked = ghost && ghost.side !== "root" ? { ...ghost, side: ghost.side } : null;
  const lines = ARMS.map((side: Arm) => {
    const line = asked?.side === side ? [...arms[side], laidOn(H, side, asked.t)] : arms[side];
    const isRow = side === "l" || side === "r";
    const rects = isRow ? layRow(line, spinner(H), lim) : layColumn(line);
    return side === "l" || side === "u" ? rects.map(opposite) : rects;
  });
  const shown = asked ? (lines[ARMS.indexOf(asked.side)].pop() ?? null) : null;
  return { tiles: [layRoot(root), ...lines.flat()], ghost: shown };
}

const EDGE = 1e-9;

/** Whether any two of them lie on each other; touching is none of it. */
export const overlaps = (rects: TileRect[]): boolean =>
  rects.some((one, i) =>
    rects
      .slice(i + 1)
      .some(
        (two) =>
          one.x < two.x + two.w - EDGE &&
          two.x < one.x + one.w - EDGE &&
          one.y < two.y + two.h - EDGE &&
          two.y < one.y + one.h - EDGE,
      ),
  );
