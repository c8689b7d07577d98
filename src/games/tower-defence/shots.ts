/*
 * Paints the shots of the towers and their impacts, each as a function of how much of it has
 * passed. `FLIGHTS` gives every kind of shot a duration, a painter and perhaps an impact to
 * follow, while `WITHOUT_MOTION` is one short fading line. Painters wrapped in `inFlight` work in
 * cells around the moving shot; the others work in board coordinates and multiply by `CELL`
 * themselves.
 */
import { beginLine, fillOval, type Pen, strokeRing, through } from "../../game-kit/boards/shapes";
import type { Shot } from "./battle";
import { CELL } from "./figures";

/** Draws a shot or its impact. `done` says how much of it has passed, from 0 to 1. */
export type ShotPainter = (pen: Pen, shot: Shot, done: number) => void;

/** A line that fades. A tesla's changes shape in every frame. */
const drawBolt: ShotPainter = (pen, { kind, x1, y1, x2, y2, color }, done) => {
  // Bends 0 and 4 give a remainder of 0 and stay in place, so the line keeps its exact ends. The
  // three between them move by up to 0.175 cells along each axis.
  const jitter = (bend: number) =>
    kind === "tesla" && bend % 4 > 0 ? 0.35 * (Math.random() - 0.5) : 0;
  pen.globalAlpha = 1 - done;
  beginLine(pen, color, 3);
  for (let bend = 0; bend <= 4; bend++) {
    pen.lineTo(
      (x1 + ((x2 - x1) * bend) / 4 + jitter(bend)) * CELL,
      (y1 + ((y2 - y1) * bend) / 4 + jitter(bend)) * CELL,
    );
  }
  pen.stroke();
  // Back to opaque, or whatever this pen paints next would be faded too.
  pen.globalAlpha = 1;
};

/** Paints with the origin at the point that the shot has reached, and cells as units. */
const inFlight =
  (paint: ShotPainter): ShotPainter =>
  (pen, shot, done) => {
    const { x1, y1, x2, y2 } = shot;
    pen.save();
    // Halfway from x = 2 to x = 6, the origin is at 4 cells. The same call scales by `CELL`, so
    // line widths inside `paint` are in cells too; a width in board units has to be divided by
    // `CELL`, as in the outline of the ball.
    pen.transform(CELL, 0, 0, CELL, (x1 + (x2 - x1) * done) * CELL, (y1 + (y2 - y1) * done) * CELL);
    paint(pen, shot, done);
    pen.restore();
  };

function fillShape(pen: Pen, color: string, ...points: number[]): void {
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, ...points);
  pen.fill();
}

const drawArrow = inFlight((pen, { x1, y1, x2, y2, color }) => {
  // Turns the x axis towards the target, so the shaft and the tip can be given as if the arrow
  // flew to the right.
  pen.rotate(Math.atan2(y2 - y1, x2 - x1));
  beginLine(pen, color, 0.08);
  through(pen, -0.34, 0, 0.12, 0);
  pen.stroke();
  fillShape(pen, color, 0.26, 0, 0.08, -0.11, 0.08, 0.11);
});

const drawBall = inFlight((pen, _, done) => {
  // Half a sine wave: 0 at both ends and 0.45 cells up in the middle, negative because y grows
  // downwards. The shadow doesn't use `y`, so it stays on the ground while the ball rises.
  const y = -0.45 * Math.sin(Math.PI * done);
  fillOval(pen, "rgba(0,0,0,.18)", 0, 0.06, 0.1, 0.05);
  fillOval(pen, "#3B2F28", 0, y, 0.15);
  strokeRing(pen, "rgba(255,240,220,.7)", 1.5 / CELL, 0, y, 0.15);
  fillOval(pen, "rgba(255,255,255,.35)", -0.04, y - 0.04, 0.035);
});

const drawShard = inFlight((pen, { color }, done) => {
  // One and a half turns over the whole flight.
  pen.rotate(3 * Math.PI * done);
  fillShape(pen, color, 0, -0.17, 0.09, 0, 0, 0.17, -0.09, 0);
});

const drawBlast: ShotPainter = (pen, { x2, y2 }, done) => {
  // Grows from 0.25 to 1.1 cells while the blast fades.
  const radius = (0.25 + 0.85 * done) * CELL;
  pen.globalAlpha = 1 - done;
  fillOval(pen, "rgba(232,145,58,.35)", x2 * CELL, y2 * CELL, radius);
  strokeRing(pen, "#E8913A", 3, x2 * CELL, y2 * CELL, radius);
  pen.globalAlpha = 1;
};

const drawRime: ShotPainter = (pen, { x2, y2, color }, done) => {
  // The rays start 0.12 cells from the centre, and their outer ends move from 0.2 to 0.6 cells.
  const far = 0.2 + 0.4 * done;
  pen.globalAlpha = 1 - done;
  beginLine(pen, color, 2.5);
  for (let ray = 0; ray < 6; ray++) {
    const dx = Math.cos((ray * Math.PI) / 3);
    const dy = Math.sin((ray * Math.PI) / 3);
    through(
      pen,
      (x2 + 0.12 * dx) * CELL,
      (y2 + 0.12 * dy) * CELL,
      (x2 + far * dx) * CELL,
      (y2 + far * dy) * CELL,
    );
  }
  pen.stroke();
  pen.globalAlpha = 1;
};

/** How long something is shown, in ms, and what follows it. */
export interface Flight {
  ms: number;
  draw: ShotPainter;
  impact?: Flight;
}

export const FLIGHTS: Record<Shot["kind"], Flight> = {
  archer: { ms: 230, draw: drawArrow },
  cannon: { ms: 340, draw: drawBall, impact: { ms: 320, draw: drawBlast } },
  frost: { ms: 260, draw: drawShard, impact: { ms: 260, draw: drawRime } },
  tesla: { ms: 150, draw: drawBolt },
};

export const WITHOUT_MOTION: Flight = { ms: 90, draw: drawBolt };
