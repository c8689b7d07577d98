import { wrap } from "../../game-kit/rules/wrap";
import { kindAt, type Surface, type Track, VH, VW, WALL, WALL_WIDTH, wrapAng } from "./track";

/** What a pixel shows. */
export const KIND = { road: 0, kerb: 1, grass: 2, wall: 3, out: 4, start: 5 } satisfies Record<
  Surface | "start",
  number
>;

/** Road edges run through the middles of pixels: so far over the edge, a pixel still lies inside. */
export const SLACK = 0.05;

/** The world pixel by pixel, row by row. */
export interface PixelMap {
  kinds: Uint8Array;
  /** How far along the track a pixel lies; the land beyond the walls looks alike everywhere. */
  arcs: Float32Array;
}

/**
 * Tells what each pixel of a track's picture shows. Each sample of the track looks at the strip of
 * pixels beside it: further along a neighbour is nearer, also round the outside of a bend. To ask
 * the whole line for each pixel takes far longer.
 */
export function mapPixels({ pts, n, step, L }: Track): PixelMap {
  const reach = WALL + WALL_WIDTH + step;
  const kinds = new Uint8Array(VW * VH).fill(KIND.out);
  const arcs = new Float32Array(VW * VH);
  const distances = new Float64Array(VW * VH).fill(reach * reach); // to the nearest sample, squared
  pts.forEach(({ x, y, ang, s }, i) => {
    const bend = wrapAng(pts[(i + 1) % n].ang - pts[(i + n - 1) % n].ang) / (2 * step);
    const cos = Math.cos(ang);
    const sin = Math.sin(ang);
    const half = Math.abs(step / cos); // of the strip's width in each row
    const top = Math.max(0, Math.floor(y - reach));
    const bottom = Math.min(VH - 1, Math.floor(y + reach));
    for (let row = top; row <= bottom; row++) {
      const dy = row + 0.5 - y;
      const middle = (-dy * sin) / cos;
      const left = Math.max(0, Math.floor(x + Math.max(-reach, middle - half)));
      const right = Math.min(VW - 1, Math.floor(x + Math.min(reach, middle + half)));
      for (let column = left; column <= right; column++) {
        const dx = column + 0.5 - x;
        const distance = dx * dx + dy * dy;
        const pixel = row * VW + column;
        if (distance >= distances[pixel]) continue;
        distances[pixel] = distance;
        const aside = dy * cos - dx * sin;
        const kind = kindAt(Math.abs(aside) - SLACK);
        // the outside of a bend is longer than its middle: stripes grow there, and don't overlap
        const arc = wrap(s + (dx * cos + dy * sin) / (1 - bend * aside), L);
        const isStart = kind === "road" && (arc < 3 || arc > L - 1);
        kinds[pixel] = isStart ? KIND.start : KIND[kind];
        arcs[pixel] = arc;
      }
    }
  });
  return { kinds, arcs };
}
