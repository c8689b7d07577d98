import type { BoardPainter } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { Size } from "../../boards/canvas";
import type { Pen } from "../../boards/shapes";
import { pageFont } from "../../boards/writing";

/** Writes each seat's score on its half of the table, facing that seat. */
export function writeScores(
  pen: Pen,
  { width, height }: Size,
  score: readonly number[],
  size: number,
  color: string,
): void {
  pen.fillStyle = color;
  pen.font = pageFont(size);
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  pen.fillText(Tavrin.num(score[0]), width / 2, (3 * height) / 4);
  pen.save();
  pen.translate(width / 2, height / 4);
  pen.rotate(Math.PI);
  pen.fillText(Tavrin.num(score[1]), 0, 0);
  pen.restore();
}

/** Returns the painter that fits a table on the share card; `paint` draws in the table's units. */
export const tableOnCard =
  ({ width, height }: Size, radius: number, paint: (pen: Pen) => void): BoardPainter =>
  (pen, w, h) => {
    const scale = Math.min(w / width, h / height);
    pen.translate((w - scale * width) / 2, (h - scale * height) / 2);
    pen.scale(scale, scale);
    Tavrin.rrect(pen, 0, 0, width, height, radius);
    pen.clip();
    paint(pen);
  };
