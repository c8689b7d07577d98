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

/**
 * Paints a card's face: its index and one large suit, or the figure of a court card. Its height is
 * 1.4 times its width.
 */
export function paintCard(
  g: CanvasRenderingContext2D,
  ink: CardInk,
  card: number,
  x: number,
  y: number,
  w: number,
  figure?: HTMLCanvasElement,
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
  if (figure) {
    g.drawImage(figure, x + 0.09 * w, y + 0.44 * w, FIGURE.width * w, FIGURE.height * w);
    g.font = pageFont(Math.round(0.26 * w), 400);
    g.textAlign = "right";
    g.fillText(GLYPH[suit(card)], x + 0.94 * w, y + 0.06 * w);
    return;
  }
  g.font = pageFont(Math.round(0.55 * w), 400);
  g.textAlign = "center";
  g.textBaseline = "middle";
  g.fillText(GLYPH[suit(card)], x + w / 2, y + 0.62 * 1.4 * w);
}

/** The size of a court card's figure, relative to the card's width. */
const FIGURE = { width: 0.82, height: 0.9 };

/**
 * Draws the figures of the court cards for cards of this width, in pixels. Returns a card's figure
 * once it has loaded.
 */
export function drawFigures(
  ink: CardInk,
  w: number,
): (card: number) => HTMLCanvasElement | undefined {
  const { el } = Tavrin;
  const { faceSvg, isRed, rank } = Tavrin.cards;
  const width = Math.round(2 * FIGURE.width * w);
  const height = Math.round(2 * FIGURE.height * w);
  const figures = new Map<string, HTMLCanvasElement>();
  const nameOf = (r: number, color: string) => r + color;
  for (const r of [10, 11, 12]) {
    for (const color of [ink.text, ink.red]) {
      const size = `xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"`;
      const image = new Image();
      image.onload = () => {
        const canvas = el("canvas", { width, height });
        canvas.getContext("2d")?.drawImage(image, 0, 0, width, height);
        figures.set(nameOf(r, color), canvas);
      };
      const svg = faceSvg(r).replace("<svg", `<svg ${size} color="${color}"`);
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
    }
  }
  return (card) => figures.get(nameOf(rank(card), isRed(card) ? ink.red : ink.text));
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
