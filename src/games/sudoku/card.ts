import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { SudokuGame } from "./game";
import { columnOf, rowOf } from "./grid";

/** Paints the solved board on the share card. */
export function cardPaint(game: SudokuGame): BoardPainter {
  const { puzzle, cages = [] } = game;
  const grid = game.grid.slice();
  return (pen, width, height, colors) => {
    const side = Math.min(width, height) - 24;
    const cellSide = side / 9;
    const isRtl = Tavrin.isRtl();
    const x = (column: number) => (isRtl ? 8 - column : column) * cellSide;
    pen.translate((width - side) / 2, (height - side) / 2);
    Tavrin.rrect(pen, -8, -8, side + 16, side + 16, 18);
    pen.fillStyle = colors.line;
    pen.fill();

    pen.textAlign = "center";
    pen.textBaseline = "middle";
    grid.forEach((digit, cell) => {
      const left = x(columnOf(cell));
      const top = rowOf(cell) * cellSide;
      const isGiven = puzzle[cell] !== 0;
      pen.fillStyle = isGiven ? colors.surface2 : colors.surface;
      pen.fillRect(left + 1, top + 1, cellSide - 2, cellSide - 2);
      pen.fillStyle = isGiven ? colors.text : colors.game;
      pen.font = `${isGiven ? 800 : 700} ${Math.round(0.6 * cellSide)}px Vazirmatn, sans-serif`;
      pen.fillText(Tavrin.num(digit), left + cellSide / 2, top + 0.53 * cellSide);
    });

    pen.strokeStyle = colors.line;
    for (let i = 0; i <= 9; i++) {
      pen.lineWidth = i % 3 === 0 ? 5 : 2;
      line(pen, i * cellSide, 0, i * cellSide, side);
      line(pen, 0, i * cellSide, side, i * cellSide);
    }

    pen.strokeStyle = colors.dim;
    pen.lineWidth = 2;
    pen.setLineDash([2, 3]);
    const cageAt: number[] = [];
    cages.forEach(({ cells }, cage) => {
      for (const cell of cells) cageAt[cell] = cage;
    });
    cageAt.forEach((cage, cell) => {
      const left = x(columnOf(cell));
      const top = rowOf(cell) * cellSide;
      const edge = isRtl ? left : left + cellSide; // toward the next column
      if (columnOf(cell) < 8 && cageAt[cell + 1] !== cage)
        line(pen, edge, top, edge, top + cellSide);
      if (cell < 72 && cageAt[cell + 9] !== cage)
        line(pen, left, top + cellSide, left + cellSide, top + cellSide);
    });
  };
}

function line(pen: CanvasRenderingContext2D, x: number, y: number, toX: number, toY: number): void {
  pen.beginPath();
  pen.moveTo(x, y);
  pen.lineTo(toX, toY);
  pen.stroke();
}
