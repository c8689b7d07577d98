/*
 * Draws the things that move in the lanes: vehicles, logs and groups of turtles. The caller moves
 * the pen to the middle of the thing and mirrors it if it faces left, so the code here needs
 * neither position nor direction. Lengths arrive in cells and become canvas units through `CELL`;
 * the rest of the numbers are fixed units. Later shapes cover earlier ones, so shadows come first
 * and lamps last.
 */
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { CELL } from "./land";
import type { Vehicle } from "./lanes";
import { type Palette, SHADOW, SHINE } from "./palette";

// Everything here is drawn around (0, 0), facing right.

const LAMP = "#FFF4C2";

export function drawVehicle(
  pen: Pen,
  colors: Palette,
  kind: Vehicle,
  len: number,
  color: string,
): void {
  const half = (len * CELL) / 2;
  // A bike has a fixed size and its own shadow and lamp, so it ignores `len` and must return
  // before the parts shared by cars and trucks.
  if (kind === "bike") {
    drawBike(pen, colors, color);
    return;
  }
  fillRounded(pen, SHADOW, 2 - half, -10, 2 * half - 4, 27, 8);
  // Both axles are 7 units from their end of the vehicle. The tyres reach out to 16 and the car's
  // body to 13, so 3 units stay visible once the body covers the rest.
  for (const x of [7 - half, half - 15]) {
    fillRounded(pen, colors.tyre, x, -16, 8, 4, 1.5);
    fillRounded(pen, colors.tyre, x, 12, 8, 4, 1.5);
  }
  if (kind === "car") drawCar(pen, colors, color);
  else drawTruck(pen, colors, half, color);
  fillOval(pen, LAMP, half - 4.6, -7, 1.5, 2.4);
  fillOval(pen, LAMP, half - 4.6, 7, 1.5, 2.4);
}

/**
 * The body is a fixed 34 units long, while the shadow, tyres and lamps around it follow `len`. A
 * new car length or cell size needs new numbers here.
 */
function drawCar(pen: Pen, colors: Palette, color: string): void {
  fillRounded(pen, color, -17, -13, 34, 26, 8);
  fillRounded(pen, colors.glass, 3, -9.5, 6.5, 19, 3);
  fillRounded(pen, colors.glass, -13, -8, 4, 16, 2);
  fillRounded(pen, SHINE, -7.5, -9, 9, 18, 2.5);
}

function drawTruck(pen: Pen, colors: Palette, half: number, color: string): void {
  // The cab has a fixed length and the bed takes up the rest. With `half` 60, `cab` is 26 and
  // `bed` is 82, so the bed runs from -58 to 24. The dark coupling bridges the gap of 2 before the
  // cab.
  const cab = half - 34;
  const bed = cab + half - 4;
  fillRounded(pen, colors.tyre, cab - 5, -5, 8, 10, 1);
  fillRounded(pen, colors.kerb, 2 - half, -14, bed, 28, 3);
  fillRounded(pen, color, 6 - half, -3, bed - 8, 6, 2);
  pen.fillStyle = SHADOW;
  pen.fillRect(3 - half, 10, bed - 2, 4);
  fillRounded(pen, color, cab, -13.5, 32, 27, 6);
  fillRounded(pen, colors.glass, cab + 18, -10.5, 7, 21, 2.5);
  fillRounded(pen, SHINE, cab + 4, -10, 12, 20, 2.5);
}

function drawBike(pen: Pen, colors: Palette, color: string): void {
  fillOval(pen, SHADOW, 0, 3, 16, 8);
  beginLine(pen, colors.tyre, 4);
  through(pen, -13, 0, 13, 0);
  pen.stroke();
  beginLine(pen, colors.kerb, 2);
  through(pen, 8, -8, 10, 0, 8, 8);
  pen.stroke();
  beginLine(pen, color, 3);
  through(pen, -9, 0, 8, 0);
  through(pen, 1, -9, 8, -7);
  through(pen, 1, 9, 8, 7);
  pen.stroke();
  fillOval(pen, color, 0, 0, 6, 11);
  fillOval(pen, colors.tyre, 2, 0, 5);
  fillOval(pen, colors.glass, 4.6, 0, 1.4, 3);
  fillOval(pen, LAMP, 15, 0, 1.6, 2.2);
}

