/*
 * Draws a table's cards as a centred grid on a canvas, for the picture that goes with a shared
 * result. It shows all pictures whatever the table's state, and uses the same `paintPicture`
 * shapes as the board's markup.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import type { Table } from "./engine";
import { paintPicture } from "./pictures";

/** Paints a finished table on the share card, with every card face up. */
export const cardPaint =
  ({ cols, rows, cards }: Table): BoardPainter =>
  (pen, width, height) => {
    const face = colorReader()("--pr-face") || "#999";
    const cell = Math.min(width / cols, height / rows);
    pen.translate((width - cols * cell) / 2, (height - rows * cell) / 2);
    cards.forEach((picture, place) => {
      pen.save();
      pen.translate(((place % cols) + 0.04) * cell, (Math.floor(place / cols) + 0.04) * cell);
      pen.scale(0.0092 * cell, 0.0092 * cell); // a card is 100 units wide
      pen.fillStyle = face;
      Tavrin.rrect(pen, 0, 0, 100, 100, 12);
      pen.fill();
      // Shrinks the picture to 74 units and moves it in by 13, which centres it on the card: 13 +
      // 74 + 13 = 100.
      pen.transform(0.74, 0, 0, 0.74, 13, 13);
      paintPicture(pen, picture);
      pen.restore();
    });
  };
