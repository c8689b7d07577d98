import type { Point } from "../../game-kit/boards/canvas";

/** The line that a token climbs or slides along, in squares. */
export interface Line {
  len: number; // straight-line distance between its ends
  /** The point at `t`, which runs from 0 at the start to 1 at the end. */
  at(t: number): Point;
}

export const ladderLine = (foot: Point, top: Point): Line => ({
  len: Math.hypot(top.x - foot.x, top.y - foot.y),
  at: (t) => ({ x: foot.x + t * (top.x - foot.x), y: foot.y + t * (top.y - foot.y) }),
});

/** A wavy line, widest in the middle. It ends on a crest, slightly off the centre of the square. */
export function snakeLine(head: Point, tail: Point): Line {
  const straight = ladderLine(head, tail);
  const { len } = straight;
  const waves = Math.max(1.5, Math.round(len / 1.7) + 0.5);
  const amp = Math.min(0.42, 0.18 + 0.03 * len);

  function at(t: number): Point {
    const swell = 0.35 + 0.65 * Math.sin(Math.PI * Math.min(1, 1.15 * t));
    const aside = (Math.sin(Math.PI * waves * t) * amp * swell) / len;
    const { x, y } = straight.at(t);
    return { x: x - aside * (tail.y - head.y), y: y + aside * (tail.x - head.x) };
  }

  return { len, at };
}
