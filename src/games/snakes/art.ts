/*
 * Paints one ladder or one snake onto a canvas, in units of board squares. Both painters take a
 * Line and sample its `at` function, so a picture follows the same path that a token later
 * travels. Each lays down its shadow first and then the coloured layers, and restores the pen
 * after moving or turning it.
 */
import { beginLine, fillOval, type Pen, through } from "../../game-kit/boards/shapes";
import type { Line } from "./lines";

/** The colours of each snake's body and stripes. */
export const SKINS = [
  ["#3E9B4F", "#2C7438"],
  ["#C9822B", "#94591A"],
  ["#4F8FBF", "#2F6690"],
  ["#B5524B", "#86342F"],
];

export const WOOD = { rail: "#8A5A2B", rung: "#C8904F", shine: "#E6BC84" };

const SHADOW = { x: 0.05, y: 0.07, color: "rgba(0, 0, 0, 0.18)" };
const RAIL = 0.19; // distance of each rail from the middle of the ladder

export function paintLadder(pen: Pen, { len, at }: Line): void {
  const foot = at(0);
  const top = at(1);
  // Rungs sit about 0.36 apart, each in the middle of its gap: a length of 3.6 gives 10 rungs, the
  // first at 0.18.
  const gaps = Math.round(len / 0.36);

  function rungs(shift = 0): void {
    for (let i = 0; i < gaps; i++) {
      const x = (len * (i + 0.5)) / gaps + shift;
      through(pen, x, -RAIL, x, RAIL);
    }
  }

  function rails(shift = 0): void {
    for (const y of [-RAIL, RAIL]) through(pen, -0.06, y + shift, len + 0.06, y + shift);
  }

  /** Strokes parts that are laid out along the x axis, with the ladder's foot at the origin. */
  function stroke(color: string, width: number, parts: () => void, off = { x: 0, y: 0 }): void {
    pen.save();
    // The offset is applied before the rotation, so the shadow falls the same way on the board
    // whatever the ladder's slant.
    pen.translate(foot.x + off.x, foot.y + off.y);
    pen.rotate(Math.atan2(top.y - foot.y, top.x - foot.x));
    beginLine(pen, color, width);
    parts();
    pen.stroke();
    pen.restore();
  }

  function frame(): void {
    rails();
    rungs();
  }

  // Rails and rungs share one stroke here, so the translucent shadow doesn't darken where they
  // cross. After that, later strokes cover earlier ones: the rails hide the ends of the rungs.
  stroke(SHADOW.color, 0.1, frame, SHADOW);
  stroke(WOOD.rail, 0.1, rungs);
  stroke(WOOD.rung, 0.07, () => rungs(0.012));
  stroke(WOOD.shine, 0.02, () => rungs(0.028));
  stroke(WOOD.rail, 0.105, rails);
  stroke(WOOD.rung, 0.028, () => rails(-0.018));
}

export function paintSnake(pen: Pen, { len, at }: Line, skin: number): void {
  // The skins repeat when there are more snakes than skins, so a fifth snake looks like the first.
  const [main, stripe] = SKINS[skin % SKINS.length];
  const n = Math.max(24, Math.round(14 * len));
  const points = Array.from({ length: n + 1 }, (_, i) => at(i / n));

  function paintBody(colorOf: (segment: number) => string): void {
    for (let i = 0; i < n; i++) {
      // The body tapers from 0.3 at the head to almost 0.08 at the tail, which is why each segment
      // needs a stroke of its own.
      beginLine(pen, colorOf(i), 0.3 - (0.22 * i) / n);
      through(pen, points[i].x, points[i].y, points[i + 1].x, points[i + 1].y);
      pen.stroke();
    }
  }

  pen.save();
  pen.translate(SHADOW.x, SHADOW.y);
  paintBody(() => SHADOW.color);
  pen.restore();

  pen.save();
  // Stripes change every three segments: 0 to 2 are plain, 3 to 5 striped.
  paintBody((i) => (Math.floor(i / 3) % 2 === 1 ? stripe : main));
  // The neck is the third point. The direction from it to the head turns the face away from the
  // body.
  const [head, , neck] = points;
  pen.translate(head.x, head.y);
  pen.rotate(Math.atan2(head.y - neck.y, head.x - neck.x));
  paintHead(pen, main);
  pen.restore();
}

/** Paints the head at the origin, facing along the x axis. */
function paintHead(pen: Pen, color: string): void {
  // The tongue goes first so that the head covers its root at x 0.2 and only the fork sticks out.
  beginLine(pen, "#D23B3B", 0.03);
  through(pen, 0.36, -0.05, 0.2, 0, 0.36, 0.05);
  pen.stroke();
  fillOval(pen, color, 0, 0, 0.24, 0.18);
  for (const side of [-0.08, 0.08]) {
    fillOval(pen, "#FFFFFF", 0.07, side, 0.055);
    fillOval(pen, "#1B1B1B", 0.09, side, 0.028);
  }
}
