/*
 * Paints the pitch, the bodies, the aiming arrow and the goal banner on a canvas, and paints the
 * picture for the result card. `onStep` watches each flick and records two things that `draw` and
 * `seen` rely on: when the banner appeared, and how deep the ball went into the goal. These belong
 * to the display alone; the match never reads them.
 */
import type { Ball } from "../../cue/records";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { type Pen, strokeRing } from "../../game-kit/boards/shapes";
import type { FlickView } from "../../game-kit/frames/flick/flick-parts";
import { fittedBoard } from "../../game-kit/page/share-board";
import { ORIGIN, paintArrow, paintBall, paintDisc, paintPitch, WORLD } from "./art";
import type { Flick } from "./flick";
import type { Match } from "./match";
import { discs, L, W } from "./pitch";

const BANNER_MS = 1300;

function paintBodies(pen: Pen, [ball, ...others]: Ball[], upright: number): void {
  // The ball must be the first body. It is painted last, so that no disc covers it.
  for (const disc of others) paintDisc(pen, disc, upright);
  paintBall(pen, ball);
}

/** Shows the pitch: upright in a tall box, and turned with the red end on the left in a wide one. */
export function makePitchView(
  text: { label: string; goal: string },
  redraw: () => void,
): FlickView<Match, Flick> {
  const board = makeCanvas({
    prefix: "fb",
    label: text.label,
    shape: ({ width, height }) => ({ ...WORLD, turns: width > 1.05 * height ? 1 : 0 }),
    redraw,
  });
  // Shifts the pen so that the middle of the pitch falls on the stamp's origin; `draw` then places
  // the stamp at W / 2, L / 2.
  const stampPitch = board.stamp(WORLD.width, WORLD.height, (pen) => {
    pen.translate(-W / 2, -L / 2);
    paintPitch(pen);
  });
  let goalAt = Number.NEGATIVE_INFINITY; // when the goal banner appeared
  /** A ball in the goal, and the deepest position it reached: it would bounce out again. */
  let net: { ball: Ball; deepest: Ball } | null = null;

  function catchBall([ball]: Ball[]): void {
    const depth = ({ y }: Ball) => Math.abs(y - L / 2);
    // Depth is the distance from the halfway line, so it works for both goals. The copy is needed
    // because the flick goes on moving the same ball object.
    const deepest = net && depth(net.deepest) >= depth(ball) ? net.deepest : { ...ball };
    net = { ball, deepest };
  }

  /** The ball and discs as shown to the player: the net holds the ball until the next kick-off. */
  function seen(bodies: Ball[]): Ball[] {
    const [ball, ...others] = bodies;
    // Compares positions, not objects, because `resolve` builds new bodies. After a kick-off
    // line-up the ball is at the centre and no longer matches; after a winning goal there is no
    // line-up, so it stays in the net.
    const isCaught = net?.ball.x === ball.x && net.ball.y === ball.y;
    return isCaught && net ? [net.deepest, ...others] : bodies;
  }

  function paintBanner(pen: Pen, shown: number): void {
    const { width, height } = board.canvas;
    const size = Math.round(0.13 * Math.min(width, height));
    pen.save();
    // Back to plain canvas pixels, so the banner stays level when the pitch is turned.
    pen.setTransform(1, 0, 0, 1, 0, 0);
    // Fades in over the first 15% of the time and out over the last 30%: at 0.85, 0.15 / 0.3 gives
    // half opacity.
    pen.globalAlpha = Math.max(0, Math.min(1, shown / 0.15, (1 - shown) / 0.3));
    pen.fillStyle = "rgba(0,0,0,.45)";
    pen.fillRect(0, height / 2 - 0.85 * size, width, 1.7 * size);
    pen.fillStyle = "#FFF";
    pen.font = `800 ${size}px ${getComputedStyle(document.body).fontFamily || "sans-serif"}`;
    pen.direction = document.dir === "rtl" ? "rtl" : "ltr";
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillText(text.goal, width / 2, height / 2);
    pen.restore();
  }

  return {
    board,
    origin: ORIGIN,
    seen,
    draw(pen, { bodies, now, held, guide }) {
      stampPitch(W / 2, L / 2);
      // Uses an id as an index, so the bodies must stay in order of id.
      if (held !== null) strokeRing(pen, "#FFE15A", 1.4, bodies[held].x, bodies[held].y, 7.3);
      paintBodies(pen, bodies, board.upright());
      if (guide) paintArrow(pen, bodies[guide.id], guide);
      if (now - goalAt < BANNER_MS) paintBanner(pen, (now - goalAt) / BANNER_MS);
    },
    glow: { radius: 7.1, width: 1.1, color: "rgba(255,255,255,.75)" },
    glowing: ({ M, held }) => discs(M, M.turn).filter(({ id }) => id !== held),
    onStep(flick, now) {
      if (flick.goal < 0) net = null;
      else catchBall(flick.balls);
      // The two step counts are equal only in the step of the goal, so the banner starts once. A
      // goal from the kick-off doesn't count and gets none.
      if (flick.goal >= 0 && flick.goalAt === flick.ticks && !flick.kickoff) goalAt = now;
    },
    onNewGame() {
      // Minus infinity makes the banner's age infinite, so it is neither painted nor reported as
      // busy. The net can stay: the next step without a goal clears it.
      goalAt = Number.NEGATIVE_INFINITY;
    },
    isBusy: (now) => now - goalAt < BANNER_MS,
    cardPaint: ({ b }) =>
      fittedBoard(WORLD, (pen) => {
        pen.translate(ORIGIN.x, ORIGIN.y);
        paintPitch(pen);
        paintBodies(pen, seen(b), 0);
      }),
  };
}
