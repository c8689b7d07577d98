import type { BoardPainter } from "../../core/look/share-card";
import { beginLine, fillRounded } from "../../game-kit/boards/shapes";
import { fittedBoard } from "../../game-kit/page/share-board";
import { bodyPath, headPath, pointOf, U } from "./art";
import { type Board, playable } from "./board";

/** Paints the level as it began on the card that is shared. */
export const cardPaint =
  (board: Board): BoardPainter =>
  (card, cardWidth, cardHeight, colors) => {
    const width = (board.w + 1) * U;
    const height = (board.h + 1) * U;
    const paint = fittedBoard({ width, height }, (pen) => {
      fillRounded(
        pen,
        colors.surface2,
        0,
        0,
        width,
        height,
        18 * Math.max(width / cardWidth, height / cardHeight),
      );
      pen.translate(U / 2, U / 2);
      for (const cell of playable(board)) {
        const [x, y] = pointOf(board, cell);
        fillRounded(pen, colors.surface3, x - 0.42 * U, y - 0.42 * U, 0.84 * U, 0.84 * U, 0.18 * U);
      }
      pen.fillStyle = colors.game;
      for (const arrow of board.arrows) {
        const head = new Path2D(headPath(board, arrow));
        beginLine(pen, colors.game, 0.32 * U);
        pen.stroke(new Path2D(bodyPath(board, arrow)));
        pen.lineWidth = 0.06 * U;
        pen.fill(head);
        pen.stroke(head);
      }
    });
    paint(card, cardWidth, cardHeight, colors);
  };
