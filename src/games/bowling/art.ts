/*
 * Paints the lane, the pins, the ball and the aiming line in a picture 360 wide and 486 high.
 * Callers give places in lane widths; `sx`, `sy` and `sc` turn them into points and sizes under
 * one perspective, so distant things come out smaller. `paintLane` draws the fixed background, and
 * `paintAim` and `paintPlay` belong on top of it. `rackOf` gives a resting rack the same form as
 * the samples of a simulated roll, so one painter serves both.
 */
import { beginLine, fillOval, type Pen, TURN, through } from "../../game-kit/boards/shapes";
import { BALL_R, EDGE, HEAD, PINS, type Throw, WALL } from "./lane";
import { FAR_END, laneView } from "./perspective";
import type { PinSample } from "./physics";

const { w, h, near, sc, sx, sy } = laneView(360);
export const PICTURE = { width: w, height: h };

export const BALL_COLORS = ["#2F6FDE", "#8E4EC6"];
export const LANE = { back: "#2B2622", gutter: "#3A3430", wood: "#D9B07A", stripe: "#D23B3B" };

/**
 * This is 17.95: behind the last row of pins at 17.741, but before the pit at 18.25.
 */
const WOOD_END = HEAD + 0.95;

/** A ball on the lane. */
export interface BallAt {
  x: number;
  y: number;
  seat: number;
}

/** Fills a shape whose corners are places on the lane, given as x, y, x, y. */
function fillOnLane(pen: Pen, fill: string | CanvasGradient, ...corners: number[]): void {
  pen.fillStyle = fill;
  pen.beginPath();
  // An x can't be converted alone, because the lane narrows with distance: each even entry is
  // paired with the y that follows it.
  through(pen, ...corners.map((value, i) => (i % 2 ? sy(value) : sx(value, corners[i + 1]))));
  pen.fill();
}

export function paintLane(pen: Pen): void {
  const stretch = (fill: string | CanvasGradient, half: number, from: number, to: number) =>
    fillOnLane(pen, fill, -half, from, half, from, half, to, -half, to);
  const sheen = pen.createLinearGradient(0, sy(0), 0, sy(HEAD));
  sheen.addColorStop(0, "rgba(255,255,255,.22)");
  sheen.addColorStop(0.5, "rgba(255,255,255,0)");
  sheen.addColorStop(1, "rgba(0,0,0,.05)");

  pen.fillStyle = LANE.back;
  pen.fillRect(0, 0, w, h);
  stretch(LANE.gutter, WALL, 0, FAR_END);
  stretch(LANE.wood, EDGE, 0, WOOD_END);
  stretch(sheen, EDGE, 0, WOOD_END);
  beginLine(pen, "rgba(110,65,25,.18)", 1);
  // Twelve lines part the wood into 13 boards, the first at 1/13 - 0.5, about -0.42.
  for (let board = 1; board < 13; board++) {
    const x = board / 13 - EDGE;
    through(pen, sx(x, 0), sy(0), sx(x, WOOD_END), sy(WOOD_END));
  }
  pen.stroke();
  stretch("rgba(255,240,215,.35)", EDGE, 16.6, WOOD_END);
  stretch("#141210", WALL, WOOD_END, FAR_END);
  stretch("#5C3B1E", EDGE, 0, 0.06);
  // Seven arrows form a V: the middle one starts at 4.3, the outer ones at 5.35.
  for (let arrow = -3; arrow <= 3; arrow++) {
    const x = arrow / 13;
    const y = 4.3 + 0.35 * Math.abs(arrow);
    fillOnLane(pen, "#8A4F22", x - 0.025, y, x + 0.025, y, x, y + 0.5);
  }
}

