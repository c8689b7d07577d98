import { Tavrin } from "../../core/tavrin";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import type { DartsEngine } from "./engine";
import type { Mark } from "./game";

/** The side of the drawing and the radius of the double ring. Everything is drawn around the centre. */
export const SIDE = 360;
export const RADIUS = 0.39 * SIDE;

export const BOARD_COLORS = {
  dark: "#1C1B1A",
  light: "#EFDDB8",
  red: "#C8302A",
  green: "#1F8A4C",
  wire: "rgba(205,210,215,.55)",
  surround: "#262422",
  number: "#F4F1EA",
};

/** Neither red nor green, because the board has those colours. */
export const SEAT_COLORS = ["#2F6FDE", "#E8A317"];

const TAG_FONT = 12;
const TAG_HEIGHT = 1.35 * TAG_FONT;

/** The angle of a sector's centre on the canvas. */
const angleOf = (sector: number) => (sector / 20 - 0.25) * TURN;

function centreText(pen: Pen, font: string): void {
  pen.font = font;
  pen.textAlign = "center";
  pen.textBaseline = "middle";
}

export function paintBoard(pen: Pen, { ORDER, R }: DartsEngine): void {
  const { dark, light, red, green } = BOARD_COLORS;
  fillOval(pen, BOARD_COLORS.surround, 0, 0, SIDE / 2);
  strokeRing(pen, "rgba(255,255,255,.12)", 2, 0, 0, SIDE / 2 - 1);
  [R.dOut, R.dIn, R.tOut, R.tIn].forEach((edge, ring) => {
    for (let i = 0; i < 20; i++) {
      pen.fillStyle = (ring % 2 ? [dark, light] : [red, green])[i % 2];
      pen.beginPath();
      pen.moveTo(0, 0);
      pen.arc(0, 0, edge * RADIUS, angleOf(i - 0.5), angleOf(i + 0.5));
      pen.fill();
    }
  });
  fillOval(pen, green, 0, 0, R.outer * RADIUS);
  fillOval(pen, red, 0, 0, R.bull * RADIUS);
  for (const edge of Object.values(R)) {
    strokeRing(pen, BOARD_COLORS.wire, 0.72, 0, 0, edge * RADIUS);
  }

  const at = (sector: number, r: number): [number, number] => [
    Math.cos(angleOf(sector)) * r * RADIUS,
    Math.sin(angleOf(sector)) * r * RADIUS,
  ];
  beginLine(pen, BOARD_COLORS.wire, 0.72);
  for (let i = 0.5; i < 20; i++) through(pen, ...at(i, R.outer), ...at(i, R.dOut));
  pen.stroke();
  centreText(pen, pageFont(0.05 * SIDE, 700));
  pen.fillStyle = BOARD_COLORS.number;
  for (let i = 0; i < 20; i++) pen.fillText(Tavrin.num(ORDER[i]), ...at(i, 1.14));
}

/** How a dart sticks in the board. */
interface Stance {
  tilt: number; // clockwise from upright, in radians
  height: number; // the fraction of its length that is visible
}

/**
 * The stance of a dart whose point is at (x, y). The round canvas must not cut off its flights:
 * near the top edge the dart points more towards the player, and where that isn't enough it leans
 * inwards.
 */
export function stanceAt({ DART }: DartsEngine, x: number, y: number): Stance {
  const length = DART.barrel + DART.shaft + 1.05 * DART.fin;
  const half = 0.8 * DART.fin; // half the width of the flights
  const room = (0.49 * SIDE) / RADIUS;
  const above = y + Math.sqrt(Math.max(0, room ** 2 - (Math.abs(x) + half) ** 2));
  const height = above < 0.5 * length ? 1 : Math.min(1, above / length);
  const isCut = (tilt: number) => {
    const right = Math.sin(tilt);
    const up = Math.cos(tilt);
    const topX = x + height * length * right;
    const topY = y - height * length * up;
    const farthest = Math.max(
      Math.hypot(topX - half * up, topY - half * right),
      Math.hypot(topX + half * up, topY + half * right),
    );
    return farthest > room + 0.001;
  };
  const way = x > 0 ? -1 : 1;
  let lean = 0;
  while (lean < Math.PI && isCut(way * lean)) lean += 0.1;
  return { tilt: way * lean, height };
}

