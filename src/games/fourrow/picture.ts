import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { type Board, H, N, W } from "./board";

// The drawing unit is the distance between two holes.
export const WIDTH = 7.4;
export const HEIGHT = 7.2;
const RIM = 0.2; // width of the frame around the holes
export const FRAME_TOP = 0.8; // the space above the frame shows the next disc
const NEXT_DISC_Y = 0.42;
const HOLE = 0.4; // radius of a hole
const RADIUS = 0.41; // radius of a disc

/** What a picture of the board shows. */
export interface Picture {
  board: Board;
  /** The disc shown above a column. */
  waiting?: { column: number; seat: number } | null;
  /** The progress of each falling disc, from 0 to 1, by cell. */
  falling?: Map<number, number>;
  cursor?: number | null; // its column
  ringed?: number; // cell of the last disc, or -1
  /** The winning runs. */
  lines: number[][];
  /** How much of each run is drawn, from 0 to 1. */
  grown: number;
}

function readColors() {
  const read = colorReader();
  return {
    frame: read("--fr-frame"),
    rim: read("--fr-rim"),
    back: read("--fr-back"),
    discs: [read("--fr-a"), read("--fr-b")],
    marks: [read("--fr-a-lt"), read("--fr-b-lt")],
    ink: read("--fr-ink"),
  };
}

type Colors = ReturnType<typeof readColors>;

const xOf = (column: number) => RIM + column + 0.5;
const middle = (cell: number): [x: number, y: number] => [
  xOf(cell % W),
  FRAME_TOP + RIM + Math.floor(cell / W) + 0.5,
];

/** The column at a point, or -1 on the frame's sides and beyond. */
export function columnAt(x: number): number {
  const column = Math.floor(x - RIM);
  return column >= 0 && column < W ? column : -1;
}

/** How long a disc takes to fall to a cell, in ms. */
export const fallTime = (cell: number): number => 150 + 70 * Math.sqrt(Math.floor(cell / W) + 1);

/** The y of a falling disc: it accelerates, lands at `rest` and bounces once. */
function ease(part: number, rest: number): number {
  const landing = 0.78;
  if (part < landing) return NEXT_DISC_Y + (rest - NEXT_DISC_Y) * (part / landing) ** 2;
  return rest - 0.12 * Math.sin((Math.PI * (part - landing)) / (1 - landing));
}

/** Paints the board at (0, 0). */
export function paintBoard(pen: Pen, picture: Picture): void {
  const { board, waiting, falling, cursor, ringed = -1, lines, grown } = picture;
  const colors = readColors();
  if (waiting) {
    pen.globalAlpha = 0.75;
    paintDisc(pen, xOf(waiting.column), NEXT_DISC_Y, 0.92 * RADIUS, waiting.seat, colors);
    pen.globalAlpha = 1;
  }
  fillRounded(pen, colors.back, 0.08, FRAME_TOP + 0.08, WIDTH - 0.16, H + 2 * RIM - 0.16, 0.2);
  board.forEach((seat, cell) => {
    if (seat < 0) return;
    const [x, y] = middle(cell);
    const part = falling?.get(cell);
    paintDisc(pen, x, part === undefined ? y : ease(part, y), RADIUS, seat, colors);
  });
  paintFrame(pen, colors);
  if (typeof cursor === "number") paintCursor(pen, cursor, colors);
  if (ringed >= 0) strokeRing(pen, "#fff", 0.06, ...middle(ringed), 0.2 * RADIUS);
  if (grown > 0) paintLines(pen, lines, grown, colors);
}

/** Seat 0's discs have a ring and seat 1's a dot, because not everyone can tell the colours apart. */
function paintDisc(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  seat: number,
  colors: Colors,
): void {
  fillOval(pen, colors.discs[seat], x, y, radius);
  if (seat === 0) strokeRing(pen, colors.marks[seat], 0.16 * radius, x, y, 0.6 * radius);
  else fillOval(pen, colors.marks[seat], x, y, 0.3 * radius);
}

function addHoles(pen: Pen): void {
  for (let cell = 0; cell < N; cell++) {
    const [x, y] = middle(cell);
    pen.moveTo(x + HOLE, y);
    pen.arc(x, y, HOLE, 0, TURN);
  }
}

/** The frame is painted over the discs, which are visible through its holes. */
function paintFrame(pen: Pen, colors: Colors): void {
  Tavrin.rrect(pen, 0, FRAME_TOP, WIDTH, H + 2 * RIM, 0.3);
  addHoles(pen);
  pen.fillStyle = colors.frame;
  pen.fill("evenodd");
  beginLine(pen, colors.rim, 0.05);
  addHoles(pen);
  pen.stroke();
}

/** Paints the cursor. The ink colour needs a light edge to be visible on the frame. */
function paintCursor(pen: Pen, column: number, { back, ink }: Colors): void {
  beginLine(pen, back, 0.11);
  Tavrin.rrect(pen, RIM + column, 0.02, 1, HEIGHT - 0.04, 0.25);
  pen.stroke();
  pen.strokeStyle = ink;
  pen.lineWidth = 0.06;
  pen.stroke();
}

function paintLines(pen: Pen, lines: number[][], grown: number, { ink }: Colors): void {
  const stroke = (color: string, width: number) => {
    beginLine(pen, color, width);
    for (const line of lines) {
      const [x, y] = middle(line[0]);
      const [endX, endY] = middle(line[line.length - 1]);
      through(pen, x, y, x + (endX - x) * grown, y + (endY - y) * grown);
    }
    pen.stroke();
  };
  stroke(ink, 0.26);
  stroke("#fff", 0.14);
}
