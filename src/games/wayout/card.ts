/*
 * Turns a board into a painter for the share card. The returned function sizes the board with a
 * margin and hands `fittedBoard` a callback that draws back to front: a panel, a tile per playable
 * cell, then the arrows. It never reads `gone`, so arrows that have already left are drawn as
 * well.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { beginLine, fillRounded } from "../../game-kit/boards/shapes";
import { fittedBoard } from "../../game-kit/page/share-board";
import { bodyPath, CELL, headPath, pointOf } from "./art";
import { type Board, playable } from "./board";

/** Paints the level, as it was at the start, on the share card. */
export const cardPaint =
  (board: Board): BoardPainter =>
  (card, cardWidth, cardHeight, colors) => {
    // The extra cell pairs with the half-cell shift below: 7 columns give a width of 8 cells.
    const width = (board.w + 1) * CELL;
    const height = (board.h + 1) * CELL;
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
      pen.translate(CELL / 2, CELL / 2);
      for (const cell of playable(board)) {
        const [x, y] = pointOf(board, cell);
        fillRounded(
          pen,
          colors.surface3,
          x - 0.42 * CELL,
          y - 0.42 * CELL,
          0.84 * CELL,
          0.84 * CELL,
          0.18 * CELL,
        );
      }
      pen.fillStyle = colors.game;
      for (const arrow of board.arrows) {
        const head = new Path2D(headPath(board, arrow));
        beginLine(pen, colors.game, 0.32 * CELL);
        pen.stroke(new Path2D(bodyPath(board, arrow)));
        pen.lineWidth = 0.06 * CELL;
        // Filled and then outlined thinly, which makes the head slightly larger than its path.
        pen.fill(head);
        pen.stroke(head);
      }
    });
    paint(card, cardWidth, cardHeight, colors);
  };
