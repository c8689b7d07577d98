import { PIT } from "./lane";

/** The lane's picture is so much higher than wide. */
const ASPECT = 1.35;

export const FAR_END = PIT + 0.3;

/** How far behind the foul line the eye is: the far end keeps over half the near width. */
const D = 22;

/** The lane as it is seen in a picture `w` wide. */
export function laneView(w: number) {
  const h = w * ASPECT;
  const near = 0.56 * w; // its width at the foul line
  const bottom = 0.94 * h;
  const top = 0.11 * h;
  const sc = (y: number) => D / (D + y);
  const least = sc(FAR_END);

  return {
    w,
    h,
    near,
    sc,
    sx: (x: number, y: number) => w / 2 + x * near * sc(y),
    sy: (y: number) => top + ((bottom - top) * (sc(y) - least)) / (1 - least),
    /** The place on the lane under a point of the picture. */
    lane(px: number, py: number): [x: number, y: number] {
      const scale = ((py - top) / (bottom - top)) * (1 - least) + least;
      return [(px - w / 2) / (near * scale), D / scale - D];
    },
  };
}

export type LaneView = ReturnType<typeof laneView>;
