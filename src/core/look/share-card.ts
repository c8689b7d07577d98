/*
 * Draws a game's result as a picture of 1080 by 1500 and returns the canvas. `drawShareCard` waits
 * for the fonts, reads the theme's colours from the page's style and then works from top to
 * bottom: names, title, note, stars, board, lines and footer. A running `y` moves down for the
 * optional parts, and the board gets the height that is left above the lines. Texts go through the
 * `write` of the card's surface, which knows the margins and the reading direction and returns the
 * width used, so that a neighbour on the same row can be fitted into the rest.
 */
import { ADDRESSES } from "../device/addresses";
import { el } from "../dom";
import { isFigure } from "../language/figure";
import { NAMES } from "../language/names";
import { rrect } from "./rrect";

/** The colours of the player's theme, for drawing. */
export interface CardColors {
  bg: string;
  surface: string;
  surface2: string;
  surface3: string;
  line: string;
  text: string;
  dim: string;
  faint: string;
  accent: string;
  gold: string;
  game: string;
}

export interface CardLine {
  label: string;
  value: string;
  /**
   * Colours the value; the label stays dim.
   */
  gold?: boolean;
}

/** Draws a game's finished board in a box of w by h. */
export type BoardPainter = (
  g: CanvasRenderingContext2D,
  w: number,
  h: number,
  colors: CardColors,
) => void;

export interface ShareCardOptions {
  game?: string; // its name
  title?: string;
  note?: string | null;
  stars?: number | null; // 0 to 3; without it, no stars are drawn
  lines?: CardLine[];
  footer?: string;
  paint?: BoardPainter | null;
}

const WIDTH = 1080;
const HEIGHT = 1500;
const MARGIN = 84;
/**
 * 912, the width between the margins, which is also the board's width.
 */
const ROOM = WIDTH - 2 * MARGIN;
/**
 * Distance between the baselines of two lines.
 */
const ROW = 74;
const GAP = 44; // around the board

/** The share card's font, for `pen.font`. */
export const cardFont = (size: number, weight = 800): string =>
  `${weight} ${size}px "Vazirmatn", system-ui, sans-serif`;

/**
 * A custom property that isn't set reads as empty text, which leads to the fallback. The value may
 * carry spaces from the style sheet, hence the trim.
 */
const readColor = (name: string, fallback: string): string =>
  getComputedStyle(document.documentElement).getPropertyValue(name).trim() || fallback;

function readColors(): CardColors {
  // Read first because it also stands in for a missing game colour.
  const accent = readColor("--c-accent", "#D9A441");
  return {
    bg: readColor("--c-bg", "#FBF6EF"),
    surface: readColor("--c-surface", "#FFFFFF"),
    surface2: readColor("--c-surface-2", "#F3EADF"),
    surface3: readColor("--c-surface-3", "#EDE0D0"),
    line: readColor("--c-line", "#E6D9C8"),
    text: readColor("--c-text", "#2C2620"),
    dim: readColor("--c-text-dim", "#7A6A57"),
    faint: readColor("--c-text-faint", "#A99883"),
    accent,
    gold: readColor("--c-gold", "#D9A441"),
    game: readColor("--game", accent),
  };
}

/** Loads the fonts for a text. Browsers only do that by themselves for text on a page. */
async function fontsFor(text: string): Promise<void> {
  if (!document.fonts) return;
  // Passing the text matters for fonts that are split by character range: only the parts that it
  // needs are loaded. If loading fails, the card is still drawn, with the next font in the list.
  await document.fonts.load(cardFont(76, 700), text).catch(() => null);
  await document.fonts.ready.catch(() => null);
}

interface Words {
  at: "start" | "middle" | "end"; // in reading direction
  y: number; // of the baseline
  size: number;
  weight: number;
  color: string;
  room?: number; // largest width; a longer text is shrunk
}

/** A canvas whose texts have the page's reading direction. */
function surface(width: number, height: number) {
  const canvas = el("canvas", { width, height });
  const g = canvas.getContext("2d");
  if (!g) throw new Error("no drawing surface");
  const isRtl = document.documentElement.dir === "rtl";
  g.direction = isRtl ? "rtl" : "ltr";

  /** Writes a text and returns its width. */
  const write = (text: string, { at, y, size, weight, color, room = ROOM }: Words): number => {
    // A figure is written left to right on any page. Its alignment below still follows the page,
    // so it stays on the proper side.
    g.direction = isRtl && !isFigure(text) ? "rtl" : "ltr";
    // Uses physical sides because the canvas's own "start" and "end" would follow the direction
    // just set, which differs for figures. On a right-to-left page "start" gives right and "end"
    // gives left.
    g.textAlign = at === "middle" ? "center" : (at === "start") === isRtl ? "right" : "left";
    g.fillStyle = color;
    g.font = cardFont(size, weight);
    const width = g.measureText(text).width;
    // Shrinks in proportion: a text of size 70 that is 1140 wide, with room for 912, gets size 56.
    if (width > room) g.font = cardFont(Math.floor((size * room) / width), weight);
    // These are positions on the full card. The narrower surface of the board is used without
    // `write`.
    const x = { center: WIDTH / 2, left: MARGIN, right: WIDTH - MARGIN }[g.textAlign];
    g.fillText(text, x, y);
    return Math.min(width, room);
  };

  return { canvas, g, write };
}

type Surface = ReturnType<typeof surface>;

