import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { type Board, N, opponent, type Player } from "./board";
import { type Motion, progress } from "./motion";

type Point = [x: number, y: number];

/** What a picture of the board shows. */
export interface Picture {
  board: Board;
  last: number; // square of the last move, -1 for none
  /** The squares where a player may play now; null if the match is over. */
  open?: { squares: number[]; player: Player } | null;
  cursor?: number | null; // its square
  /** The last move, while its discs are still moving. */
  motion?: Motion | null;
  now?: number; // timestamp of the frame, for the motion
}

/** The page's colours, which depend on the theme. */
function readColors() {
  const read = colorReader();
  return {
    felt: read("--rv-felt"),
    grid: read("--rv-grid"),
    discs: { 1: read("--rv-black"), 2: read("--rv-white") },
    mark: read("--c-gold"),
  };
}

type Colors = ReturnType<typeof readColors>;

/** The width of the rim around the squares, and the size of a square. */
function measure(width: number) {
  const margin = Math.round(width * 0.025);
  return { margin, cell: (width - 2 * margin) / N };
}

/** The square at a point; -1 outside the squares. */
export function squareAt(width: number, { x, y }: { x: number; y: number }): number {
  const { margin, cell } = measure(width);
  const column = Math.floor((x - margin) / cell);
  const row = Math.floor((y - margin) / cell);
  return Math.min(row, column) < 0 || Math.max(row, column) >= N ? -1 : row * N + column;
}

/** Draws the board, `width` wide and with its top left corner at the origin. */
export function paintBoard(pen: Pen, width: number, picture: Picture): void {
  const { board, last, open, cursor } = picture;
  const { margin, cell } = measure(width);
  const colors = readColors();
  const middle = (square: number): Point => [
    margin + ((square % N) + 0.5) * cell,
    margin + (Math.floor(square / N) + 0.5) * cell,
  ];

  paintFelt(pen, width, colors);
  board.forEach((disc, square) => {
    if (!disc) return;
    pen.save();
    pen.translate(...middle(square));
    pen.scale(cell * 0.4, cell * 0.4);
    paintMoving(pen, disc, square, picture, colors);
    pen.restore();
  });
  if (last >= 0) fillOval(pen, colors.mark, ...middle(last), Math.max(2.5, cell * 0.08));
  if (open) {
    pen.globalAlpha = 0.55;
    const color = colors.discs[open.player];
    for (const square of open.squares) {
      fillOval(pen, color, ...middle(square), Math.max(3, cell * 0.12));
    }
    pen.globalAlpha = 1;
  }
  if (typeof cursor === "number") paintCursor(pen, middle(cursor), cell, colors.mark);
}

function paintFelt(pen: Pen, width: number, colors: Colors): void {
  const { margin, cell } = measure(width);
  fillRounded(pen, colors.felt, 0, 0, width, width, Math.round(width * 0.035));
  beginLine(pen, colors.grid, Math.max(1, width / 360));
  for (let k = 0; k <= N; k++) {
    const at = margin + k * cell;
    through(pen, margin, at, width - margin, at);
    through(pen, at, margin, at, width - margin);
  }
  pen.stroke();

  const [near, far] = [2, 6].map((k) => margin + k * cell);
  for (const x of [near, far]) {
    for (const y of [near, far]) fillOval(pen, colors.grid, x, y, Math.max(2, cell * 0.06));
  }
}

/** Draws a disc at its stage of the last move: settling, turning over or at rest. */
function paintMoving(
  pen: Pen,
  player: Player,
  square: number,
  { motion, now = 0 }: Picture,
  { discs }: Colors,
): void {
  const part = motion ? progress(motion, square, now) : 1;
  if (part === 1) {
    paintDisc(pen, discs[player]);
  } else if (square === motion?.square) {
    const above = (1 - part) ** 3;
    pen.globalAlpha = 1 - 0.7 * above;
    pen.scale(1 + 0.4 * above, 1 + 0.4 * above);
    paintDisc(pen, discs[player]);
  } else {
    pen.scale(Math.max(0.05, Math.abs(Math.cos(Math.PI * part))), 1); // edge-on halfway through
    paintDisc(pen, discs[part < 0.5 ? opponent(player) : player]);
  }
}

/** Draws a disc of radius 1 around the origin. */
function paintDisc(pen: Pen, color: string): void {
  fillOval(pen, "rgba(0,0,0,.28)", 0, 0.09, 1);
  fillOval(pen, color, 0, 0, 1);
  pen.strokeStyle = "rgba(0,0,0,.35)";
  pen.lineWidth = 0.07;
  pen.stroke();
}

function paintCursor(pen: Pen, [x, y]: Point, cell: number, color: string): void {
  const side = cell - 4;
  Tavrin.rrect(pen, x - side / 2, y - side / 2, side, side, cell * 0.14);
  pen.strokeStyle = color;
  pen.lineWidth = Math.max(2, cell * 0.07);
  pen.stroke();
}