/** Paints a dart seen from behind, with its point at (x, y), in board radii. */
export function paintDart(
  pen: Pen,
  engine: DartsEngine,
  { x, y, seat }: Omit<Mark, "score">,
  scale = 1,
  { tilt, height } = stanceAt(engine, x, y),
): void {
  const { width, barrel, shaft, fin } = engine.DART;
  const root = -barrel - shaft; // where the flights begin
  const line = (color: string, thick: number, ...points: number[]) => {
    beginLine(pen, color, thick * width);
    through(pen, ...points);
    pen.stroke();
  };
  pen.save();
  pen.translate(x * RADIUS, y * RADIUS);
  pen.rotate(tilt);
  pen.scale(RADIUS * scale, RADIUS * scale * height);
  fillOval(pen, "rgba(0,0,0,.28)", 0.3 * width, 0.2 * width, 0.7 * width, 0.4 * width);
  line(BOARD_COLORS.dark, 0.55, 0, -barrel, 0, root);
  beginLine(pen, BOARD_COLORS.dark, 0.22 * width);
  for (const reach of [-fin, fin]) {
    pen.moveTo(0, root + 0.2 * fin);
    pen.quadraticCurveTo(0.95 * reach, root - 0.05 * fin, 0.8 * reach, root - 1.05 * fin);
    pen.quadraticCurveTo(0.3 * reach, root - fin, 0, root - 0.7 * fin);
    pen.closePath();
  }
  pen.fillStyle = SEAT_COLORS[seat];
  pen.fill();
  pen.stroke();
  line(BOARD_COLORS.dark, 0.35, 0, root, 0, root - 0.9 * fin);
  fillOval(pen, BOARD_COLORS.dark, 0, -barrel / 2, 0.62 * width, 0.54 * barrel);
  fillOval(pen, "#C9CED4", 0, -barrel / 2, 0.45 * width, barrel / 2);
  for (const grip of [-0.34, -0.5, -0.66]) {
    line("#6B7077", 0.16, -0.34 * width, grip * barrel, 0.34 * width, grip * barrel);
  }
  fillOval(pen, "rgba(255,255,255,.8)", -0.18 * width, -barrel / 2, 0.08 * width, 0.28 * barrel);
  pen.restore();
}

interface Tag {
  left: number;
  top: number;
  width: number;
}

/** Moves a tag so that it is completely inside the round canvas. */
function keepInside(tag: Tag): void {
  const room = SIDE / 2 - 3;
  const lowest = Math.sqrt(room ** 2 - (tag.width / 2) ** 2);
  tag.top = Tavrin.clamp(tag.top, -lowest, lowest - TAG_HEIGHT);
  const farthest = Math.max(-tag.top, tag.top + TAG_HEIGHT);
  const side = Math.sqrt(room ** 2 - farthest ** 2);
  tag.left = Tavrin.clamp(tag.left, -side, side - tag.width);
}

const overlap = (a: Tag, b: Tag) =>
  a.left < b.left + b.width && b.left < a.left + a.width && Math.abs(a.top - b.top) < TAG_HEIGHT;

/** Paints each dart's score beside its point. Overlapping tags move below or above each other. */
export function paintScores(pen: Pen, marks: Mark[]): void {
  const placed: Tag[] = [];
  centreText(pen, pageFont(TAG_FONT));
  for (const { x, y, seat, score } of marks) {
    const text = Tavrin.num(score);
    const width = pen.measureText(text).width + 0.8 * TAG_FONT;
    const tag = { left: (x + 0.07) * RADIUS, top: (y + 0.02) * RADIUS, width };
    if (tag.left + width > 1.25 * RADIUS) tag.left = (x - 0.07) * RADIUS - width;
    keepInside(tag);
    const covered = () => placed.find((other) => overlap(tag, other));
    let step = TAG_HEIGHT + 2;
    for (let other = covered(); other; other = covered()) {
      tag.top = other.top + step;
      keepInside(tag);
      if (tag.top < other.top + step) step = -TAG_HEIGHT - 2; // no room below
    }
    placed.push(tag);
    beginLine(pen, "rgba(0,0,0,.55)", 1.5);
    fillRounded(pen, SEAT_COLORS[seat], tag.left, tag.top, width, TAG_HEIGHT, TAG_HEIGHT / 2);
    pen.stroke();
    pen.fillStyle = "#fff";
    pen.fillText(text, tag.left + width / 2, tag.top + TAG_HEIGHT / 2 + 1);
  }
}

/** Strokes a path in white on a dark band, which is visible on any colour of the board. */
function strokeBright(pen: Pen, width: number, trace: () => void): void {
  beginLine(pen, "rgba(0,0,0,.58)", 2.4 * width);
  trace();
  pen.stroke();
  pen.strokeStyle = "#fff";
  pen.lineWidth = width;
  pen.stroke();
}

export function paintSight(pen: Pen, atX: number, atY: number): void {
  const x = atX * RADIUS;
  const y = atY * RADIUS;
  const r = 0.035 * SIDE;
  strokeBright(pen, 1.4, () => {
    pen.arc(x, y, r, 0, TURN);
    for (const way of [-r, r]) {
      through(pen, x + 0.5 * way, y, x + 1.5 * way, y);
      through(pen, x, y + 0.5 * way, x, y + 1.5 * way);
    }
  });
  fillOval(pen, "#fff", x, y, 1.5);
}

/** Paints the vertical line and, once that has stopped, the horizontal one. The canvas clips them. */
export function paintBars(pen: Pen, x: number, y?: number): void {
  strokeBright(pen, 2.1, () => {
    through(pen, x * RADIUS, -SIDE, x * RADIUS, SIDE);
    if (y !== undefined) through(pen, -SIDE, y * RADIUS, SIDE, y * RADIUS);
  });
  if (y !== undefined) paintSight(pen, x, y);
}
