import type { BoardPainter, CardColors } from "../../core/look/share-card";

/** Draws a square board in the middle of the card that is shared. */
export const squareBoard =
  (
    paint: (pen: CanvasRenderingContext2D, side: number, colors: CardColors) => void,
  ): BoardPainter =>
  (pen, width, height, colors) => {
    const side = Math.min(width, height);
    pen.translate((width - side) / 2, (height - side) / 2);
    paint(pen, side, colors);
  };
