import { clamp } from "../../core/random";
import type { Point, Size } from "../../game-kit/boards/canvas";
import type { DominoesEngine } from "./engine";
import type { Arm, Hand } from "./hand";
import type { TileRect } from "./layout";
import type { Tile } from "./tiles";

/** How table units map to pixels. */
export interface Fit {
  u: number; // pixels per unit
  ox: number; // pixel position of the table's (0, 0)
  oy: number;
}

/** Where a tile would go if it were played on a side. */
export interface Ghost {
  side: Arm;
  rect: TileRect;
}

const MARGIN = 10; // free pixels around the tiles
const TAP_SLACK = 0.3; // taps up to this many units beside a ghost still hit it

/**
 * How far rows extend to each side, in units; more on a wider table. With shorter rows a long line
 * would become a narrow column, with tiles too small to read on a phone.
 */
export const roomFor = ({ width, height }: Size): number =>
  clamp(Math.round((4.4 * width) / height), 6, 12);

export const ghostsOf = (
  engine: DominoesEngine,
  H: Hand,
  size: Size,
  t: Tile,
  sides: Arm[],
): Ghost[] =>
  sides.flatMap((side) => {
    const { ghost } = engine.layout(H, roomFor(size), { t, side });
    return ghost ? [{ side, rect: ghost }] : [];
  });

/**
 * Every place where the next tile could go, whether or not it is a double. The table keeps them
 * free, so that nothing moves when a tile is lifted and its ghosts appear.
 */
export const nextPlaces = (engine: DominoesEngine, H: Hand, size: Size): TileRect[] =>
  engine.sides(H).flatMap((side) => {
    const pip = engine.open(H, side);
    const tiles: Tile[] = [[pip, pip], pip ? [0, pip] : [0, 1]];
    return tiles.flatMap((t) => ghostsOf(engine, H, size, t, [side])).map(({ rect }) => rect);
  });

/** Fits these places onto the surface as large as possible. A few tiles alone don't grow to fill it. */
export function fitPlaces(places: TileRect[], { width, height }: Size): Fit {
  const left = Math.min(...places.map(({ x }) => x));
  const right = Math.max(...places.map(({ x, w }) => x + w));
  const top = Math.min(...places.map(({ y }) => y));
  const bottom = Math.max(...places.map(({ y, h }) => y + h));
  const u = Math.min(
    (width - 2 * MARGIN) / (right - left),
    (height - 2 * MARGIN) / (bottom - top),
    Math.min(width, height) / 8,
  );
  return { u, ox: (width - u * (left + right)) / 2, oy: (height - u * (top + bottom)) / 2 };
}

/** The ghost at a point on the surface; the first one if several are close. */
export const ghostAt = (ghosts: Ghost[], { u, ox, oy }: Fit, point: Point): Ghost | undefined =>
  ghosts.find(({ rect }) => {
    const x = (point.x - ox) / u - rect.x;
    const y = (point.y - oy) / u - rect.y;
    return x >= -TAP_SLACK && x <= rect.w + TAP_SLACK && y >= -TAP_SLACK && y <= rect.h + TAP_SLACK;
  });
