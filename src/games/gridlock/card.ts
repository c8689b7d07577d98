/*
 * Draws a level as it starts, not as it stands now, by filling and stroking the figures from the
 * art module on a canvas. Sizes are in drawing units, 40 to a cell, and colours are looked up when
 * the painter runs.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine } from "../../game-kit/boards/shapes";
import { fittedBoard } from "../../game-kit/page/share-board";
import { chevron, ground, U, vehicle } from "./art";
import type { Board } from "./engine";
import { withPlaces } from "./lot";

/** Returns the painter that draws the level's starting position on the share card. */
export function cardPaint(board: Board): BoardPainter {
  const { rows, cols, cars } = withPlaces(board, board.start);
  const figures = [...ground(board), ...cars.map((car, v) => vehicle(car, board.look[v], v === 0))];
  // the chevrons need more than one cell's width on the right
  return fittedBoard({ width: (cols + 2.2) * U, height: (rows + 0.6) * U }, (pen) => {
    const read = colorReader();
    const color = (name: string) => read(`--gl-${name}`) || "#999";
    // Half of the extra 2.2 by 0.6 cells goes before the board, which centres it: 44 units from
    // the left and 12 from the top.
    pen.translate(1.1 * U, 0.3 * U);
    beginLine(pen, read("--game"), 0.12 * U);
    pen.stroke(new Path2D(chevron((cols + 0.55) * U) + chevron((cols + 0.9) * U)));
    for (const { shapes, matrix } of figures) {
      pen.save();
      pen.transform(...matrix);
      for (const { d, fill, stroke } of shapes) {
        const path = new Path2D(d);
        // A path without a fill, such as the kerb, would otherwise take the colour of the shape
        // before it.
        pen.fillStyle = fill ? color(fill) : "transparent";
        pen.fill(path);
        if (!stroke) continue;
        beginLine(pen, color(stroke[0]), stroke[1]);
        pen.stroke(path);
      }
      pen.restore();
    }
  });
}
