/*
 * Paints the carrom board, its pieces and the aiming guide onto a pen in board units, where the
 * playing surface runs from 0 to 100 and y grows downwards. The board's painter covers the whole
 * surface, so it goes first, and the pieces and the guide go on top. The guide expects the bodies
 * in order of id, with the striker at index 0.
 */
import type { Ball, Point } from "../../cue/records";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { ahead } from "../../game-kit/rules/shots/points";
import { about } from "./about";
import { baseY, POCKETS, PR, QUEEN, RC, RS, S, sideOf, XL, XR } from "./board";
import type { Ray } from "./strike";

/** Width of the frame around the playing surface. */
export const FR = 8;

// The board is made of wood and looks the same in both themes.
export const WOOD = { dark: "#4A2E1A", frame: "#6B4427", surface: "#EBD5A8", hole: "#1A120C" };
export const INK = "#3B2614";
export const RED = "#C23A3A";
export const FACE = "#FAF6EC"; // of the striker
export const COIN = [
  { fill: "#F3EBDD", ring: "#B9A98E", line: "#CDBFA6" },
  { fill: "#2D2926", ring: "#0E0C0B", line: "#4A4440" },
];
const QUEEN_LOOK = { fill: "#D0263C", ring: "#8E1426", line: "#E8596B" };
const CENTRE = { x: S / 2, y: S / 2 };

/**
 * `sideOf` gives -1 for the queen, and `COIN` has no such entry, so she is handled first. The
 * striker's id 0 would give -1 as well and must not be passed.
 */
export const coinLook = (id: number) => (id === QUEEN ? QUEEN_LOOK : COIN[sideOf(id)]);

export function paintBoard(pen: Pen): void {
  // Each square covers the middle of the one before, so they must go from large to small. The dark
  // one reaches 8 out and the next 6.8, which leaves a rim of 1.2.
  const framed = (color: string, out: number, radius: number) =>
    fillRounded(pen, color, -out, -out, S + 2 * out, S + 2 * out, radius);
  framed(WOOD.dark, FR, 4);
  framed(WOOD.frame, FR - 1.2, 3);
  framed("#33200F", 0.8, 0);
  framed(WOOD.surface, 0, 0);

  beginLine(pen, "rgba(140,96,44,.1)", 0.5);
  for (let y = 3; y < S; y += 4.3) {
    pen.moveTo(0, y);
    pen.bezierCurveTo(30, y + 1.2, 70, y - 1.2, S, y + 0.4);
  }
  pen.stroke();

  for (const { x, y } of POCKETS) {
    fillOval(pen, WOOD.hole, x, y, PR + 0.3);
    strokeRing(pen, "#8A6A44", 0.4, x, y, 4.2);
  }
  pen.save();
  // Each turn adds to the last, mapping (x, y) to (100 - y, x): the line's left end (20, 86) next
  // lands at (14, 20).
  for (let side = 0; side < 4; side++) {
    paintLine(pen);
    pen.transform(0, 1, -1, 0, S, 0); // a quarter turn about the centre
  }
  pen.restore();
  paintRose(pen);
}

/** Paints the bottom base line, and the arrow to the pocket on its left. */
function paintLine(pen: Pen): void {
  const y = baseY(0);
  beginLine(pen, INK, 0.35);
  // The arc begins at 135 degrees, its lower left since y grows downwards: about (26, 74), where
  // the arrow's shaft ends.
  pen.arc(28.2, 71.8, 3.1, 0.375 * TURN, TURN);
  through(pen, 11, 89, 26, 74);
  through(pen, 13.6, 88.6, 11, 89, 11.4, 86.4);
  for (const rail of [y - RS, y + RS]) through(pen, XL, rail, XR, rail);
  pen.stroke();
  for (const x of [XL, XR]) {
    fillOval(pen, RED, x, y, 0.82 * RS);
    strokeRing(pen, INK, 0.35, x, y, RS);
  }
}

function paintRose(pen: Pen): void {
  for (const radius of [3.4, 15]) strokeRing(pen, INK, 0.35, CENTRE.x, CENTRE.y, radius);
  pen.fillStyle = "rgba(194,58,58,.55)";
  pen.beginPath();
  for (let petal = 0; petal < 8; petal++) {
    // Corners are given as a sideways angle and a distance from the centre; the petals run from
    // 4.2 to 13 and so stay between the two rings.
    const corner = (aside: number, far: number) => ahead(CENTRE, (petal * TURN) / 8 + aside, far);
    const corners = [corner(0, 4.2), corner(0.18, 9), corner(0, 13), corner(-0.18, 9)];
    through(pen, ...corners.flatMap(({ x, y }) => [x, y]));
  }
  pen.fill();
}

export function paintCoin(pen: Pen, id: number, x: number, y: number, r: number): void {
  const { fill, ring, line } = coinLook(id);
  fillOval(pen, ring, x, y, r);
  fillOval(pen, fill, x, y, 0.86 * r);
  strokeRing(pen, line, 0.12 * r, x, y, 0.52 * r);
}

/** Paints the coins and the queen. */
export function paintCoins(pen: Pen, bodies: Ball[]): void {
  for (const { id, x, y, inPlay } of bodies) {
    if (!inPlay || id === 0) continue;
    fillOval(pen, "rgba(50,28,10,.22)", x + 0.35, y + 0.5, RC);
    paintCoin(pen, id, x, y, RC);
  }
}

/** Paints the striker, which is red while it overlaps a coin. */
export function paintStriker(pen: Pen, { x, y }: Point, isFree: boolean): void {
  const rim = isFree ? about.color : "#D23B3B";
  fillOval(pen, "rgba(50,28,10,.25)", x + 0.4, y + 0.6, RS);
  fillOval(pen, rim, x, y, RS);
  fillOval(pen, FACE, x, y, 0.8 * RS);
  strokeRing(pen, rim, 0.3, x, y, 0.45 * RS);
}

export interface Guide {
  angle: number;
  power: number;
  finger?: Point;
}

/** Shows where the striker and the coin it hits will go, and the power of the shot. */
export function paintGuide(pen: Pen, bodies: Ball[], guide: Guide, ray: Ray): void {
  const { angle, power, finger } = guide;
  const [striker] = bodies;
  const color = power > 0.8 ? "#D9480F" : power > 0.45 ? "#B7791F" : INK;
  const line = (from: Point, to: Point, shade: string, width: number, dashes: number[]) => {
    beginLine(pen, shade, width);
    pen.lineCap = "butt";
    pen.setLineDash(dashes);
    through(pen, from.x, from.y, to.x, to.y);
    pen.stroke();
    // The pen keeps its dash pattern, so it is cleared before anything else is stroked.
    pen.setLineDash([]);
  };

  if (finger) line(striker, finger, "rgba(59,38,20,.35)", 0.4, [0.8, 1]);
  line(striker, ray, color, 0.55, [1.4, 1.2]);
  if (ray.id !== null) {
    strokeRing(pen, color, 0.4, ray.x, ray.y, RS);
    line(bodies[ray.id], ahead(bodies[ray.id], ray.obj, 12), color, 0.6, []);
  }
  // The arc grows from behind the striker to both sides: half a circle at power 0.5, a closed one
  // at 1.
  const behind = angle + Math.PI;
  beginLine(pen, color, 0.9);
  pen.arc(striker.x, striker.y, RS + 1.6, behind - power * Math.PI, behind + power * Math.PI);
  pen.stroke();
}
