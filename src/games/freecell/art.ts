import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import { readInk } from "../../game-kit/cards/card-art";
import type { Layout } from "./layout";
import { SUITS } from "./position";

const { GLYPH, isRed, rank, rankText, suit } = Tavrin.cards;

/** Paints the parts of the table, in the current sizes and colours. */
export function makeArt({ cw, ch }: Layout) {
  const color = colorReader();
  const { text, red, line } = readInk();
  const face = color("--fc-face");
  const edge = color("--fc-edge");
  const radius = Math.max(3, Math.round(0.1 * cw));
  const pad = Math.max(2, Math.round(0.07 * cw));
  const index = Math.max(10, Math.round(0.36 * cw));
  const glyphs = color("--f-device");

  function outline(pen: Pen, ink: string, width: number): void {
    pen.strokeStyle = ink;
    pen.lineWidth = width;
    pen.stroke();
  }

  /** Fills a card's shape. The half pixels keep its outline inside the card, on whole pixels. */
  function plate(pen: Pen, fill: string, { x, y }: Point): void {
    fillRounded(pen, fill, x + 0.5, y + 0.5, cw - 1, ch - 1, radius);
  }

  function largeSuit(pen: Pen, s: number, size: number, x: number, y: number): void {
    pen.font = `${Math.round(size)}px ${glyphs}`;
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillText(GLYPH[s], x, y);
  }

  /** Paints a card. If it is covered, only a `strip` is visible, and rank and suit shrink to fit. */
  function card(pen: Pen, code: number, at: Point, isMarked = false, strip = ch): void {
    const { x, y } = at;
    const size = Math.max(8, Math.min(index, Math.floor(strip - 1)));
    const middle = y + Math.min(pad + size / 2, strip / 2) + 0.1 * size;
    if (strip === ch) fillRounded(pen, "rgba(60, 40, 20, 0.1)", x, y + 1.5, cw, ch, radius);
    plate(pen, face, at);
    outline(pen, isMarked ? color("--c-gold") : edge, isMarked ? 2.5 : 1);
    pen.fillStyle = isRed(code) ? red : text;
    pen.textBaseline = "middle";
    pen.font = pageFont(size, 800);
    pen.textAlign = "left";
    pen.fillText(rankText(rank(code)), x + pad, middle);
    pen.font = `${size}px ${glyphs}`;
    pen.textAlign = "right";
    pen.fillText(GLYPH[suit(code)], x + cw - pad, middle);
    if (strip === ch) largeSuit(pen, suit(code), 0.6 * cw, x + cw / 2, y + 0.64 * ch);
  }

  /** Paints an empty place. A foundation shows its suit. */
  function slot(pen: Pen, at: Point, s?: number): void {
    plate(pen, color("--c-surface-2"), at);
    outline(pen, line, 1);
    if (s === undefined) return;
    pen.globalAlpha = 0.45;
    pen.fillStyle = isRed(s) ? red : text;
    largeSuit(pen, s, 0.55 * cw, at.x + cw / 2, at.y + ch / 2);
    pen.globalAlpha = 1;
  }

  /** Paints the cursor's ring, from the card at a point down to the end of the card at `lastY`. */
  function cursor(pen: Pen, { x, y }: Point, lastY: number): void {
    const top = Math.max(1.5, y - 3); // the upper row is at the board's edge
    const corner = Math.max(5, Math.round(0.14 * cw));
    Tavrin.rrect(pen, x - 3, top, cw + 6, lastY + ch + 3 - top, corner);
    outline(pen, color("--game"), 3);
  }

  return { card, slot, cursor };
}

export type Art = ReturnType<typeof makeArt>;

/** Paints the four kings for the share card. */
export const paintKings: BoardPainter = (pen, width, height, { surface2, text }) => {
  const { red } = readInk();
  const w = Math.min(width / 4.8, height / 1.5);
  const y = (height - 1.4 * w) / 2;
  pen.direction = "ltr";
  for (const s of SUITS) {
    const x = (width - 4.6 * w) / 2 + 1.2 * s * w;
    fillRounded(pen, surface2, x, y, w, 1.4 * w, 0.1 * w);
    pen.fillStyle = isRed(s) ? red : text;
    pen.font = pageFont(Math.round(0.32 * w), 800);
    pen.textAlign = "left";
    pen.textBaseline = "top";
    pen.fillText(rankText(12), x + 0.08 * w, y + 0.08 * w);
    pen.font = pageFont(Math.round(0.6 * w), 400);
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillText(GLYPH[s], x + w / 2, y + 0.6 * 1.4 * w);
  }
};
