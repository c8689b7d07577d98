/*
 * Paints the board on a canvas, with colours read from the page's style sheet. `paintBoard` moves
 * the pen to each cell in turn and scales it to the 100 by 100 area of the piece outlines, so that
 * `paintPiece` needs no positions or sizes.
 */
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
} from "../../game-kit/boards/shapes";
import { type Board, SIDE } from "./board";
import { OUTLINE, shapes } from "./piece";

/** Paints a square board at (0, 0), with rings on the winning cells. */
export function paintBoard(pen: Pen, width: number, board: Board, won: number[]): void {
  const read = colorReader();
  const margin = 0.035 * width;
  const gap = 0.03 * width;
  // What remains after two margins and the gaps is split evenly. With 4 cells a side and a width
  // of 400, the margin is 14, the gap 12 and a cell 84.
  const size = (width - 2 * margin - (SIDE - 1) * gap) / SIDE; // of a cell
  const ring = Math.max(2, 0.06 * size);

  fillRounded(pen, read("--ff-board"), 0, 0, width, width, 0.05 * width);
  board.forEach((piece, cell) => {
    // The shift and scale below add up, so each cell starts from the saved state again.
    pen.save();
    pen.translate(
      margin + (cell % SIDE) * (size + gap),
      margin + Math.floor(cell / SIDE) * (size + gap),
    );
    fillOval(pen, read("--ff-cell"), size / 2, size / 2, size / 2);
    if (won.includes(cell)) {
      // Half the ring's width comes off the radius, so that the stroke stays inside the cell.
      strokeRing(pen, read("--ff-ring"), ring, size / 2, size / 2, (size - ring) / 2);
    }
    pen.translate(0.08 * size, 0.08 * size);
    // The 100 units of a piece become 0.84 of the cell, which leaves 0.08 free on each side.
    pen.scale(0.0084 * size, 0.0084 * size);
    // Where Path2D is missing, the cells and rings are still painted, without the pieces.
    if (piece >= 0 && typeof Path2D === "function") paintPiece(pen, piece, read);
    pen.restore();
  });
}

function paintPiece(pen: Pen, piece: number, read: (name: string) => string): void {
  for (const [outline, fill, stroke] of shapes(piece)) {
    // The outline's width is in the units of the piece, so it shrinks and grows with the pen's
    // scale.
    beginLine(pen, read(stroke), OUTLINE);
    const path = new Path2D(outline);
    pen.fillStyle = read(fill);
    pen.fill(path);
    pen.stroke(path);
  }
}
