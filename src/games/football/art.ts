import type { Ball, Point } from "../../cue/records";
import {
  beginLine,
  fillOval,
  type Pen,
  strokeRing,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { ahead } from "../../game-kit/rules/shots/points";
import { D, G0, G1, L, MOUTH, RB, RD, SEGS, teamOf, W } from "./pitch";

const BOARDS_WIDTH = 3; // the boards around everything
/** The size of the whole drawing, and the position of the pitch's corner in it. */
export const WORLD = { width: W + 2 * BOARDS_WIDTH, height: L + 2 * (D + BOARDS_WIDTH) };
export const ORIGIN = { x: BOARDS_WIDTH, y: D + BOARDS_WIDTH };

// Grass and teams look the same in both themes.
export const GRASS = { border: "#1C5232", goal: "#153F27", stripes: ["#37914F", "#318648"] };
export const TEAM = [
  { fill: "#E0503A", ring: "#A3301E" },
  { fill: "#2E6BD8", ring: "#183F8C" },
];
export const PATCH = "#23262B";
const SHADOW = "rgba(0,0,0,.28)";
const white = (alpha: number) => `rgba(255,255,255,${alpha})`;
const CHALK = white(0.82);

export function paintPitch(pen: Pen): void {
  pen.fillStyle = GRASS.border;
  pen.fillRect(-ORIGIN.x, -ORIGIN.y, WORLD.width, WORLD.height);
  for (let stripe = 0; stripe < 10; stripe++) {
    pen.fillStyle = GRASS.stripes[stripe % 2];
    pen.fillRect(0, (stripe * L) / 10, W, L - (stripe * L) / 10); // to the end, to avoid seams
  }
  beginLine(pen, CHALK, 0.7);
  pen.rect(0.7, 0.7, W - 1.4, L - 1.4);
  through(pen, 0.7, L / 2, W - 0.7, L / 2);
  pen.stroke();
  strokeRing(pen, CHALK, 0.7, W / 2, L / 2, 13);
  fillOval(pen, CHALK, W / 2, L / 2, 0.9);

  pen.save();
  paintEnd(pen);
  pen.transform(-1, 0, 0, -1, W, L);
  paintEnd(pen);
  pen.restore();

  beginLine(pen, "#F4F7F2", 1.2);
  for (const board of SEGS) through(pen, ...board);
  pen.stroke();
  for (const x of [G0, G1]) for (const y of [0, L]) fillOval(pen, "#FFF", x, y, 1.3);
}

/** Paints the top goal with its net, and the markings in front of it. */
function paintEnd(pen: Pen): void {
  pen.fillStyle = GRASS.goal;
  pen.fillRect(G0, -D, MOUTH, D);
  beginLine(pen, white(0.28), 0.35);
  for (let x = G0 + 2; x < G1; x += 2.5) through(pen, x, -D, x, 0);
  for (let y = 2 - D; y < 0; y += 2.5) through(pen, G0, y, G1, y);
  pen.stroke();

  const area = (width: number, depth: number) => {
    const left = (W - width) / 2;
    const right = (W + width) / 2;
    through(pen, left, 0.7, left, depth, right, depth, right, 0.7);
  };
  const leaves = Math.asin((24 - 17) / 11); // where the arc meets the penalty box
  beginLine(pen, CHALK, 0.7);
  pen.arc(W / 2, 17, 11, leaves, Math.PI - leaves);
  area(60, 24);
  area(40, 9);
  pen.stroke();
  fillOval(pen, CHALK, W / 2, 17, 0.7);
}

/** Paints a disc. `upright` rotates its star so that it points up on the screen. */
export function paintDisc(pen: Pen, disc: Ball, upright: number): void {
  const { x, y } = disc;
  const { fill, ring } = TEAM[teamOf(disc.id)];
  fillOval(pen, SHADOW, x + 0.7, y + 1, RD);
  fillOval(pen, ring, x, y, RD);
  fillOval(pen, fill, x, y, 0.78 * RD);
  fillOval(pen, white(0.18), x - 1.4, y - 1.6, 0.42 * RD);
  pen.fillStyle = "#FFF";
  pen.beginPath();
  for (let i = 0; i < 10; i++) {
    const corner = ahead(disc, upright + (i / 10 - 0.25) * TURN, (RD / 2) * (i % 2 ? 0.45 : 1));
    pen.lineTo(corner.x, corner.y);
  }
  pen.fill();
}

/** Paints the ball. Its patches depend on its position, so that it seems to roll. */
export function paintBall(pen: Pen, ball: Point): void {
  const { x, y } = ball;
  fillOval(pen, SHADOW, x + 0.5, y + 0.8, RB);
  fillOval(pen, "#FFF", x, y, RB);
  pen.save();
  pen.clip();
  fillOval(pen, PATCH, x, y, 0.36 * RB);
  for (let i = 0; i < 5; i++) {
    const patch = ahead(ball, (x + y) * 0.35 + (i * TURN) / 5, 1.02 * RB);
    fillOval(pen, PATCH, patch.x, patch.y, 0.3 * RB);
  }
  pen.restore();
  strokeRing(pen, "rgba(0,0,0,.55)", 0.25, x, y, RB);
}

/** Paints the aiming arrow, whose length and colour show the power. */
export function paintArrow(
  pen: Pen,
  disc: Point,
  { angle, power, finger }: { angle: number; power: number; finger?: Point },
): void {
  pen.save();
  if (finger) {
    beginLine(pen, white(0.5), 0.6);
    pen.setLineDash([1.2, 1.4]);
    through(pen, disc.x, disc.y, finger.x, finger.y);
    pen.stroke();
    pen.setLineDash([]);
  }
  const color = power > 0.8 ? "#FF8A3D" : power > 0.45 ? "#FFD45A" : "#FFF";
  const end = RD + 4 + power * 34;
  pen.translate(disc.x, disc.y);
  pen.rotate(angle);
  beginLine(pen, color, 1.5);
  through(pen, RD + 1.5, 0, end, 0);
  pen.stroke();
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, end + 3.2, 0, end, 2.4, end, -2.4);
  pen.fill();
  pen.restore();
}
