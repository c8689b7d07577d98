/*
 * Paints the carrom board on a canvas and animates pieces sinking into pockets. `onStep` records
 * each drop with its time, `draw` paints the sinking pieces beneath those in play, and `onRest`
 * clears the record. Board coordinates start inside the frame, so the frame itself lies at
 * negative positions.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../cue/records";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { fillOval, type Pen } from "../../game-kit/boards/shapes";
import type { FlickView } from "../../game-kit/frames/flick/flick-parts";
import { fittedBoard } from "../../game-kit/page/share-board";
import { FACE, FR, paintBoard, paintCoin, paintCoins, paintGuide, paintStriker } from "./art";
import type { Board } from "./board";
import type { CarromEngine } from "./engine";
import type { Strike } from "./strike";

/** A piece moving from where it dropped to the centre of its pocket. */
interface Sink extends Point {
  id: number;
  pocket: number;
  t0: number;
}

export function makeBoardView(
  engine: CarromEngine,
  label: string,
  redraw: () => void,
): FlickView<Board, Strike> {
  const { S, RC, RS, POCKETS } = engine;
  const whole = { width: S + 2 * FR, height: S + 2 * FR };
  const canvas = makeCanvas({ prefix: "cm", label, ...whole, redraw });
  // Painted once around the stamp's centre, which is why `draw` places it at the middle of the
  // board.
  const stampBoard = canvas.stamp(whole.width, whole.height, (pen) => {
    pen.translate(-S / 2, -S / 2);
    paintBoard(pen);
  });
  let sinks: Sink[] = [];

  function paintSinks(pen: Pen, now: number): void {
    for (const { id, pocket, t0, ...from } of sinks) {
      // Runs from 0 to 1. At 0.5 a coin is halfway to the pocket's centre, at 65% of its radius
      // and 70% opacity.
      const sunk = (now - t0) / engine.Cue.SINK_MS;
      if (sunk >= 1) continue;
      const x = from.x + (POCKETS[pocket].x - from.x) * sunk;
      const y = from.y + (POCKETS[pocket].y - from.y) * sunk;
      pen.globalAlpha = 1 - 0.6 * sunk;
      if (id === 0) fillOval(pen, FACE, x, y, RS * (1 - 0.7 * sunk));
      else paintCoin(pen, id, x, y, RC * (1 - 0.7 * sunk));
    }
    // Without this reset, the coins and striker painted next would be translucent too.
    pen.globalAlpha = 1;
  }

  return {
    board: canvas,
    origin: { x: FR, y: FR },
    draw(pen, { M, bodies, now, isMoving, guide }) {
      const [striker] = bodies;
      const { x, y } = M.b[0]; // where it will be shot from
      pen.clearRect(-FR, -FR, whole.width, whole.height); // for the board's transparent corners
      stampBoard(S / 2, S / 2);
      paintSinks(pen, now);
      paintCoins(pen, bodies);
      // after the last shot the striker stays where it stopped
      const isFree = isMoving || M.over || engine.canPlace(M, x);
      if (striker.inPlay) paintStriker(pen, striker, isFree);
      if (guide) paintGuide(pen, bodies, guide, engine.ray(M, x, y, guide.angle));
    },
    glow: { radius: RS + 1.4, width: 0.6, color: "rgba(140,84,100,.75)" },
    glowing: ({ bodies, isTouched }) => (isTouched ? [] : [bodies[0]]),
    onStep({ drops }, now) {
      if (drops.length === 0) return;
      // Several steps can share one `now`; the pop sounds only for the first drop at that time.
      if (!sinks.some(({ t0 }) => t0 === now)) Tavrin.audio.sfx("pop");
      // Copies each drop, because the strike empties its own list at the next step.
      sinks.push(...drops.map((drop) => ({ ...drop, t0: now })));
    },
    onRest() {
      sinks = [];
    },
    cardPaint: ({ b }) =>
      fittedBoard(whole, (pen) => {
        // Moves the origin inside the frame, as `origin` does for the live canvas.
        pen.translate(FR, FR);
        paintBoard(pen);
        paintCoins(pen, b);
      }),
  };
}
