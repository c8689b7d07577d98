/*
 * Paints the game's picture on a canvas: two discs with the generals, and below them the four
 * river characters around a dot. Sizes follow from the given width and height, and characters are
 * filled as outline paths, so no font is needed.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { COLORS, EM, GLYPH, inkOf } from "./drawings";
import { OUTLINES } from "./outlines";

type Pen = CanvasRenderingContext2D;

/**
 * The outline is EM units wide, so size 50 gives a scale of 0.1. The fill colour is the caller's.
 */
function write(pen: Pen, character: string, x: number, y: number, size: number): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(size / EM, size / EM);
  pen.fill(new Path2D(OUTLINES[character]));
  pen.restore();
}

function paintPiece(pen: Pen, letter: string, x: number, y: number, size: number): void {
  pen.beginPath();
  pen.arc(x, y, size / 2, 0, 2 * Math.PI);
  pen.fillStyle = COLORS.face;
  pen.fill();
  pen.lineWidth = 2;
  // Sets the fill as well, because `write` paints the character with it.
  pen.strokeStyle = pen.fillStyle = inkOf(letter);
  pen.stroke();
  write(pen, GLYPH[letter], x, y + 1, Math.round(size / 2));
}

/** Paints the two generals above the characters of the river, whatever the result. */
export const cardPaint: BoardPainter = (pen, width, height, colors) => {
  const middle = width / 2;
  const size = Math.round(0.13 * width);
  // At width 1000 the discs are 130 wide with a gap of 16, so each centre is 73 from the middle.
  const aside = (size + Math.round(0.12 * size)) / 2;
  const y = Math.round(0.2 * height) + Math.round(1.2 * size) / 2;
  paintPiece(pen, "K", middle - aside, y, size);
  paintPiece(pen, "k", middle + aside, y, size);

  const em = Math.round(0.045 * width);
  const line = Math.max(Math.round(0.62 * height), y + size / 2 + em); // never overlaps the discs
  pen.fillStyle = colors.text;
  pen.globalAlpha = 0.65;
  // Place 0 is left out for the dot.
  [-2, -1, 1, 2].forEach((place, i) => {
    write(pen, "楚河漢界"[i], middle + place * em, line, em);
  });
  pen.beginPath();
  pen.arc(middle, line, em / 12, 0, 2 * Math.PI);
  pen.fill();
};
