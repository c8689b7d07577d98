/*
 * Paints a finished level onto a square board as a still picture. The square is centred with a
 * margin and framed. All the tiles go down first, then the contents of each cell are drawn in
 * 100-unit cell coordinates, scaled to the real cell size. Pipes and water reuse the path strings
 * that the SVG drawings use.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { fillOval, type Pen } from "../../game-kit/boards/shapes";
import { squareBoard } from "../../game-kit/page/share-board";
import { about } from "./about";
import { CELL, isBend, LIGHT, pipeD, segD, shadeOf } from "./drawing";
import type { Level } from "./level";
import { COLS, NN } from "./pieces";

function stroke(pen: Pen, path: string, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.stroke(new Path2D(path));
}

function paintCell(pen: Pen, { grid, rock, src, segs }: Level, cell: number): void {
  const piece = grid[cell];
  if (rock[cell]) fillOval(pen, LIGHT.rock, 50, 56, 32, 32);
  if (cell === src) {
    fillOval(pen, about.color, 50, 50, 36, 36);
    fillOval(pen, LIGHT.water, 50, 50, 25, 25);
  }
  // The source's cell holds no piece, so it stops here with its discs drawn. Without `Path2D`,
  // rocks and the source still appear, but no pipes.
  if (!piece || typeof Path2D !== "function") return;
  stroke(pen, pipeD(piece), LIGHT.casing, 46);
  stroke(pen, pipeD(piece), LIGHT.channel, 24);
  for (const [from, to] of segs[cell]) stroke(pen, segD(from, to, isBend(piece)), LIGHT.water, 17);
}

/** Paints the last level of a run on the share card, always in the light colours. */
export const cardPaint = (level: Level): BoardPainter =>
  squareBoard((pen, room) => {
    // With a room of 860 / 0.86 = 1000 units, each margin is 70 and a cell is 107.5 wide.
    const side = 0.86 * room;
    const size = side / COLS;
    const corner = (cell: number): [number, number] => [
      (cell % COLS) * size,
      Math.floor(cell / COLS) * size,
    ];
    pen.translate((room - side) / 2, (room - side) / 2);
    pen.fillStyle = LIGHT.frame;
    pen.fillRect(-6, -6, side + 12, side + 12);
    for (let cell = 0; cell < NN; cell++) {
      pen.fillStyle = LIGHT[shadeOf(cell, COLS)];
      pen.fillRect(...corner(cell), size + 0.5, size + 0.5); // slightly larger, to avoid visible seams
    }
    pen.lineCap = "butt";
    pen.lineJoin = "round";
    // A separate pass, because each tile reaches slightly into the next cell and would cover the
    // end of a pipe already drawn there.
    for (let cell = 0; cell < NN; cell++) {
      pen.save();
      pen.translate(...corner(cell));
      pen.scale(size / CELL, size / CELL);
      paintCell(pen, level, cell);
      pen.restore();
    }
  });
