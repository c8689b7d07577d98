/*
 * Paints a car and its driver from a pose, back to front, so the order of the calls decides what
 * covers what. Springs and wheels are placed in the road's coordinates, while everything between
 * them is drawn in the body's own, after the pen has been moved and turned. The sizes of the
 * wheels and the head and the springs' anchors come from the driving code, so the picture matches
 * what touches the ground there.
 */
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import type { CarId } from "./choices";
import { ANCH, HEAD, HEAD_R, WR } from "./drive";
import { type Palette, paintOf } from "./palette";
import type { Pose } from "./pose";

// Everything here is drawn in metres, with y upwards; the car's parts from the centre of its body.

const [HEAD_X, HEAD_Y] = HEAD;
const HUB = 0.45 * WR;

/** Draws a car with its driver. The scarf flutters by `wind`, in metres. */
export function drawCar(pen: Pen, colors: Palette, id: CarId, pose: Pose, wind: number): void {
  const paint = paintOf(id, colors);
  // The springs come first so that the tub and the wheels cover their ends.
  drawSprings(pen, colors, pose);
  pen.save();
  pen.translate(pose.x, pose.y);
  pen.rotate(pose.a);
  drawCage(pen, colors);
  drawDriver(pen, colors, wind);
  drawTub(pen, colors, paint);
  EXTRAS[id](pen, colors, paint);
  drawSteering(pen, colors);
  // The wheels' positions are already on the road, so the body's shift and turn must be undone
  // before they are drawn.
  pen.restore();
  for (const wheel of pose.wh) drawWheel(pen, colors, wheel);
}

function drawSprings(pen: Pen, colors: Palette, { x, y, a, wh }: Pose): void {
  const cos = Math.cos(a);
  const sin = Math.sin(a);
  beginLine(pen, colors.cage, 0.1);
  // The pen isn't turned here, so each anchor is turned by hand. With the nose straight up (a =
  // π/2), the front anchor (1.05, -0.42) lands at x + 0.42, y + 1.05.
  ANCH.forEach(([along, up], i) => {
    through(pen, x + along * cos - up * sin, y + along * sin + up * cos, wh[i].x, wh[i].y);
  });
  pen.stroke();
}

function drawCage(pen: Pen, colors: Palette): void {
  beginLine(pen, colors.cage, 0.08);
  pen.moveTo(-1.2, 0.1);
  pen.lineTo(-0.78, 1.02);
  pen.quadraticCurveTo(-0.7, 1.2, -0.5, 1.2);
  pen.lineTo(0.08, 1.2);
  pen.quadraticCurveTo(0.24, 1.2, 0.32, 1.06);
  pen.lineTo(0.6, 0.5);
  through(pen, -0.78, 1.02, -0.5, 0.2);
  pen.stroke();
}

function drawDriver(pen: Pen, colors: Palette, wind: number): void {
  beginLine(pen, colors.legs, 0.2);
  through(pen, -0.25, 0.28, 0.25, 0.38, 0.6, 0.2);
  pen.stroke();
  beginLine(pen, colors.shirt, 0.46);
  through(pen, -0.3, 0.3, -0.22, 0.48);
  pen.stroke();
  beginLine(pen, colors.skinDk, 0.16);
  through(pen, -0.2, 0.6, -0.17, 0.76);
  pen.stroke();
  // The scarf goes under the head, and the arm and hand come after both, so that they lie in front
  // of the body.
  drawScarf(pen, colors.helmet, wind);
  drawHead(pen, colors);
  beginLine(pen, colors.shirtDk, 0.15);
  through(pen, -0.2, 0.57, 0.08, 0.44, 0.34, 0.61);
  pen.stroke();
  fillOval(pen, colors.skin, 0.4, 0.64, 0.075);
}

/** Two strands that stream back from the neck. */
function drawScarf(pen: Pen, color: string, wind: number): void {
  const x = HEAD_X;
  const y = HEAD_Y - 0.2;
  beginLine(pen, color, 0.1);
  // The middle of a strand moves half as far as its end and the other way, which makes a wave. The
  // second strand mirrors the first: with a wind of 0.1 one end rises by 0.1 and the other sinks
  // by 0.1.
  through(pen, x + 0.12, y - 0.04, x - 0.1, y, x - 0.42, y + 0.05 - wind / 2, x - 0.75, y + wind);
  pen.stroke();
  beginLine(pen, color, 0.07);
  through(pen, x - 0.1, y - 0.02, x - 0.38, y - 0.08 + wind / 2, x - 0.66, y - 0.13 - wind);
  pen.stroke();
}

function drawHead(pen: Pen, colors: Palette): void {
  pen.save();
  pen.translate(HEAD_X, HEAD_Y);
  fillOval(pen, colors.skin, 0, 0, HEAD_R);
  fillOval(pen, colors.skinDk, HEAD_R, -0.03, 0.055);
  fillOval(pen, colors.eye, 0.13, 0.02, 0.035, 0.05);
  beginLine(pen, colors.mouth, 0.035);
  // With y upwards, these angles run along the bottom of the circle, so the mouth smiles.
  pen.arc(0.1, -0.08, 0.09, 3.6, 5.9);
  pen.stroke();
  drawCap(pen, colors.cap);
  pen.restore();
}

