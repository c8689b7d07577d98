import { Tavrin } from "../../../core/tavrin";
import type { BoardCanvas, Point } from "../../boards/canvas";
import { colorReader } from "../../boards/page-colors";
import { svgPips } from "../../boards/pips";
import { fillOval, type Pen, strokeRing, TURN } from "../../boards/shapes";
import { pageFont } from "../../boards/writing";

/** The board's colours in the current theme. */
export function boardColors(prefix: string) {
  const read = colorReader();
  return {
    seats: [0, 1, 2, 3].map((seat) => read(`--${prefix}-c${seat}`)),
    cell: read("--c-surface"),
    background: read("--c-surface-2"),
    line: read("--c-line"),
    text: read("--c-text"),
    dim: read("--c-text-dim"),
    faint: read("--c-text-faint"),
  };
}

export type BoardColors = ReturnType<typeof boardColors>;

/**
 * Caches the picture of a board without its tokens. `paint` is given the size of a CSS pixel in the
 * board's units. Every drawing starts with the returned function, which clears the canvas and stamps
 * the picture.
 */
export function cacheBoard(
  board: BoardCanvas,
  paint: (pen: Pen, pixel: number) => void,
): () => Pen {
  const { width, height } = board;
  const stamp = board.stamp(width, height, (pen) => {
    pen.translate(-width / 2, -height / 2);
    paint(pen, 1 / board.scale());
  });
  return () => {
    const pen = board.begin();
    pen.clearRect(0, 0, width, height);
    stamp(width / 2, height / 2);
    return pen;
  };
}

/** A token without its shadow: a glossy disc with a white rim. */
export function paintDisc(pen: Pen, color: string, { x, y }: Point, radius: number): void {
  fillOval(pen, color, x, y, radius);
  strokeRing(pen, "#FFFFFF", 0.22 * radius, x, y, radius);
  fillOval(pen, "rgba(255, 255, 255, 0.45)", x - 0.3 * radius, y - 0.32 * radius, 0.28 * radius);
}

export function paintToken(pen: Pen, color: string, at: Point, radius: number): void {
  fillOval(pen, "rgba(0, 0, 0, 0.28)", at.x + 0.08 * radius, at.y + 0.14 * radius, 1.1 * radius);
  paintDisc(pen, color, at, radius);
}

/**
 * Spreads tokens that share a square around its centre, 0.2 squares away from it and the first one
 * towards `degrees` (clockwise from the right). Tokens whose `square` is null stay where they are.
 */
export function spreadTokens<Token extends Point & { square: number | null }>(
  tokens: Token[],
  degrees: number,
): (Token & { isSmall: boolean })[] {
  return tokens.map((token) => {
    const group = tokens.filter(({ square }) => square !== null && square === token.square);
    if (group.length < 2) return { ...token, isSmall: false };
    const angle = TURN * (group.indexOf(token) / group.length + degrees / 360);
    const x = token.x + 0.2 * Math.cos(angle);
    return { ...token, x, y: token.y + 0.2 * Math.sin(angle), isSmall: true };
  });
}

/** Fills a five-pointed star that points up. */
export function fillStar(pen: Pen, color: string, at: Point, outer: number, inner: number): void {
  pen.fillStyle = color;
  pen.beginPath();
  for (let i = 0; i < 10; i++) {
    const radius = i % 2 === 0 ? outer : inner;
    const angle = (i * TURN) / 10;
    pen.lineTo(at.x + radius * Math.sin(angle), at.y - radius * Math.cos(angle));
  }
  pen.fill();
}

/** Writes a square's number, with its centre or its top left corner at a point. */
export function writeNumber(
  pen: Pen,
  n: number,
  at: Point,
  { size, color, anchor }: { size: number; color: string; anchor: "middle" | "corner" },
): void {
  pen.save();
  pen.translate(at.x, at.y);
  pen.scale(size / 20, size / 20); // browsers lay out fonts smaller than 1px badly
  pen.font = pageFont(20, 700);
  pen.direction = "ltr";
  pen.textAlign = anchor === "middle" ? "center" : "left";
  pen.textBaseline = anchor === "middle" ? "middle" : "top";
  pen.fillStyle = color;
  pen.fillText(Tavrin.num(n), 0, 0);
  pen.restore();
}

/** A drawing for the tutorial. */
export const sketch = (...parts: string[]): string =>
  `<svg viewBox="0 0 220 120" width="100%" style="direction: ltr" aria-hidden="true">
    ${parts.join("")}</svg>`;

export const sketchToken = (
  color: string,
  x: number,
  y: number,
  r: number,
  opacity = 1,
): string => `
  <g transform="translate(${x} ${y}) scale(${r})" opacity="${opacity}">
    <circle cx=".08" cy=".14" r="1.1" opacity=".28"/>
    <circle r="1" fill="${color}" stroke="#fff" stroke-width=".22"/>
    <circle cx="-.3" cy="-.32" r=".28" fill="#fff" opacity=".45"/>
  </g>`;

export const sketchDie = (
  color: string,
  face: number,
  x: number,
  y: number,
  tilt: number,
): string => `
  <g transform="translate(${x} ${y}) rotate(${tilt})" fill="${color}">
    <rect x="-27" y="-27" width="54" height="54" rx="12" fill="var(--c-surface)" stroke="${color}"
      stroke-width="3"/>
    ${svgPips(face, { x: 0, y: 0, step: 14, radius: 5 })}
  </g>`;

export const sketchStar = (color: string, x: number, y: number, r: number): string =>
  `<path transform="translate(${x} ${y}) scale(${r / 100})" fill="${color}"
    d="M0-100 26-36 95-31 43 14 59 81 0 45-59 81-43 14-95-31-26-36z"/>`;

/** An arrow that arches from one x to another on its right, at height `y`. */
export const sketchHop = (from: number, to: number, y: number): string =>
  `<path d="M${from} ${y}Q${(from + to) / 2} ${y - 46} ${to} ${y}m-11-1 11 1-3-11" fill="none"
    stroke="var(--c-text-dim)" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The last square with its number, and a token just below it. */
export const sketchGoal = (color: string, n: number, token: string): string => `
  <rect x="76" y="8" width="68" height="68" rx="14" fill="${color}"/>
  <text x="110" y="52" font-size="28" font-weight="800" text-anchor="middle"
    fill="#fff">${Tavrin.num(n)}</text>
  ${sketchToken(token, 110, 98, 13)}`;
