import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { beginLine, fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import {
  type BoardColors,
  paintDisc,
  spreadTokens,
  writeNumber,
} from "../../game-kit/frames/race/race-art";
import { about } from "./about";
import type { GooseState } from "./engine";
import { paintGlyph, TILES } from "./glyphs";
import { cell, END, kind } from "./spiral";

/** The board's size. All lengths here are in cells. */
export const SIZE = { width: 8, height: 8 };

/** A pawn's move from one square to the next. */
export interface Hop {
  from: number;
  n: number;
  jump?: boolean;
}

function centre(n: number): Point {
  const [column, row] = cell(n);
  return { x: column + 0.5, y: row + 0.5 };
}

function paintTile(pen: Pen, n: number, colors: BoardColors, pixel: number): void {
  const middle = centre(n);
  const side = 1 - 2 * Math.max(1.5 * pixel, 0.07);
  const left = middle.x - side / 2;
  const top = middle.y - side / 2;
  const special = kind(n);
  const fill = (color: string) => fillRounded(pen, color, left, top, side, side, 0.18);
  const glyphAt = { x: middle.x, y: top + 0.56 * side };

  fill(colors.cell);
  if (special === "") {
    pen.strokeStyle = colors.line;
    pen.lineWidth = Math.max(pixel, 1 / 40);
    pen.stroke();
    const look = { size: Math.max(8 * pixel, 0.3), color: colors.dim, anchor: "middle" } as const;
    writeNumber(pen, n, { x: middle.x, y: middle.y + 0.02 }, look);
  } else if (special === "start") {
    fill(Tavrin.alpha(about.color, 0.22));
    paintGlyph(pen, special, glyphAt, { size: 0.62 * side, ink: colors.text, tile: colors.cell });
  } else {
    const tile = TILES[special];
    fill(tile);
    paintGlyph(pen, special, glyphAt, { size: 0.62 * side, ink: "#FFFFFF", tile });
    const corner = { x: left + 0.08 * side, y: top + 0.04 * side };
    const color = "rgba(255, 255, 255, 0.92)";
    writeNumber(pen, n, corner, { size: Math.max(7 * pixel, 0.2), color, anchor: "corner" });
  }
}

/** Paints the wall between the rings. Without it the spiral would look like a grid. */
function paintWall(pen: Pen, color: string): void {
  beginLine(pen, color, 0.07);
  pen.stroke(new Path2D("M.1 7H7V1H1V6H6V2H2V5H5V3H3V4H4"));
}

/** Paints the board without pawns. `pixel` is the size of a CSS pixel, to keep numbers legible. */
export function paintBoard(pen: Pen, colors: BoardColors, pixel = 0): void {
  fillRounded(pen, colors.background, 0, 0, SIZE.width, SIZE.height, 0.3);
  // the game's colour is too dark to be visible on a dark board
  const accent = Tavrin.isDark() ? "#C48BC6" : about.color;
  beginLine(pen, Tavrin.alpha(accent, 0.35), 0.5);
  for (let n = 0; n <= END; n++) pen.lineTo(centre(n).x, centre(n).y);
  pen.stroke();
  for (let n = 0; n <= END; n++) paintTile(pen, n, colors, pixel);
  paintWall(pen, accent);
}

/** Paints a pawn. If it is lifted, its shadow stays on the board. */
function paintPawn(pen: Pen, color: string, { x, y }: Point, radius: number, lift = 0): void {
  const shade = radius * (1 - 0.3 * lift);
  fillOval(pen, "rgba(0, 0, 0, 0.25)", x + 0.1 * radius, y + 0.35 * radius, shade, 0.55 * shade);
  paintDisc(pen, color, { x, y: y - lift }, radius);
}

/** Paints all pawns. `hop` is the current move, and `progress` how much of it is done, from 0 to 1. */
export function paintPawns(
  pen: Pen,
  s: GooseState,
  colors: BoardColors,
  hop?: Hop,
  progress = 0,
): void {
  const resting = s.pos
    .map((square, seat) => ({ ...centre(square), square, seat }))
    .filter(({ seat }) => !hop || seat !== s.turn);
  for (const pawn of spreadTokens(resting, -135)) {
    paintPawn(pen, colors.seats[pawn.seat], pawn, pawn.isSmall ? 0.19 : 0.26);
  }
  if (!hop) return;
  const from = centre(hop.from);
  const to = centre(hop.n);
  const at = { x: from.x + progress * (to.x - from.x), y: from.y + progress * (to.y - from.y) };
  paintPawn(
    pen,
    colors.seats[s.turn],
    at,
    0.26,
    Math.sin(Math.PI * progress) * (hop.jump ? 0.8 : 0.3),
  );
}
