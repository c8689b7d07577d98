import { Tavrin } from "../../core/tavrin";
import { penOf } from "../../game-kit/boards/canvas";
import { fillOval, type Pen, strokeRing, TURN } from "../../game-kit/boards/shapes";
import { R } from "./arena";
import type { Bounds } from "./figures";
import type { Palette } from "./palette";

const TILE = 128; // pixels, which cover half as many units
const WALL_GLOW = 60;
const SCALES = [
  [0.5, 0.5],
  [0, 0],
  [1, 0],
  [0, 1],
  [1, 1],
];

let tile: { colors: Palette; pattern: CanvasPattern | null } | null = null;

function floorPattern(pen: Pen, colors: Palette): CanvasPattern | null {
  if (tile?.colors === colors) return tile.pattern;
  const canvas = Tavrin.el("canvas", { width: TILE, height: TILE });
  const tilePen = penOf(canvas);
  tilePen.fillStyle = colors.floor;
  tilePen.fillRect(0, 0, TILE, TILE);
  for (const [x, y] of SCALES) {
    fillOval(tilePen, colors.scale, x * TILE, y * TILE, 40);
    strokeRing(tilePen, colors.scaleLine, 3, x * TILE, y * TILE, 40);
  }
  tile = { colors, pattern: pen.createPattern(canvas, "repeat") };
  return tile.pattern;
}

/** Draws the floor and the wall. Far from the wall it only draws the floor, which is much faster. */
export function drawFloor(pen: Pen, colors: Palette, { x0, x1, y0, y1 }: Bounds): void {
  const isWallVisible = Math.hypot(Math.max(-x0, x1), Math.max(-y0, y1)) > R - WALL_GLOW;
  if (isWallVisible) {
    pen.fillStyle = colors.out;
    pen.fillRect(x0, y0, x1 - x0, y1 - y0);
  }
  pen.beginPath();
  if (isWallVisible) pen.arc(0, 0, R, 0, TURN);
  else pen.rect(x0, y0, x1 - x0, y1 - y0);
  pen.save();
  pen.scale(0.5, 0.5); // scales only the pattern, as the path is already defined
  pen.fillStyle = floorPattern(pen, colors) ?? colors.floor;
  pen.fill();
  pen.restore();
  if (!isWallVisible) return;
  strokeRing(pen, colors.wallGlow, WALL_GLOW, 0, 0, R - WALL_GLOW / 2);
  strokeRing(pen, colors.wall, 6, 0, 0, R);
}
