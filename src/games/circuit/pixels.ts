import { wrap } from "../../game-kit/rules/wrap";
import {
  bandAt,
  type Sample,
  type Surface,
  type Track,
  VH,
  VW,
  WALL,
  WALL_WIDTH,
  wrapAng,
} from "./track";

/** What a pixel shows. The surfaces have the indices that `bandAt` returns. */
export const KIND = { road: 0, kerb: 1, grass: 2, wall: 3, out: 4, start: 5 } satisfies Record<
  Surface | "start",
  number
>;

/** Edges run through the centres of pixels: a centre this far outside still counts as inside. */
export const SLACK = 0.05;

const REACH = WALL + WALL_WIDTH + SLACK;

/** The world pixel by pixel, row by row. */
export interface PixelMap {
  kinds: Uint8Array;
  /** Distance along the track, set only where it is needed: on kerbs, walls and the start line. */
  arcs: Float32Array;
}

/**
 * Determines what each pixel of a track's picture shows. Each sample of the track handles the
 * pixels that are nearer to it than to its two neighbours, which is much faster than searching the
 * whole track for every pixel.
 */
export function mapPixels({ pts, n, step, L }: Track): PixelMap {
  const kinds = new Uint8Array(VW * VH).fill(KIND.out);
  const arcs = new Float32Array(VW * VH);
  pts.forEach((sample, i) => {
    const { x, y, ang, s } = sample;
    const before = pts[(i + n - 1) % n];
    const after = pts[(i + 1) % n];
    const bend = wrapAng(after.ang - before.ang) / (2 * step);
    const cos = Math.cos(ang);
    const sin = Math.sin(ang);
    const across = REACH * Math.abs(sin) + step * Math.abs(cos);
    const down = REACH * Math.abs(cos) + step * Math.abs(sin);
    const bottom = Math.min(VH, y + down);
    const isByStart = i < 3 || i > n - 3;
    const first = halfway(before, sample);
    const last = halfway(after, sample);
    for (let row = Math.max(0, Math.floor(y - down)); row < bottom; row++) {
      const dy = row + 0.5 - y;
      const from = first.x + (first.y - row - 0.5) * first.slope;
      const to = last.x + (last.y - row - 0.5) * last.slope;
      const left = Math.max(0, x - across, before.x <= x ? from : 0, after.x > x ? 0 : to);
      const right = Math.min(VW, x + across, before.x <= x ? VW : from, after.x > x ? to : VW);
      for (let column = Math.ceil(left - 0.5); column < right - 0.5; column++) {
        const dx = column + 0.5 - x;
        const aside = dy * cos - dx * sin;
        const kind = bandAt(Math.abs(aside) - SLACK);
        if (kind === KIND.out) continue;
        const pixel = row * VW + column;
        kinds[pixel] = kind;
        if (kind === KIND.grass || (kind === KIND.road && !isByStart)) continue;
        // the outside of a bend is longer than its centre line, so stripes are longer there too
        const arc = wrap(s + (dx * cos + dy * sin) / (1 - bend * aside), L);
        if (kind === KIND.road && (arc < 3 || arc > L - 1)) kinds[pixel] = KIND.start;
        arcs[pixel] = arc;
      }
    }
  });
  return { kinds, arcs };
}

/**
 * Returns the line of all points that are equally far from two samples: one of its points, and how
 * far it moves left with each row, which is infinite for a horizontal line.
 */
const halfway = (one: Sample, other: Sample) => ({
  x: (one.x + other.x) / 2,
  y: (one.y + other.y) / 2,
  slope: (other.y - one.y) / (other.x - one.x),
});
