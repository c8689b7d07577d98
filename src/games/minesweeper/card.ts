/*
 * Turns a game's state into a painter that closes over it and runs later, once a pen, a size and
 * colours are supplied. The painter sizes the cells to fit, lays a rounded panel under them, then
 * draws each cell's tile before the mine, number or flag on top. The two helpers get the middle of
 * a cell and scale everything by its size.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { MinesGame } from "./game";

const RED = "#C8574B";
/**
 * Indexed by the count itself, 1 to 8. A 0 isn't drawn, and the 9 that marks a mine is caught by
 * the earlier mine branch.
 */
const NUMBERS = [
  "",
  "#4C7DBE",
  "#4A8A5C",
  "#C8574B",
  "#6A4FA3",
  "#B06B2E",
  "#2D8C97",
  "#8A5A44",
  "#7A6A57",
];

/** Returns the painter that draws the finished board on the share card. */
export function cardPaint({ spec, mine, num, revealed, flagged }: MinesGame): BoardPainter {
  const { rows, cols } = spec;
  return (pen, width, height, colors) => {
    // Leaves at least 12 px around the cells, of which the panel takes 8. For 9 by 9 on 384 by
    // 384, a cell is 360 / 9 = 40 and its pad 2.
    const cs = Math.min((width - 24) / cols, (height - 24) / rows);
    const pad = Math.max(0.5, 0.05 * cs);
    const radius = Math.max(1.5, 0.16 * cs);
    const isRtl = Tavrin.isRtl();
    pen.translate((width - cs * cols) / 2, (height - cs * rows) / 2);
    Tavrin.rrect(pen, -8, -8, cs * cols + 16, cs * rows + 16, radius + 8);
    pen.fillStyle = colors.line;
    pen.fill();

    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.font = Tavrin.cardFont(Math.round(0.56 * cs));
    mine.forEach((isMine, cell) => {
      const col = cell % cols;
      // Mirrors the columns for right-to-left pages: with 9 columns, cell 0 is drawn in column 8.
      const x = (isRtl ? cols - 1 - col : col) * cs;
      const y = Math.floor(cell / cols) * cs;
      const isOpen = revealed[cell];
      Tavrin.rrect(pen, x + pad, y + pad, cs - 2 * pad, cs - 2 * pad, radius);
      pen.fillStyle = !isOpen ? colors.surface3 : isMine ? RED : colors.surface2;
      pen.fill();

      const middleX = x + cs / 2;
      const middleY = y + cs / 2;
      if (isOpen && isMine) drawMine(pen, middleX, middleY, cs);
      else if (isOpen && num[cell]) {
        pen.fillStyle = NUMBERS[num[cell]];
        pen.fillText(Tavrin.num(num[cell]), middleX, middleY + 0.03 * cs);
      } else if (!isOpen && flagged[cell]) drawFlag(pen, middleX, middleY, cs);
    });
  };
}

function drawMine(pen: CanvasRenderingContext2D, x: number, y: number, cs: number): void {
  pen.fillStyle = pen.strokeStyle = "#fff";
  pen.lineWidth = Math.max(1, 0.06 * cs);
  pen.beginPath();
  pen.arc(x, y, 0.2 * cs, 0, 2 * Math.PI);
  pen.fill();
  // A new path keeps the disc out of the stroke. Four lines through the middle give eight spikes.
  pen.beginPath();
  for (let spike = 0; spike < 4; spike++) {
    const [dx, dy] = [Math.cos, Math.sin].map((of) => 0.33 * cs * of((spike * Math.PI) / 4));
    pen.moveTo(x - dx, y - dy);
    pen.lineTo(x + dx, y + dy);
  }
  pen.stroke();
}

function drawFlag(pen: CanvasRenderingContext2D, x: number, y: number, cs: number): void {
  pen.fillStyle = RED;
  pen.fillRect(x - 0.03 * cs, y - 0.26 * cs, 0.06 * cs, 0.52 * cs);
  pen.beginPath();
  pen.moveTo(x, y - 0.26 * cs);
  pen.lineTo(x + 0.26 * cs, y - 0.12 * cs);
  pen.lineTo(x, y + 0.02 * cs);
  pen.fill();
}
