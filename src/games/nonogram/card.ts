/*
 * Turns a finished grid into a painter for the share card: a rounded background with one rounded
 * square for each filled cell, while crosses and empty cells stay blank.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { squareBoard } from "../../game-kit/page/share-board";
import { FILL } from "./strokes";

/** Paints a finished picture on the share card. */
export function cardPaint(
  n: number,
  cells: readonly number[],
  colour: (cell: number) => string,
): BoardPainter {
  return squareBoard((pen, side, { surface2 }) => {
    const s = side / n;
    Tavrin.rrect(pen, 0, 0, side, side, 18);
    pen.fillStyle = surface2;
    pen.fill();
    cells.forEach((code, i) => {
      if (code !== FILL) return;
      const radius = Math.max(2, 0.14 * s);
      // Leaves a gap of 3 between neighbours. With `n` 10 and `side` 300, a square is 27 wide with
      // a radius of 4.2, and cell 23 lands in column 3 of row 2, counted from 0.
      Tavrin.rrect(pen, (i % n) * s + 1.5, Math.floor(i / n) * s + 1.5, s - 3, s - 3, radius);
      pen.fillStyle = colour(i);
      pen.fill();
    });
  });
}
