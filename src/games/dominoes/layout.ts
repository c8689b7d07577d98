import { ARMS, type Arm, type Hand, type Laid, laidOn, type Side, spinner } from "./hand";
import type { Tile } from "./tiles";

/**
 * A tile on the table. The unit is the width of a tile, which is half its length. The centre of the
 * first tile is at (0, 0), and y points down.
 */
export interface TileRect {
  x: number;
  y: number;
  w: number;
  h: number;
  a: number; // pips of the left or upper half
  b: number;
}

/** A tile and the side to show its ghost on. */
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

/** The number on the half that connects a tile to its line. */
const innerOf = ({ t, out }: Laid): number => (t[0] === out ? t[1] : t[0]);

/** Rotates a rectangle by half a turn around the centre of the table. */
const opposite = ({ x, y, w, h, a, b }: TileRect): TileRect => ({
  x: -x - w,
  y: -y - h,
  w,
  h,
  a: b,
  b: a,
});

/**
 * Lays out the right line: rows that end at `limit` or at x = 1, each running back below the one before.
 * The left line is the same, rotated by half a turn.
 */
function layRow(line: Laid[], isSpinner: boolean, limit: number): TileRect[] {
  let x = isSpinner ? 0.5 : 1; // where the next tile connects
  let y = 0; // the row's centre line
  let direction = 1;
  let overhang = isSpinner ? 1 : 0.5; // how far the row's last tile extends below the centre line
  return line.map((laid) => {
    const { out, dbl } = laid;
    const inner = innerOf(laid);
    const next = x + direction * (dbl ? 1 : 2);
    if (next > limit || next < 1) {
      const corner = standing(direction > 0 ? x - 1 : x, y + overhang, inner, out);
      x -= direction;
      y += overhang + 1.5;
      direction = -direction;
      overhang = 0.5;
      return corner;
    }
    const left = Math.min(x, next);
    x = next;
    overhang = dbl ? 1 : 0.5;
    if (dbl) return standing(left, y - 1, inner, inner);
    return direction > 0 ? lying(left, y - 0.5, inner, out) : lying(left, y - 0.5, out, inner);
  });
}

/** Lays out the lower line, straight down. The upper line is the same, rotated by half a turn. */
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
 * Lays out the tiles of a hand with rows that extend up to `maxX` to each side, and one more tile as a
 * ghost. Tiles never overlap.
 */
export function layout(H: Hand, maxX: number, ghost?: GhostRequest | null): Layout {
  const { root, arms } = H;
  if (!root) return { tiles: [], ghost: ghost ? layRoot(ghost.t) : null };

  const limit = Math.max(3, maxX);
  const asked = ghost && ghost.side !== "root" ? { ...ghost, side: ghost.side } : null;
  const lines = ARMS.map((side: Arm) => {
    const line = asked?.side === side ? [...arms[side], laidOn(H, side, asked.t)] : arms[side];
    const isRow = side === "l" || side === "r";
    const rects = isRow ? layRow(line, spinner(H), limit) : layColumn(line);
    return side === "l" || side === "u" ? rects.map(opposite) : rects;
  });
  const shown = asked ? (lines[ARMS.indexOf(asked.side)].pop() ?? null) : null;
  return { tiles: [layRoot(root), ...lines.flat()], ghost: shown };
}

const TOLERANCE = 1e-9;

/** Whether any two rectangles overlap. Touching doesn't count. */
export const overlaps = (rects: TileRect[]): boolean =>
  rects.some((one, i) =>
    rects
      .slice(i + 1)
      .some(
        (two) =>
          one.x < two.x + two.w - TOLERANCE &&
          two.x < one.x + one.w - TOLERANCE &&
          one.y < two.y + two.h - TOLERANCE &&
          two.y < one.y + one.h - TOLERANCE,
      ),
  );
