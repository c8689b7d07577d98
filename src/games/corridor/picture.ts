/*
 * Paints a position on a canvas pen, in the drawing units of the layout module. Later layers cover
 * earlier ones: grooves, cells, target dots, flags, walls, the wall being tried, pawns, and the
 * cursor on top. The position and the marks over it come in separately, so the same painter serves
 * the live board and a plain picture. Opacity is shared state on the pen, and each step that
 * lowers it sets it back to 1.
 */
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { type Ground, N, rc, type Wall } from "./board";
import { CELL, cellXY, GROOVE, PAD, SIDE, wallRect } from "./layout";

/** What is drawn over the position during a game. */
export interface Marks {
  /**
   * Any number that isn't a seat, such as -1, gives no ring.
   */
  turn?: number; // the seat whose pawn has a ring
  targets?: number[];
  preview?: { wall: Wall; fits: boolean } | null;
  cursor?: number | null;
}

const PAWN_RADIUS = 0.34 * CELL;
const SHINES = ["#FFF6E2", "#A56A44"];

function fillInset(pen: Pen, color: string, inset: number, radius: number): void {
  fillRounded(pen, color, inset, inset, SIDE - 2 * inset, SIDE - 2 * inset, radius);
}

/**
 * Leaves the opacity at 1 whatever it was before, so a call inside a translucent stretch would end
 * that stretch.
 */
function fillCell(pen: Pen, color: string, cell: number, opacity = 1): void {
  const { x, y } = cellXY(cell);
  pen.globalAlpha = opacity;
  fillRounded(pen, color, x, y, CELL, CELL, 0.14 * CELL);
  pen.globalAlpha = 1;
}

function paintFlag(pen: Pen, cell: number): void {
  fillCell(pen, "#4A423B", cell);
  const corner = cellXY(cell);
  const x = corner.x + 0.36 * CELL;
  const y = corner.y + 0.14 * CELL;
  beginLine(pen, "#E8C27A", 0.07 * CELL);
  through(pen, x, y, x, y + 0.74 * CELL);
  pen.stroke();
  pen.beginPath();
  through(pen, x, y, x + 0.46 * CELL, y + 0.17 * CELL, x, y + 0.34 * CELL);
  pen.fillStyle = "#E23B3B";
  pen.fill();
}

function paintWall(pen: Pen, wall: Wall, fill: string, edge: string): void {
  const { x, y, width, height } = wallRect(wall);
  // The wall sticks out of its groove a little: 1 + 2 × 0.08 for the fill and 0.14 for the line
  // make it 1.3 grooves thick.
  const more = 0.08 * GROOVE;
  beginLine(pen, edge, 0.14 * GROOVE);
  fillRounded(pen, fill, x - more, y - more, width + 2 * more, height + 2 * more, 0.4 * GROOVE);
  // Strokes the rounded outline that the fill left as the current path, so no new path may begin
  // in between.
  pen.stroke();
}

function paintPawn(pen: Pen, x: number, y: number, color: string, shine: string): void {
  fillOval(pen, "rgba(0,0,0,.35)", x + 0.08 * PAWN_RADIUS, y + 0.14 * PAWN_RADIUS, PAWN_RADIUS);
  // The light's inner circle lies up and to the left, opposite the shadow, which makes the pawn
  // look round.
  const light = pen.createRadialGradient(
    x - 0.35 * PAWN_RADIUS,
    y - 0.4 * PAWN_RADIUS,
    0.1 * PAWN_RADIUS,
    x,
    y,
    PAWN_RADIUS,
  );
  light.addColorStop(0, shine);
  light.addColorStop(1, color);
  pen.fillStyle = light;
  beginLine(pen, "rgba(0,0,0,.45)", 1);
  pen.arc(x, y, PAWN_RADIUS, 0, TURN);
  pen.fill();
  pen.stroke();
}

export function paintBoard(pen: Pen, { pos, walls, flags }: Ground, marks: Marks = {}): void {
  const { turn, targets = [], preview, cursor = null } = marks;
  const read = colorReader();
  const [groove, ground, accent] = ["--cr-groove", "--cr-cell", "--game"].map(read);
  const seats = ["--cr-p0", "--cr-p1"].map(read);

  fillInset(pen, groove, 0, 0.03 * SIDE);
  fillInset(pen, read("--cr-board"), 0.35 * PAD, 0.025 * SIDE);
  fillInset(pen, groove, PAD - GROOVE / 2, GROOVE / 2);
  for (let cell = 0; cell < N * N; cell++) {
    fillCell(pen, ground, cell);
    // Gives the seat whose goal row this is: 0 for the top row, 1 for the bottom one, -1 for the
    // rest. With flags on the board no row is a goal, so none is tinted.
    const goalOf = [0, N - 1].indexOf(rc(cell)[0]);
    if (flags.length === 0 && goalOf >= 0) fillCell(pen, seats[goalOf], cell, 0.16);
  }
  pen.globalAlpha = 0.85;
  for (const { x, y } of targets.map(cellXY)) {
    fillOval(pen, accent, x + CELL / 2, y + CELL / 2, 0.14 * CELL);
  }
  pen.globalAlpha = 1;
  for (const cell of flags) paintFlag(pen, cell);
  for (const wall of walls) paintWall(pen, wall, read("--cr-wall"), read("--cr-wall-dk"));
  if (preview) {
    const color = read(preview.fits ? "--cr-ok" : "--cr-bad");
    pen.globalAlpha = 0.78;
    // red alone would be invisible in the red grooves
    paintWall(pen, preview.wall, color, preview.fits ? color : "#fff");
    pen.globalAlpha = 1;
  }
  pos.map(cellXY).forEach(({ x, y }, seat) => {
    paintPawn(pen, x + CELL / 2, y + CELL / 2, seats[seat], SHINES[seat]);
    // The ring's radius is 1.22 × 0.34, about 0.41 of a cell, so it stays within the cell.
    if (seat === turn) strokeRing(pen, accent, 2, x + CELL / 2, y + CELL / 2, 1.22 * PAWN_RADIUS);
  });
  // Compared with null because 0 is a real cell, the top left one.
  if (cursor === null) return;
  const { x, y } = cellXY(cursor);
  beginLine(pen, "#fff", 2);
  // Moved in by 1, half the line's width, so the outline ends at the cell's edge.
  Tavrin.rrect(pen, x + 1, y + 1, CELL - 2, CELL - 2, 0.14 * CELL);
  pen.stroke();
}