function paintPin(pen: Pen, [x, y, state]: PinSample): void {
  // For the head pin, `sc(17)` is 22/39, so `high` is 201.6 * 0.564 * 0.36, about 41, and `wide`
  // about 14.
  const high = near * sc(y) * 0.36;
  const wide = 0.34 * high;
  pen.save();
  pen.translate(sx(x, y), sy(y));
  if (state === 1) {
    // A knocked pin tips away from the middle of the lane.
    pen.rotate(x < 0 ? -1.25 : 1.25);
    pen.globalAlpha = 0.85;
  }
  fillOval(pen, "rgba(0,0,0,.25)", 0, 0, 0.7 * wide, 0.22 * wide);
  beginLine(pen, "rgba(0,0,0,.18)", 1);
  // The outline is built in units of the pin's size, with y upwards. The scale is undone before
  // the stroke, or it would distort the line's width; the path itself survives `restore`.
  pen.save();
  pen.scale(wide, -high);
  pen.moveTo(-0.38, 0);
  pen.bezierCurveTo(-0.62, 0.3, -0.5, 0.5, -0.2, 0.62);
  pen.bezierCurveTo(-0.18, 0.72, -0.48, 0.98, 0, 1);
  pen.bezierCurveTo(0.48, 0.98, 0.18, 0.72, 0.2, 0.62);
  pen.bezierCurveTo(0.5, 0.5, 0.62, 0.3, 0.38, 0);
  pen.closePath();
  pen.restore();
  pen.fillStyle = "#FAF8F4";
  pen.fill();
  pen.stroke();
  pen.fillStyle = LANE.stripe;
  for (const top of [0.7, 0.64]) pen.fillRect(-0.22 * wide, -top * high, 0.44 * wide, 0.04 * high);
  pen.restore();
}

function paintBall(pen: Pen, { x, y, seat }: BallAt): void {
  const r = BALL_R * near * sc(y);
  pen.save();
  // The centre is raised by 0.9 of the radius, so that the ball rests on its place instead of
  // being centred on it.
  pen.translate(sx(x, y), sy(y) - 0.9 * r);
  pen.scale(r, r);
  fillOval(pen, "rgba(0,0,0,.3)", 0, 0.9, 1, 0.3);
  fillOval(pen, BALL_COLORS[seat], 0, 0, 1); // or the lane would show through the highlight
  const shine = pen.createRadialGradient(-0.35, -0.35, 0.1, 0, 0, 1);
  shine.addColorStop(0, "rgba(255,255,255,.65)");
  shine.addColorStop(0.25, BALL_COLORS[seat]);
  shine.addColorStop(1, "#14161A");
  pen.fillStyle = shine;
  pen.arc(0, 0, 1, 0, TURN);
  pen.fill();
  fillOval(pen, "rgba(0,0,0,.6)", -0.2, -0.25, 0.09);
  fillOval(pen, "rgba(0,0,0,.6)", 0.15, -0.3, 0.09);
  fillOval(pen, "rgba(0,0,0,.6)", 0, 0.05, 0.09);
  pen.restore();
}

/** Draws the path the ball would take without its spin. */
export function paintAim(pen: Pen, { x, angle }: Throw): void {
  beginLine(pen, "rgba(255,255,255,.55)", 2);
  // On an empty path the first `lineTo` only sets the starting point, so these two places give one
  // line.
  for (const y of [0.4, 12]) pen.lineTo(sx(x + Math.tan(angle) * y, y), sy(y));
  pen.setLineDash([4, 6]);
  pen.stroke();
  // The dash pattern stays on the pen, so it has to be cleared or later strokes would be dashed
  // too.
  pen.setLineDash([]);
}

/**
 * Pins that aren't standing get state 2, which `paintPlay` leaves out.
 */
export const rackOf = (standing: boolean[]): PinSample[] =>
  PINS.map(([x, y], i) => [x, y, standing[i] ? 0 : 2]);

/** Paints the pins and the ball, farthest first. */
export function paintPlay(pen: Pen, pins: PinSample[], ball?: BallAt | false): void {
  // `filter` returns a new array, so sorting it doesn't disturb the pin order of a stored sample,
  // where the index identifies the pin.
  const byDepth = pins.filter(([, , state]) => state !== 2).sort((a, b) => b[1] - a[1]);
  const ballY = ball ? ball.y : 0;
  // Pins beyond the ball come first and nearer ones after it, so that each covers what is behind
  // it.
  for (const pin of byDepth) if (pin[1] >= ballY) paintPin(pen, pin);
  if (ball) paintBall(pen, ball);
  for (const pin of byDepth) if (pin[1] < ballY) paintPin(pen, pin);
}
