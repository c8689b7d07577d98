import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../boards/page-colors";
import { pageFont } from "../boards/writing";

/** The colours of a painted card. */
export interface CardInk {
  face: string;
  line: string;
  text: string;
  red: string;
}

/** The page's own colours. */
export function readInk(): CardInk {
  const color = colorReader();
  const read = (name: string, fallback: string) => color(name) || fallback;
  return {
    face: read("--c-surface", "#FFFFFF"),
    line: read("--c-line", "#E7DACA"),
    text: read("--c-text", "#2C2620"),
    red: read("--c-bad", "#C8574B"),
  };
}

/** Paints a card's face: its index and one large suit. Its height is 1.4 times its width. */
export function paintCard(
  g: CanvasRenderingContext2D,
  ink: CardInk,
  card: number,
  x: number,
  y: number,
  w: number,
): void {
  const { GLYPH, rank, rankText, suit, isRed } = Tavrin.cards;
  Tavrin.rrect(g, x, y, w, 1.4 * w, Math.max(3, 0.1 * w));
  g.fillStyle = ink.face;
  g.fill();
  g.strokeStyle = ink.line;
  g.lineWidth = 1;
  g.stroke();

  g.fillStyle = isRed(card) ? ink.red : ink.text;
  g.font = pageFont(Math.round(0.32 * w));
  g.textAlign = "left";
  g.textBaseline = "top";
  g.fillText(rankText(rank(card)), x + 0.08 * w, y + 0.06 * w);
  g.font = pageFont(Math.round(0.55 * w), 400);
  g.textAlign = "center";
  g.textBaseline = "middle";
  g.fillText(GLYPH[suit(card)], x + w / 2, y + 0.62 * 1.4 * w);
}

/** Paints four cards side by side on a share card. */
export const paintFour =
  (cards: number[]): BoardPainter =>
  (g, width, height, { surface2, line, text }) => {
    const w = Math.min(width / 4.8, height / 1.5);
    const left = (width - 4.6 * w) / 2;
    const top = (height - 1.4 * w) / 2;
    g.direction = "ltr";
    const ink = { ...readInk(), face: surface2, line, text };
    cards.forEach((card, i) => {
      paintCard(g, ink, card, left + 1.2 * i * w, top, w);
    });
  };

/** A small card for the drawings of a tutorial, 34 by 48; the label is markup. */
export function svgCard(x: number, y: number, label: string, red = false, down = false): string {
  const card = `<rect x="${x}" y="${y}" width="34" height="48" rx="5"`;
  if (down) return `${card} fill="#1F3A93" stroke="#FBF5E6" stroke-width="2"/>`;
  const ink = red ? "--c-bad" : "--c-text";
  return `${card} fill="var(--c-surface)" stroke="var(--c-line)"/><text x="${x + 4}" y="${y + 15}" font-size="13" font-weight="800" fill="var(${ink})">${label}</text>`;
}
