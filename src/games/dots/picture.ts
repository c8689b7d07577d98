/*
 * Draws a finished match on a canvas with the same layout functions as the live board. Boxes go
 * first, then lines, then dots, so that the dots cover the line ends.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { beginLine, fillOval, fillRounded, through } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import { squareBoard } from "../../game-kit/page/share-board";
import { dotsOf, edgePos, GAP, INSET, SEAT_COLORS, sideOf, spotOf } from "./layout";
import type { Position } from "./position";

/** Paints the finished board for the share card. */
export const cardPaint = ({ board, edges, owner, edgeOwner }: Position): BoardPainter =>
  squareBoard((pen, side, colors) => {
    const n = board.C;
    const filling = GAP - 2 * INSET;
    // From here on, sizes are in layout units. A 5 x 5 board is 568 units wide, so a picture of
    // 1136 pixels is scaled by 2.
    pen.scale(side / sideOf(n), side / sideOf(n));
    pen.font = pageFont(38);
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    owner.forEach((seat, box) => {
      const { x, y } = spotOf(box, n);
      pen.globalAlpha = 0.24;
      fillRounded(pen, SEAT_COLORS[seat], x + INSET, y + INSET, filling, filling, 10);
      pen.globalAlpha = 1;
      pen.fillText(Tavrin.num(seat), x + GAP / 2, y + GAP / 2);
    });
    // The value of each entry is ignored: on a finished board each line is drawn and has an owner,
    // which supplies its colour.
    edges.forEach((_, line) => {
      const { x1, y1, x2, y2 } = edgePos(n, line);
      beginLine(pen, SEAT_COLORS[edgeOwner[line]], 11);
      through(pen, x1, y1, x2, y2);
      pen.stroke();
    });
    for (const { x, y } of dotsOf(n)) fillOval(pen, colors.dim, x, y, 9);
  });
