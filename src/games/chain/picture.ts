/*
 * Draws a position onto a canvas pen, both for the live board and for the still image that gets
 * shared. `paintBoard` works in layers: the ground with its grid, the resting orbs, the orbs in
 * flight, then the outlines of the last move and the cursor. It keeps nothing between calls, so
 * animation comes from calling it again with a new `now` or `wave`. Sizes are in units of `CELL`,
 * and cells are numbered row by row from the top left.
 */
import type { Point, Size } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { type Board, neighbours } from "./board";

export const CELL = 60; // side of a cell in the drawing's units
const ORB_RADIUS = 0.15 * CELL;

/** Offsets of one to four orbs from the centre of their cell, in cells. */
// biome-ignore format: one line for each count
export const ORB_SPOTS = [
  [],
  [[0, 0]],
  [[-0.16, 0], [0.16, 0]],
  [[0, -0.15], [-0.16, 0.12], [0.16, 0.12]],
  [[-0.15, -0.15], [0.15, -0.15], [-0.15, 0.15], [0.15, 0.15]],
];

export interface Picture {
  board: Board;
  turn: number; // the colour that tints the grid
  now?: number; // ms; lets cells about to burst tremble, which are still without it
  last?: number;
  cursor?: number;
  /** The cells that are bursting, and how far their orbs have flown, from 0 to 1. */
  wave?: { burst: number[]; progress: number };
}

export const sizeOf = ({ cols, rows }: Board): Size => ({
  width: cols * CELL,
  height: rows * CELL,
});

/**
 * On a board 5 cells wide, cell 7 is column 2 of row 1, so its middle lies at x = 150, y = 90.
 */
const middleOf = ({ cols }: Board, cell: number): Point => ({
  x: ((cell % cols) + 0.5) * CELL,
  y: (Math.floor(cell / cols) + 0.5) * CELL,
});

/** Whether some cell is one orb short of bursting. */
export function hasCritical({ cols, rows, orbs }: Board): boolean {
  // A cell bursts at as many orbs as it has neighbours, so a corner with 1 orb counts already.
  // `>=` also covers full cells left standing when a win cuts a chain short.
  return neighbours(cols, rows).some((around, cell) => orbs[cell] >= around.length - 1);
}

function paintOrb(pen: Pen, x: number, y: number, color: string): void {
  fillOval(pen, color, x, y, ORB_RADIUS);
  fillOval(
    pen,
    "rgba(255,255,255,.45)",
    x - 0.32 * ORB_RADIUS,
    y - 0.34 * ORB_RADIUS,
    0.34 * ORB_RADIUS,
  );
}

function paintGround(pen: Pen, board: Board, ground: string, tint: string): void {
  const { width, height } = sizeOf(board);
  fillRounded(pen, ground, 0, 0, width, height, 0.18 * CELL);
  beginLine(pen, tint, CELL / 40);
  // The lines start one cell in and stop before the far side, so the outer border gets none.
  for (let x = CELL; x < width; x += CELL) through(pen, x, 0, x, height);
  for (let y = CELL; y < height; y += CELL) through(pen, 0, y, width, y);
  pen.globalAlpha = 0.55;
  pen.stroke();
  // The pen keeps its alpha between calls, so without this the orbs would be drawn half
  // transparent.
  pen.globalAlpha = 1;
}

export function paintBoard(
  pen: Pen,
  { board, turn, now, last = -1, cursor = -1, wave }: Picture,
): void {
  const read = colorReader();
  // The four player colours sit at indexes 1 to 4, so an owner or a turn can be used as the index
  // directly.
  const colors = ["--game", "--cr-p1", "--cr-p2", "--cr-p3", "--cr-p4"].map(read);
  const around = neighbours(board.cols, board.rows);

  function paintCell(cell: number): void {
    const mass = around[cell].length;
    // The orbs of a bursting cell are drawn in flight instead, so they are taken off here. An edge
    // cell with 4 orbs sends 3 and still shows 1. The board must therefore be the one from before
    // the wave.
    const count = board.orbs[cell] - (wave?.burst.includes(cell) ? mass : 0);
    // Adding the cell number shifts the phase, so that cells don't tremble in step. The swing
    // stays within 0.06 radians either way.
    const angle = now !== undefined && count >= mass - 1 ? Math.sin(now / 90 + cell) * 0.06 : 0;
    const cos = Math.cos(angle) * CELL;
    const sin = Math.sin(angle) * CELL;
    const { x, y } = middleOf(board, cell);
    // There are spots for up to four orbs, so a fuller cell is drawn with four. Each offset is
    // turned by the angle around the middle of the cell.
    for (const [dx, dy] of ORB_SPOTS[Math.min(count, 4)]) {
      paintOrb(pen, x + dx * cos - dy * sin, y + dx * sin + dy * cos, colors[board.owner[cell]]);
    }
  }

  function paintFlights(cell: number, eased: number): void {
    const from = middleOf(board, cell);
    for (const next of around[cell]) {
      const to = middleOf(board, next);
      paintOrb(
        pen,
        from.x + (to.x - from.x) * eased,
        from.y + (to.y - from.y) * eased,
        colors[turn],
      );
    }
  }

  function outline(cell: number, color: string, width: number, inset: number): void {
    const { x, y } = middleOf(board, cell);
    const half = CELL / 2 - inset;
    beginLine(pen, color, width);
    pen.strokeRect(x - half, y - half, 2 * half, 2 * half);
  }

  paintGround(pen, board, read("--c-surface-2"), colors[turn]);
  board.owner.forEach((color, cell) => {
    if (color) paintCell(cell);
  });
  // The easing makes orbs start fast and slow down: halfway through the time, 0.5 * 1.5 = 0.75 of
  // the way is done.
  if (wave) for (const cell of wave.burst) paintFlights(cell, wave.progress * (2 - wave.progress));
  pen.globalAlpha = 0.5;
  // The cell of the last move may have burst and be empty; its owner is then 0 and the outline
  // takes the colour of `turn`.
  if (last >= 0) outline(last, colors[board.owner[last] || turn], CELL / 28, 3);
  pen.globalAlpha = 1;
  if (cursor >= 0) outline(cursor, colors[turn], CELL / 16, 2);
}
