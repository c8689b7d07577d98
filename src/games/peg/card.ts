/*
 * Paints the final position on a canvas, reusing the sizes of the SVG board.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { squareBoard } from "../../game-kit/page/share-board";
import { type Board, HOLES } from "./board";
import { centreOf, HOLE_RADIUS, PEG_RADIUS, PLATE, SIDE } from "./drawing";

/** Paints a finished board on the share card. */
export const cardPaint = (board: Board): BoardPainter =>
  squareBoard((pen, side, colors) => {
    // From here on the pen works in SVG units, 700 to a side, so PLATE and centreOf fit unchanged.
    pen.scale(side / SIDE, side / SIDE);
    pen.fillStyle = colors.surface2;
    // Without Path2D only the plate is left out.
    if (typeof Path2D === "function") pen.fill(new Path2D(PLATE));
    for (const hole of HOLES) {
      pen.fillStyle = board[hole] ? colors.game : colors.surface3;
      pen.beginPath();
      pen.arc(...centreOf(hole), board[hole] ? PEG_RADIUS : HOLE_RADIUS, 0, 2 * Math.PI);
      pen.fill();
    }
  });
