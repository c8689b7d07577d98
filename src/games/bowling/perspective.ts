import { PIT } from "./lane";

/** Height of the lane's picture divided by its width. */
const ASPECT = 1.35;

export const FAR_END = PIT + 0.3;

/** Distance of the eye from the foul line. The far end looks over half as wide as the near one. */
const EYE_DISTANCE = 22;

/** Converts between places on the lane and points of a picture `w` wide. */
export function laneView(w: number) {
  const h = w * ASPECT;
  const near = 0.56 * w; // width of the lane at the foul line
  const bottom = 0.94 * h;
  const top = 0.11 * h;
  const sc = (y: number) => EYE_DISTANCE / (EYE_DISTANCE + y);
  const least = sc(FAR_END);

  return {
    w,
    h,
    near,
    sc,
    sx: (x: number, y: number) => w / 2 + x * near * sc(y),
    sy: (y: number) => top + ((bottom - top) * (sc(y) - least)) / (1 - least),
    /** Returns the place on the lane at a point of the picture. */
    lane(px: number, py: number): [x: number, y: number] {
      const scale = ((py - top) / (bottom - top)) * (1 - least) + least;
      return [(px - w / 2) / (near * scale), EYE_DISTANCE / scale - EYE_DISTANCE];
    },
  };
}

export type LaneView = ReturnType<typeof laneView>;