function drawCap(pen: Pen, color: string): void {
  pen.fillStyle = color;
  pen.beginPath();
  // From 0 to π is the upper half here, because y points up. The dome's top is at HEAD_R + 0.09,
  // just under the centre of the bobble.
  pen.arc(0, 0.06, HEAD_R + 0.03, 0, Math.PI);
  pen.fill();
  beginLine(pen, color, 0.07);
  through(pen, 0.1, 0.09, 0.46, 0.07);
  pen.stroke();
  fillOval(pen, "#FFFFFF", 0, HEAD_R + 0.1, 0.04);
}

type Paint = ReturnType<typeof paintOf>;

function drawTub(pen: Pen, colors: Palette, paint: Paint): void {
  fillRounded(pen, colors.exhaust, -1.58, -0.16, 0.2, 0.12, 0.03);
  beginLine(pen, paint.body, 0.05);
  through(pen, -1.4, -0.2, 1.45, -0.2, 1.5, 0.05, 1.1, 0.32, 0.5, 0.36, 0.2, 0.28);
  for (const [x, y] of [
    [-0.45, 0.22],
    [-1.1, 0.34],
    [-1.4, 0.2],
  ]) {
    // Continues the outline that `through` began, so that one closed path can be both filled and
    // stroked. The stroke has the body's colour and widens the tub by 0.025 m all round.
    pen.lineTo(x, y);
  }
  pen.closePath();
  pen.fillStyle = paint.body;
  pen.fill();
  pen.stroke();
  pen.fillStyle = paint.stripe;
  pen.fillRect(-0.95, 0.04, 1.9, 0.07);
  fillRounded(pen, paint.bodyDk, -1.45, -0.24, 2.9, 0.1, 0.05);
  fillOval(pen, colors.lamp, 1.3, 0.14, 0.09);
}

/** The parts that give each car its own shape. */
const EXTRAS: Record<CarId, (pen: Pen, colors: Palette, paint: Paint) => void> = {
  // Has nothing to add to the tub, but the entry must exist: `drawCar` calls the one for its id
  // without checking.
  buggy() {},
  jeep(pen, colors) {
    fillOval(pen, colors.tyre, -1.5, 0.3, 0.26);
    fillOval(pen, colors.hub, -1.5, 0.3, 0.1);
  },
  truck(pen, _, paint) {
    fillRounded(pen, paint.bodyDk, -1.42, 0.3, 0.62, 0.22, 0.04);
    pen.fillStyle = paint.stripe;
    pen.fillRect(-1.42, 0.42, 0.62, 0.04);
  },
  racer(pen, _, paint) {
    beginLine(pen, paint.bodyDk, 0.07);
    through(pen, -1.2, 0.25, -1.3, 0.6);
    pen.stroke();
    fillRounded(pen, paint.bodyDk, -1.6, 0.56, 0.62, 0.12, 0.05);
  },
};

function drawSteering(pen: Pen, colors: Palette): void {
  beginLine(pen, colors.steer, 0.05);
  through(pen, 0.66, 0.34, 0.46, 0.6);
  pen.stroke();
  beginLine(pen, colors.steer, 0.06);
  through(pen, 0.35, 0.53, 0.56, 0.7);
  pen.stroke();
}

function drawWheel(
  pen: Pen,
  colors: Palette,
  { x, y, rot }: { x: number; y: number; rot: number },
): void {
  pen.save();
  pen.translate(x, y);
  // `rot` falls as the car drives forwards, which turns the wheel clockwise.
  pen.rotate(rot);
  fillOval(pen, colors.tyre, 0, 0, WR);
  pen.strokeStyle = colors.tread;
  pen.lineCap = "butt";
  // Half of this width lies outside the line's radius of WR - 0.03, so the tread ends exactly at
  // the tyre's edge.
  pen.lineWidth = 0.06;
  pen.beginPath();
  for (let block = 0; block < 12; block++) {
    const from = (block * Math.PI) / 6;
    // Without this move, `arc` would join each block to the one before with a straight line. The
    // blocks are π/6 (about 0.52) apart and 0.26 long, so the gaps are as long as the blocks.
    pen.moveTo((WR - 0.03) * Math.cos(from), (WR - 0.03) * Math.sin(from));
    pen.arc(0, 0, WR - 0.03, from, from + 0.26);
  }
  pen.stroke();
  fillOval(pen, colors.hub, 0, 0, HUB);
  pen.lineWidth = 0.035;
  pen.beginPath();
  for (let spoke = 0; spoke < 3; spoke++) {
    const angle = (spoke * 2 * Math.PI) / 3;
    through(pen, 0, 0, HUB * Math.cos(angle), HUB * Math.sin(angle));
  }
  pen.stroke();
  pen.restore();
}
