import type { BoardPainter, CardColors } from "../../core/look/share-card";
import type { Size } from "../boards/canvas";

/** Draws a square board in the middle of the share card. */
export const squareBoard =
  (
    paint: (pen: CanvasRenderingContext2D, side: number, colors: CardColors) => void,
  ): BoardPainter =>
  (pen, width, height, colors) => {
    const side = Math.min(width, height);
    pen.translate((width - side) / 2, (height - side) / 2);
    paint(pen, side, colors);
  };

/** Draws a board in its own units in the middle of the share card, as large as fits. */
export const fittedBoard =
  (board: Size, paint: (pen: CanvasRenderingContext2D) => void): BoardPainter =>
  (pen, width, height) => {
    const scale = Math.min(width / board.width, height / board.height);
    pen.translate((width - board.width * scale) / 2, (height - board.height * scale) / 2);
    pen.scale(scale, scale);
    paint(pen);
  };
