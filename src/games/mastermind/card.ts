/*
 * Draws a finished game on a canvas, and so works without the page's own elements. `cardPaint`
 * fixes the layout for one game and returns a painter, which fits that layout into whatever width
 * and height it is given. The painter first centres the drawing and draws the dashed line in
 * canvas units, then scales the pen so that one unit is one cell, which `paintCode` and
 * `paintPins` rely on.
 */
import type { BoardPainter, CardColors } from "../../core/look/share-card";
import type { Code, CodeGame, GuessRow } from "./engine";
import { PEG, pinColumns, pinsOf, RADIUS } from "./pegs";

type Pen = CanvasRenderingContext2D;

function circle(pen: Pen, x: number, y: number, radius: number): void {
  // Without a new path, each fill would also paint the circles drawn before.
  pen.beginPath();
  pen.arc(x, y, radius, 0, 2 * Math.PI);
}

function paintPeg(pen: Pen, color: number, x: number, y: number): void {
  const { fill, ink, shape } = PEG[color];
  pen.save();
  // The 24-unit square of a peg becomes 0.8 cells wide with its centre at x, y, so the disc's
  // radius is 11 × 0.8 / 24, about 0.37 cells.
  pen.translate(x - 0.4, y - 0.4);
  pen.scale(0.8 / 24, 0.8 / 24);
  pen.fillStyle = fill;
  circle(pen, 12, 12, RADIUS);
  pen.fill();
  pen.fillStyle = ink;
  if (typeof Path2D === "function") pen.fill(new Path2D(shape));
  pen.restore();
}

/**
 * Returns the painter that draws a finished game on the share card: the secret code above the guesses.
 * `paintCode` and `paintPins` measure in cells.
 */
export function cardPaint({ secret, rows }: CodeGame, isMirrored: boolean): BoardPainter {
  const n = secret.length;
  const lines = rows.length + 1;
  const way = isMirrored ? -1 : 1;

  function paintCode(pen: Pen, code: Code, y: number): void {
    // With four slots the pegs are centred at 0.5 to 3.5 and the pins at 5; mirrored, the pegs run
    // from 5.1 down to 2.1 and the pins are at 0.6.
    const first = isMirrored ? n + 1.1 : 0.5;
    code.forEach((color, slot) => void paintPeg(pen, color, first + way * slot, y));
  }

  function paintPins(pen: Pen, { b, w }: GuessRow, y: number, colors: CardColors): void {
    const columns = pinColumns(n);
    const middle = isMirrored ? 0.6 : n + 1;
    pen.strokeStyle = colors.text;
    pen.lineWidth = 0.045;
    pinsOf(n, b, w).forEach((pin, i) => {
      // Centres the columns on 0: two give -0.5 and 0.5, three give -1, 0 and 1.
      const across = way * ((i % columns) - (columns - 1) / 2);
      circle(pen, middle + 0.3 * across, y + (i < columns ? -0.15 : 0.15), 0.1);
      pen.fillStyle = pin === "exact" ? colors.text : colors.surface3;
      if (pin === "near") pen.stroke();
      else pen.fill();
    });
  }

  return (pen, width, height, colors) => {
    // The tightest limit wins: four slots and five guesses on 600 × 600 give 96.8 by width and
    // 92.3 by height, so a cell is 92.3.
    const cell = Math.min(width / (n + 2.2), height / (lines + 0.5), 96);
    pen.translate((width - (n + 2) * cell) / 2, (height - (lines + 0.4) * cell) / 2);
    pen.strokeStyle = colors.line;
    pen.lineWidth = 3;
    pen.setLineDash([10, 8]);
    pen.beginPath();
    pen.moveTo(0, 1.2 * cell);
    pen.lineTo((n + 2) * cell, 1.2 * cell);
    pen.stroke();
    // Back to solid strokes, or the outlines of the near pins would be dashed.
    pen.setLineDash([]);

    pen.scale(cell, cell);
    paintCode(pen, secret, 0.5);
    rows.forEach((row, r) => {
      paintCode(pen, row.g, 1.9 + r);
      paintPins(pen, row, 1.9 + r, colors);
    });
  };
}
