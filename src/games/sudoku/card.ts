/*
 * Prepares a painter that draws a finished sudoku onto a canvas of any size. It works in layers: a
 * rounded panel, the cells with their digits, the grid lines, and last the dotted cage borders,
 * which would otherwise be covered.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { SudokuGame } from "./game";
import { columnOf, rowOf } from "./grid";

/** Paints the solved board on the share card. */
export function cardPaint(game: SudokuGame): BoardPainter {
  const { puzzle, cages = [] } = game;
  // The copy keeps the digits as they are now, even if the game's grid changes before the painter
  // runs.
  const grid = game.grid.slice();
  return (pen, width, height, colors) => {
    // Leaves 12 px around the board on the tighter axis; the panel takes 8 of them.
    const side = Math.min(width, height) - 24;
    const size = side / 9;
    const isRtl = Tavrin.isRtl();
    const x = (column: number) => (isRtl ? 8 - column : column) * size;
    pen.translate((width - side) / 2, (height - side) / 2);
    Tavrin.rrect(pen, -8, -8, side + 16, side + 16, 18);
    pen.fillStyle = colors.line;
    pen.fill();

    pen.textAlign = "center";
    pen.textBaseline = "middle";
    grid.forEach((digit, cell) => {
      const left = x(columnOf(cell));
      const top = rowOf(cell) * size;
      const isGiven = puzzle[cell] !== 0;
      pen.fillStyle = isGiven ? colors.surface2 : colors.surface;
      pen.fillRect(left + 1, top + 1, size - 2, size - 2);
      pen.fillStyle = isGiven ? colors.text : colors.game;
      pen.font = Tavrin.cardFont(Math.round(0.6 * size), isGiven ? 800 : 700);
      pen.fillText(Tavrin.num(digit), left + size / 2, top + 0.53 * size);
    });

    pen.strokeStyle = colors.line;
    for (let i = 0; i <= 9; i++) {
      pen.lineWidth = i % 3 === 0 ? 5 : 2;
      line(pen, i * size, 0, i * size, side);
      line(pen, 0, i * size, side, i * size);
    }

    pen.strokeStyle = colors.dim;
    pen.lineWidth = 2;
    pen.setLineDash([2, 3]);
    // Stays empty without cages, so the loop below then draws nothing.
    const cageAt: number[] = [];
    cages.forEach(({ cells }, cage) => {
      for (const cell of cells) cageAt[cell] = cage;
    });
    cageAt.forEach((cage, cell) => {
      const left = x(columnOf(cell));
      const top = rowOf(cell) * size;
      const edge = isRtl ? left : left + size; // toward the next column
      // Each cell looks only at the next column and the row below, so a border between two cages
      // is drawn once, and the board's outer edge is left to the grid lines.
      if (columnOf(cell) < 8 && cageAt[cell + 1] !== cage) line(pen, edge, top, edge, top + size);
      if (cell < 72 && cageAt[cell + 9] !== cage) {
        line(pen, left, top + size, left + size, top + size);
      }
    });
  };
}

function line(pen: CanvasRenderingContext2D, x: number, y: number, toX: number, toY: number): void {
  pen.beginPath();
  pen.moveTo(x, y);
  pen.lineTo(toX, toY);
  pen.stroke();
}
