/*
 * Paints the corners board from plain data and converts between drawing units and squares.
 * paintBoard reads the page's colours afresh on each call, then works in layers, each over the
 * last: background, squares, rings on the starting squares, outlines of the last move and, while a
 * piece is held, its anchors and ghost. Painting uses a single index per square, row times N plus
 * column, while cellUnder and onBoard use row and column pairs.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeCross,
  strokeRing,
  through,
} from "../../game-kit/boards/shapes";
import { N, START } from "./grid";
import type { Cell } from "./pieces";

const CELL = 24;
const RIM = 3;
/** The board's width and height, in drawing units. */
export const WIDTH = N * CELL + 2 * RIM;

export interface Picture {
  /**
   * By square: 0 or 1 for the side that covers it, negative while it is empty.
   */
  cells: number[];
  last?: number[];
  /** Set while a player holds a piece. */
  holding?: { side: number; anchors: number[]; ghost: number[]; fits: boolean } | null;
}

function readColors() {
  const read = colorReader();
  const own = (name: string) => read(`--cn-${name}`);
  return {
    cell: own("cell"),
    line: own("line"),
    sides: [own("a"), own("b")],
    marks: [own("a-mark"), own("b-mark")],
    ink: own("ink"),
    ok: own("ok"),
    bad: own("bad"),
  };
}

type Colors = ReturnType<typeof readColors>;

/** The square `lift` squares above a point. It may be off the board. */
export const cellUnder = ({ x, y }: Point, lift = 0): Cell => [
  Math.floor((y - RIM) / CELL - lift),
  Math.floor((x - RIM) / CELL),
];

export const onBoard = (cell: Cell): boolean => cell.every((line) => line >= 0 && line < N);

/** A point in a square, given as fractions of the square's side. */
const at = (square: number, across = 0.5, down = across): [x: number, y: number] => [
  RIM + ((square % N) + across) * CELL,
  RIM + (Math.floor(square / N) + down) * CELL,
];

/** Covered squares also have a dot or two stripes, so that the sides don't differ by colour alone. */
function paintSquare(pen: Pen, colors: Colors, square: number, side: number): void {
  // Side -1 finds no entry in `sides`, so an empty square falls back to the plain cell colour.
  fillRounded(
    pen,
    colors.sides[side] ?? colors.cell,
    ...at(square, 0.05),
    0.9 * CELL,
    0.9 * CELL,
    0.14 * CELL,
  );
  if (side === 0) fillOval(pen, colors.marks[0], ...at(square), 0.17 * CELL);
  if (side !== 1) return;
  beginLine(pen, colors.marks[1], 0.12 * CELL);
  pen.lineCap = "butt";
  // Both stripes rise to the right at 45 degrees, on either side of the square's centre.
  through(pen, ...at(square, 0.09, 0.51), ...at(square, 0.51, 0.09));
  through(pen, ...at(square, 0.49, 0.91), ...at(square, 0.91, 0.49));
  pen.stroke();
}

function outline(pen: Pen, color: string, width: number, squares: number[], inset: number): void {
  // The inset comes off both edges: 0.1 leaves 0.8 of 24, so the outline is 19.2 units wide.
  const side = (1 - 2 * inset) * CELL;
  beginLine(pen, color, width * CELL);
  pen.lineCap = "butt";
  for (const square of squares) {
    Tavrin.rrect(pen, ...at(square, inset), side, side, 0.13 * CELL);
    pen.stroke();
  }
}

export function paintBoard(pen: Pen, { cells, last = [], holding }: Picture): void {
  const colors = readColors();
  fillRounded(pen, colors.line, 0, 0, WIDTH, WIDTH, 0.3 * CELL);
  for (const [square, side] of cells.entries()) paintSquare(pen, colors, square, side);
  for (const [side, square] of START.entries()) {
    // The ring goes away as soon as either side covers the starting square.
    if (cells[square] < 0) {
      strokeRing(pen, colors.sides[side], 0.1 * CELL, ...at(square), 0.28 * CELL);
    }
  }
  outline(
    pen,
    colors.ink,
    0.08,
    last.filter((square) => cells[square] >= 0),
    0.1,
  );
  if (!holding) return;

  const { side, anchors, ghost, fits } = holding;
  pen.globalAlpha = 0.45;
  for (const square of anchors) fillOval(pen, colors.sides[side], ...at(square), 0.1 * CELL);
  pen.globalAlpha = 0.55;
  for (const square of ghost) paintSquare(pen, colors, square, side);
  // Alpha stays set on the pen, so it must be back at 1 before the outline or that would be faint
  // too.
  pen.globalAlpha = 1;
  pen.setLineDash(fits ? [] : [0.22 * CELL, 0.14 * CELL]);
  outline(pen, fits ? colors.ok : colors.bad, 0.12, ghost, 0.08);
  // The dash pattern also outlives this call; without the reset, the cross and the next painting
  // could come out dashed.
  pen.setLineDash([]);
  if (!fits && ghost.length > 0) {
    // The cross sits on the middle entry of the ghost: index 2 of five squares, index 0 of one.
    strokeCross(pen, colors.bad, 0.14 * CELL, ...at(ghost[ghost.length >> 1]), 0.22 * CELL);
  }
}
