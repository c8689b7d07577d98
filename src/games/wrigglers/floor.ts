import { Tavrin } from "../../core/tavrin";
import { penOf } from "../../game-kit/boards/canvas";
import { fillOval, type Pen, strokeRing, TURN } from "../../game-kit/boards/shapes";
import { R } from "./arena";
import type { Bounds } from "./figures";
import type { Palette } from "./palette";

const TILE = 128; // pixels, for half as many units
const WALL_GLOW = 60;
const SCALES = [
  [0.5, 0.5],
  [0, 0],
  [1, 0],
  [0, 1],
  [1, 1],
];

let tile: { P: Palette; pattern: CanvasPattern | null } | null = null;

function floorPattern(pen: Pen, P: Palette): CanvasPattern | null {
  if (tile?.P === P) return tile.pattern;
  const canvas = Tavrin.el("canvas", { width: TILE, height: TILE });
  const tilePen = penOf(canvas);
  tilePen.fillStyle = P.floor;
  tilePen.fillRect(0, 0, TILE, TILE);
  for (const [x, y] of SCALES) {
    fillOval(tilePen, P.scale, x * TILE, y * TILE, 40);
    strokeRing(tilePen, P.scaleLine, 3, x * TILE, y * TILE, 40);
  }
  tile = { P, pattern: pen.createPattern(canvas, "repeat") };
  return tile.pattern;
}

/** The floor and the wall. Far from the wall there is only floor to be seen, which costs far less. */
export function drawFloor(pen: Pen, P: Palette, { x0, x1, y0, y1 }: Bounds): void {
  const seesWall = Math.hypot(Math.max(-x0, x1), Math.max(-y0, y1)) > R - WALL_GLOW;
  if (seesWall) {
    pen.fillStyle = P.out;
    pen.fillRect(x0, y0, x1 - x0, y1 - y0);
  }
  pen.beginPath();
  if (seesWall) pen.arc(0, 0, R, 0, TURN);
  else pen.rect(x0, y0, x1 - x0, y1 - y0);
  pen.save();
  pen.scale(0.5, 0.5); // the pattern only: the path is laid already
  pen.fillStyle = floorPattern(pen, P) ?? P.floor;
  pen.fill();
  pen.restore();
  if (!seesWall) return;
  strokeRing(pen, P.wallGlow, WALL_GLOW, 0, 0, R - WALL_GLOW / 2);
  strokeRing(pen, P.wall, 6, 0, 0, R);
}