function rule(g: CanvasRenderingContext2D, y: number, width: number, color: string): void {
  g.strokeStyle = color;
  g.lineWidth = width;
  g.beginPath();
  g.moveTo(MARGIN, y);
  g.lineTo(WIDTH - MARGIN, y);
  g.stroke();
}

/**
 * Leaves a path of ten points for the caller to fill or stroke. They lie 36 degrees apart,
 * alternately 30 and 13.5 from the centre, starting at the top. The first `lineTo` on an empty
 * path acts as a `moveTo`.
 */
function star(g: CanvasRenderingContext2D, x: number, y: number): void {
  g.beginPath();
  for (let i = 0; i < 10; i++) {
    const angle = (Math.PI * i) / 5;
    const r = i % 2 ? 13.5 : 30;
    g.lineTo(x + r * Math.sin(angle), y - r * Math.cos(angle));
  }
  g.closePath();
}

function drawStars({ g }: Surface, earned: number, y: number, colors: CardColors): void {
  for (let i = 0; i < 3; i++) {
    // The centres are at 456, 540 and 624. With two stars earned, the first two are filled and the
    // third is an outline.
    star(g, WIDTH / 2 + (i - 1) * 84, y);
    if (i < earned) {
      g.fillStyle = colors.gold;
      g.fill();
    } else {
      g.strokeStyle = colors.line;
      g.lineWidth = 4;
      g.stroke();
    }
  }
}

/** The game paints on a separate canvas, so that an error in it can't spoil the card. */
function drawBoard({ g }: Surface, paint: BoardPainter, y: number, h: number, colors: CardColors) {
  const board = surface(ROOM, h);
  try {
    paint(board.g, ROOM, h, colors);
  } catch {
    // Nothing has reached the card yet, so the board's place just stays empty.
    return;
  }
  g.drawImage(board.canvas, MARGIN, y);
}

function drawLines({ g, write }: Surface, lines: CardLine[], top: number, colors: CardColors) {
  lines.forEach(({ label, value, gold }, i) => {
    const y = top + i * ROW;
    // The rule lies 51 above this baseline and so 23 below the one before. The first line has
    // none.
    if (i > 0) rule(g, y - 51, 2, colors.line);
    const color = gold ? colors.gold : colors.text;
    // The value goes first because its width decides the label's room. It is held to 70 percent of
    // the row, 638.4, so the label keeps at least 249.6 after the gap of 24.
    const used = write(value, { at: "end", y, size: 40, weight: 800, color, room: ROOM * 0.7 });
    const room = ROOM - used - 24;
    write(label, { at: "start", y, size: 36, weight: 600, color: colors.dim, room });
  });
}

/** Draws the picture of a result, in the page's theme and reading direction. */
export async function drawShareCard(options: ShareCardOptions): Promise<HTMLCanvasElement> {
  const { game = "", title = "", note, stars, lines = [], paint } = options;
  // Without a footer, the web address is shown without its scheme and closing slash. An empty
  // footer is kept as it is.
  const footer = options.footer ?? ADDRESSES.web.replace(/^\w+:\/\/|\/$/g, "");
  const brand = document.documentElement.dir === "rtl" ? NAMES.appPersian : NAMES.app;
  const texts = lines.map(({ label, value }) => label + value);
  // Must finish before any text is drawn or measured, as a canvas isn't redrawn when a font
  // arrives later. `join` turns a missing note into empty text.
  await fontsFor([brand, game, title, note, footer, ...texts].join(" "));

  const colors = readColors();
  const card = surface(WIDTH, HEIGHT);
  const { g, write } = card;
  g.fillStyle = colors.bg;
  g.fillRect(0, 0, WIDTH, HEIGHT);
  g.fillStyle = colors.surface;
  rrect(g, 36, 36, WIDTH - 72, HEIGHT - 72, 56);
  g.fill();

  const brandColor = readColor("--game-text", colors.game);
  const used = write(brand, { at: "start", y: 150, size: 46, weight: 800, color: brandColor });
  const room = ROOM - used - 32;
  write(game, { at: "end", y: 150, size: 36, weight: 600, color: colors.faint, room });
  rule(g, 186, 3, colors.line);
  write(title, { at: "middle", y: 268, size: 70, weight: 800, color: colors.text });

  // With a note and stars, `y` goes from 288 to 334, then to 408 for the stars' centres, and ends
  // at 420.
  let y = 288;
  if (note) {
    y += 46;
    write(note, { at: "middle", y, size: 34, weight: 600, color: colors.dim });
  }
  // Zero stars still draw three outlines, which a plain truth test would skip.
  if (typeof stars === "number") {
    y += 74;
    drawStars(card, stars, y, colors);
    y += 12;
  }

  const footerTop = HEIGHT - MARGIN - 40;
  const top = y + GAP;
  // With a note, stars and three lines, `top` is 464 and 1376 - 222 - 44 - 464 leaves 646 for the
  // board. The lines' baselines are then at 1154, 1228 and 1302.
  const free = footerTop - lines.length * ROW - GAP - top;
  // without a board, the lines move up so that the middle of the card isn't empty
  const height = paint ? Math.max(160, free) : Math.max(0, free) / 3;
  if (paint) drawBoard(card, paint, top, height, colors);
  drawLines(card, lines, top + height + GAP, colors);
  write(footer, { at: "middle", y: 1422, size: 28, weight: 600, color: colors.faint });
  return card.canvas;
}
