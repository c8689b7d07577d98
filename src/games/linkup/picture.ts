/*
 * Paints the whole board from a Picture with the given pen, and keeps nothing between calls. Sizes
 * are fractions of the board's side or of the step between points, so one routine serves all three
 * sizes. The order matters: frame and bands first, then links, the cursor's preview, dots and
 * rings, each over what came before.
 */
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  through,
} from "../../game-kit/boards/shapes";
import { FREE, type Geometry, TEAMS } from "./board";
import { crossingAt, PAD, pointAt, SIDE, stepOf } from "./layout";

/** What a picture of the board shows. */
export interface Picture {
  board: Geometry;
  own: number[];
  win: number[]; // the crossings of the winning path
  hints?: boolean; // whether free crossings are marked
  last?: number;
  /** The cursor's crossing, and the team whose link it previews there. */
  cursor?: { cell: number; side: number } | null;
}

/** The bands along the two edges that each team has to connect. */
function paintBands(pen: Pen, colors: string[], width: number): void {
  // The first pass paints the top and left bands, the second the bottom and right ones.
  for (const across of [0.45 * PAD, SIDE - 0.45 * PAD]) {
    beginLine(pen, colors[0], width);
    through(pen, PAD, across, SIDE - PAD, across);
    pen.stroke();
    beginLine(pen, colors[1], width);
    through(pen, across, PAD, across, SIDE - PAD);
    pen.stroke();
  }
}

export function paintBoard(pen: Pen, { board, own, win, hints, last = -1, cursor }: Picture): void {
  const u = stepOf(board);
  const read = colorReader();
  const colors = ["--lu-o", "--lu-b"].map(read);
  const shines = ["--lu-o-lt", "--lu-b-lt"].map(read);
  const ink = read("--lu-ink");

  function paintLink(cell: number, side: number): void {
    const [from, to] = board.ends[side][cell].map((dot) => pointAt(board, dot));
    // On the small board a step is 309.6 / 8 = 38.7 units, so a link is about 10 wide and one on
    // the winning path about 14.
    beginLine(pen, colors[side], (win.includes(cell) ? 0.36 : 0.26) * u);
    through(pen, from.x, from.y, to.x, to.y);
    pen.stroke();
  }

  function ring(cell: number, color: string, width: number, radius: number): void {
    const { x, y } = crossingAt(board, cell);
    strokeRing(pen, color, width, x, y, radius);
  }

  fillRounded(pen, read("--lu-edge"), 0, 0, SIDE, SIDE, 0.03 * SIDE);
  fillRounded(
    pen,
    read("--lu-board"),
    0.025 * SIDE,
    0.025 * SIDE,
    0.95 * SIDE,
    0.95 * SIDE,
    0.025 * SIDE,
  );
  paintBands(pen, colors, 0.18 * u);
  own.forEach((side, cell) => {
    const { x, y } = crossingAt(board, cell);
    // The faint setting is for the hint marks on free crossings; links are painted in full.
    pen.globalAlpha = side === FREE ? 0.16 : 1;
    if (side !== FREE) paintLink(cell, side);
    else if (hints) fillOval(pen, ink, x, y, 0.07 * u);
  });
  // The preview is painted only on a free crossing. The opacity must go back to 1 afterwards, or
  // the dots and rings would be faint too.
  pen.globalAlpha = 0.4;
  if (cursor && own[cursor.cell] === FREE) paintLink(cursor.cell, cursor.side);
  pen.globalAlpha = 1;
  // Dots come after the links, so that they cover the links' ends.
  for (const side of TEAMS) {
    for (const dot of board.dots[side]) {
      const { x, y } = pointAt(board, dot);
      fillOval(pen, colors[side], x, y, 0.2 * u);
      fillOval(pen, shines[side], x - 0.05 * u, y - 0.05 * u, 0.07 * u);
    }
  }
  // With last at -1, own[last] is undefined, which is no team, so no ring is painted.
  if (TEAMS.includes(own[last])) ring(last, "#fff", Math.max(1.5, 0.06 * u), 0.1 * u);
  if (cursor) ring(cursor.cell, ink, Math.max(2, 0.07 * u), 0.38 * u);
}
