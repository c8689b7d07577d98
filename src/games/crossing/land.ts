import { Tavrin } from "../../core/tavrin";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { wrap } from "../../game-kit/rules/wrap";
import { COLS, HOME, type Lane, MID, ROWS, START } from "./lanes";
import { type Palette, SHADOW } from "./palette";

/** A cell's side, and the board's size, in the units of the drawing. */
export const T = 40;
export const WIDTH = COLS * T;
export const BOARD = ROWS * T;

/** The middle of a column or a row. */
export const middle = (cell: number): number => (cell + 0.5) * T;
export const HOLE_Y = middle(HOME) + 4;

/** All that never moves: hedge and burrows, the river's bed, the verges and the road. */
export function paintLand(pen: Pen, P: Palette, burrows: readonly number[]): void {
  pen.save();
  Tavrin.rrect(pen, 0, 0, WIDTH, BOARD, 14);
  pen.clip();
  paintHedge(pen, P);
  for (const column of burrows) {
    fillRounded(pen, P.earth, column * T + 2, 4, T - 4, T + 12, 16); // the river covers its foot
    fillOval(pen, P.hole, middle(column), HOLE_Y, 14, 13);
  }
  band(pen, P.water, T, (MID - 1) * T);
  band(pen, SHADOW, T, 4);
  paintVerge(pen, P, MID);
  paintVerge(pen, P, START);
  band(pen, P.earth, MID * T, 2.5);
  paintRoad(pen, P);
  pen.restore();
}

function band(pen: Pen, color: string, top: number, height: number): void {
  pen.fillStyle = color;
  pen.fillRect(0, top, WIDTH, height);
}

function paintHedge(pen: Pen, P: Palette): void {
  band(pen, P.hedge, 0, T + 1);
  for (let i = 0; i < 23; i++) fillOval(pen, P.hedge2, 20 * i, i % 2 ? 10 : 6, 9);
  for (let column = 0; column < COLS; column += 2) {
    for (const side of [-1, 1]) {
      fillOval(pen, P.hedge2, middle(column) + 6 * side, 28 + 2 * side, 5, 2.6, -0.7 * side);
    }
  }
}

function paintVerge(pen: Pen, P: Palette, row: number): void {
  band(pen, P.grass, row * T, T);
  beginLine(pen, P.grass2, 1.5);
  for (let i = 0; i < 22; i++) {
    const x = (37 * i + 13 * row) % WIDTH;
    const y = row * T + ((11 * i) % 24) + 8;
    through(pen, x - 2.5, y - 1, x, y + 4, x + 2.5, y - 2);
  }
  pen.stroke();
  for (let i = 0; i < 6; i++) {
    const x = ((73 * i + 29 * row) % WIDTH) + 6;
    const y = row * T + ((17 * i) % 22) + 10;
    fillOval(pen, P.flower, x, y, 2.2);
    fillOval(pen, P.cars[1], x, y, 0.9);
  }
}

function paintRoad(pen: Pen, P: Palette): void {
  const top = (MID + 1) * T;
  band(pen, P.road, top, START * T - top);
  band(pen, P.kerb, top, 3);
  band(pen, P.kerb, START * T - 3, 3);
  pen.fillStyle = P.dash;
  for (let row = MID + 2; row < START; row++) {
    for (let column = 0; column < COLS; column++) pen.fillRect(8 + column * T, row * T - 1, 22, 2);
  }
}

/** They drift with their lanes, at half the speed. */
export function drawRipples(pen: Pen, P: Palette, lanes: readonly Lane[], seconds: number): void {
  pen.globalAlpha = 0.55;
  for (let row = HOME + 1; row < MID; row++) {
    const shift = wrap(lanes[row].dir * lanes[row].v * seconds * T * 0.5, 120) + (row % 2) * 30;
    for (let i = -2; i < 8; i++) {
      const x = 60 * i + shift;
      const y = row * T + (i % 2 ? 12 : 26);
      beginLine(pen, P.wave, 1.5);
      pen.moveTo(x, y);
      pen.quadraticCurveTo(x + 6, y - 4, x + 12, y);
      pen.quadraticCurveTo(x + 18, y + 4, x + 24, y);
      pen.stroke();
    }
  }
  pen.globalAlpha = 1;
}
