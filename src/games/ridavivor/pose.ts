import type { Run } from "./drive";

interface WheelPose {
  x: number;
  y: number;
  rot: number;
}

/** The position in which a car is drawn. */
export interface Pose {
  x: number;
  y: number;
  a: number;
  wh: [rear: WheelPose, front: WheelPose];
}

const emptyPose = (): Pose => ({
  x: 0,
  y: 0,
  a: 0,
  wh: [
    { x: 0, y: 0, rot: 0 },
    { x: 0, y: 0, rot: 0 },
  ],
});

const between = (from: number, to: number, share: number) => from + (to - from) * share;

/** Interpolates a car between its last two steps, so that it moves smoothly at any refresh rate. */
export function makeMotion() {
  const before = emptyPose();
  const now = emptyPose(); // refilled for every frame

  /** Call it before each step, or to show a car exactly where it is now. */
  function remember(S: Run): void {
    for (const key of ["x", "y", "a"] as const) before[key] = S[key];
    for (const i of [0, 1] as const) {
      for (const key of ["x", "y", "rot"] as const) before.wh[i][key] = S.wh[i][key];
    }
  }

  /** The pose once `share` of the next step's time has passed. */
  function at(S: Run, share: number): Pose {
    for (const key of ["x", "y", "a"] as const) now[key] = between(before[key], S[key], share);
    for (const i of [0, 1] as const) {
      for (const key of ["x", "y", "rot"] as const) {
        now.wh[i][key] = between(before.wh[i][key], S.wh[i][key], share);
      }
    }
    return now;
  }

  return { remember, at };
}
