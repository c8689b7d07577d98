import type { Ball } from "../../../cue/records";
import { byMotion } from "../../time/bot-turn";

const GLIDE_MS = 260;

/**
 * After a shot the rules put pieces elsewhere: the striker on its line, the discs in their places for
 * the kick-off. This shows them gliding there. They can be shot at once.
 */
export function makeGlide() {
  let from: Ball[] = [];
  let t0 = Number.NEGATIVE_INFINITY;

  const isOn = (now: number) => now - t0 < byMotion(GLIDE_MS, 0);

  return {
    isOn,
    start(bodies: Ball[]): void {
      from = bodies;
      t0 = performance.now();
    },
    drop(): void {
      t0 = Number.NEGATIVE_INFINITY;
    },
    /** Returns the bodies as they are shown now, on their way to where they are. */
    show(bodies: Ball[], now: number): Ball[] {
      if (!isOn(now)) return bodies;
      const left = (1 - Math.max(0, now - t0) / GLIDE_MS) ** 2;
      return bodies.map((body, i) => {
        if (!from[i].inPlay) return body;
        const x = body.x + (from[i].x - body.x) * left;
        const y = body.y + (from[i].y - body.y) * left;
        return { ...body, x, y };
      });
    },
  };
}