export function drawLog(pen: Pen, colors: Palette, len: number): void {
  const half = (len * CELL) / 2;
  fillRounded(pen, SHADOW, 2 - half, -10, 2 * half - 4, 28, 12);
  fillRounded(pen, colors.log, 2 - half, -14, 2 * half - 4, 28, 12);
  fillRounded(pen, "rgba(255,230,190,.2)", 11 - half, -11, 2 * half - 28, 4, 2);
  beginLine(pen, "rgba(0,0,0,.24)", 1.6);
  // Adds the same two grain marks for every cell of length to a single path, which is stroked once
  // after the loop.
  for (let x = -half; x < half; x += CELL) {
    through(pen, x + 9, -2, x + 24, -2);
    through(pen, x + 16, 7, x + 31, 7);
  }
  pen.stroke();
  fillOval(pen, colors.log2, half - 9.5, 0, 7, 12.5);
  beginLine(pen, colors.log, 1.2);
  pen.ellipse(half - 9.5, 0, 3.4, 7, 0, 0, TURN);
  pen.stroke();
}

/** Draws a group of turtles. It fades as it dives, but stays faintly visible under water. */
export function drawTurtles(
  pen: Pen,
  colors: Palette,
  len: number,
  depth: number,
  seconds: number,
): void {
  for (let i = 0; i < len; i++) {
    // Centres the group on 0: three turtles are at -CELL, 0 and CELL, two at half a cell on either
    // side.
    const x = (i - (len - 1) / 2) * CELL;
    pen.globalAlpha = 1 - 0.85 * depth;
    // Adding `i` to the phase keeps neighbours from paddling in step.
    drawTurtle(pen, colors, x, 2 * Math.sin(6 * seconds + i));
    pen.globalAlpha = 1;
    // The ring in the water appears only while the group is on its way down or up, not at either
    // end.
    if (depth === 0 || depth === 1) continue;
    beginLine(pen, colors.wave, 1.8);
    pen.ellipse(x, 0, 15 + 4 * depth, 13 + 3 * depth, 0, 0, TURN);
    pen.stroke();
  }
}

function drawTurtle(pen: Pen, colors: Palette, x: number, paddle: number): void {
  for (let side = -1; side <= 1; side += 2) {
    fillOval(pen, colors.flip, x + 9 * side + paddle, -10, 5, 3.5, -0.6 * side);
    fillOval(pen, colors.flip, x + 9 * side - paddle, 10, 5, 3.5, 0.6 * side);
  }
  fillOval(pen, colors.flip, x + 15, 0, 5);
  fillOval(pen, colors.eye, x + 17, -2.2, 0.9);
  fillOval(pen, colors.eye, x + 17, 2.2, 0.9);
  fillOval(pen, colors.shell, x, 0, 13, 11);
  beginLine(pen, colors.shell2, 1.3);
  for (let corner = 0; corner < 6; corner++) {
    const dx = Math.cos((corner * TURN) / 6);
    const dy = Math.sin((corner * TURN) / 6);
    const next = ((corner + 1) * TURN) / 6;
    // Draws a spoke from the rim inwards, then one side of the inner hexagon. The side starts
    // where the spoke ends, so the spoke must run inwards. After corner 5, `next` is a full turn,
    // which closes the hexagon.
    through(pen, x + 11 * dx, 9.2 * dy, x + 6 * dx, 5.2 * dy);
    pen.lineTo(x + 6 * Math.cos(next), 5.2 * Math.sin(next));
  }
  pen.stroke();
}
