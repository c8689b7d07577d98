/*
 * Paints the ground of the board and converts columns and rows to drawing units for it.
 * `paintLand` works from back to front, so later layers cover the edges of earlier ones, and it
 * scatters details by fixed formulas, so each painting comes out the same. `drawRipples` is
 * separate because it depends on the time and the lanes.
 */
import { Tavrin } from "../../core/tavrin";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { wrap } from "../../game-kit/rules/wrap";
import { COLS, HOME, type Lane, MID, ROWS, START } from "./lanes";
import { type Palette, SHADOW } from "./palette";

/** The side of a cell and the size of the board, in drawing units. */
export const CELL = 40;
/**
 * 11 columns give a width of 440 and 13 rows a height of 520.
 */
export const WIDTH = COLS * CELL;
export const HEIGHT = ROWS * CELL;

/** The centre of a column or row. */
export const middle = (cell: number): number => (cell + 0.5) * CELL;
export const HOLE_Y = middle(HOME) + 4;

/** Paints everything that never moves: the hedge with its burrows, the river, verges and road. */
export function paintLand(pen: Pen, colors: Palette, burrows: readonly number[]): void {
  // A clip can only be lifted by restoring the pen, so this pairs with the `restore` at the end.
  pen.save();
  Tavrin.rrect(pen, 0, 0, WIDTH, HEIGHT, 14);
  pen.clip();
  paintHedge(pen, colors);
  for (const column of burrows) {
    // the river, painted later, covers the bottom of the burrow
    fillRounded(pen, colors.earth, column * CELL + 2, 4, CELL - 4, CELL + 12, 16);
    fillOval(pen, colors.hole, middle(column), HOLE_Y, 14, 13);
  }
  band(pen, colors.water, CELL, (MID - 1) * CELL);
  band(pen, SHADOW, CELL, 4);
  paintVerge(pen, colors, MID);
  paintVerge(pen, colors, START);
  // The bank lies on the top edge of the middle verge, so it has to follow `paintVerge`, which
  // would cover it.
  band(pen, colors.earth, MID * CELL, 2.5);
  paintRoad(pen, colors);
  pen.restore();
}

function band(pen: Pen, color: string, top: number, height: number): void {
  pen.fillStyle = color;
  pen.fillRect(0, top, WIDTH, height);
}

function paintHedge(pen: Pen, colors: Palette): void {
  band(pen, colors.hedge, 0, CELL + 1);
  // Spaced 20 apart, the 23 ovals run from 0 to 440, the full width.
  for (let i = 0; i < 23; i++) fillOval(pen, colors.hedge2, 20 * i, i % 2 ? 10 : 6, 9);
  for (let column = 0; column < COLS; column += 2) {
    for (const side of [-1, 1]) {
      fillOval(pen, colors.hedge2, middle(column) + 6 * side, 28 + 2 * side, 5, 2.6, -0.7 * side);
    }
  }
}

function paintVerge(pen: Pen, colors: Palette, row: number): void {
  band(pen, colors.grass, row * CELL, CELL);
  beginLine(pen, colors.grass2, 1.5);
  for (let i = 0; i < 22; i++) {
    // The remainders spread the tufts without random numbers, and the `row` term keeps the two
    // verges from looking alike. `y` starts 8 to 31 units into the row, so tufts stay inside it.
    const x = (37 * i + 13 * row) % WIDTH;
    const y = row * CELL + ((11 * i) % 24) + 8;
    through(pen, x - 2.5, y - 1, x, y + 4, x + 2.5, y - 2);
  }
  pen.stroke();
  for (let i = 0; i < 6; i++) {
    const x = ((73 * i + 29 * row) % WIDTH) + 6;
    const y = row * CELL + ((17 * i) % 22) + 10;
    fillOval(pen, colors.flower, x, y, 2.2);
    fillOval(pen, colors.cars[1], x, y, 0.9);
  }
}

function paintRoad(pen: Pen, colors: Palette): void {
  const top = (MID + 1) * CELL;
  band(pen, colors.road, top, START * CELL - top);
  band(pen, colors.kerb, top, 3);
  band(pen, colors.kerb, START * CELL - 3, 3);
  pen.fillStyle = colors.dash;
  // Dashes lie on the borders between the five road lanes, at the tops of rows 8 to 11. The outer
  // edges have kerbs instead.
  for (let row = MID + 2; row < START; row++) {
    for (let column = 0; column < COLS; column++) {
      pen.fillRect(8 + column * CELL, row * CELL - 1, 22, 2);
    }
  }
}

/** Ripples drift with their lanes, at half the speed. */
export function drawRipples(
  pen: Pen,
  colors: Palette,
  lanes: readonly Lane[],
  seconds: number,
): void {
  pen.globalAlpha = 0.55;
  for (let row = HOME + 1; row < MID; row++) {
    // Ripples are 60 apart and alternate in height, so the pattern repeats every 120 and wrapping
    // there causes no visible jump. At 1 cell per second to the right, 10 seconds give 200, which
    // wraps to 80.
    const shift = wrap(lanes[row].dir * lanes[row].v * seconds * CELL * 0.5, 120) + (row % 2) * 30;
    for (let i = -2; i < 8; i++) {
      const x = 60 * i + shift;
      // For negative odd `i` the remainder is -1, which also counts as true, so the alternation
      // holds left of 0.
      const y = row * CELL + (i % 2 ? 12 : 26);
      beginLine(pen, colors.wave, 1.5);
      pen.moveTo(x, y);
      pen.quadraticCurveTo(x + 6, y - 4, x + 12, y);
      pen.quadraticCurveTo(x + 18, y + 4, x + 24, y);
      pen.stroke();
    }
  }
  // The pen isn't saved here, so without this whatever is drawn next would stay translucent.
  pen.globalAlpha = 1;
}
