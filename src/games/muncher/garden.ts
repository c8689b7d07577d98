import { fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { H, type Maze, W } from "./maze";
import type { Palette } from "./palette";

/** The side of a tile and the size of the maze, in canvas units. */
export const TILE = 20;
export const WIDTH = W * TILE;
export const HEIGHT = H * TILE;

/** The centre of a column or row. */
export const middle = (tile: number): number => (tile + 0.5) * TILE;

const isHedge = ({ rows }: Maze, x: number, y: number): boolean => rows[y]?.[x] === "#";

/** Paints what doesn't change while a maze is played: the floor, the hedges and the den's gate. */
export function paintGarden(pen: Pen, colors: Palette, M: Maze): void {
  pen.fillStyle = colors.floor;
  pen.fillRect(0, 0, WIDTH, HEIGHT);
  const tiles = M.rows.flatMap((row, y) => [...row].map((_, x) => ({ x, y })));
  const hedges = tiles.filter(({ x, y }) => isHedge(M, x, y));
  for (const { x, y } of hedges) paintClump(pen, colors.hedge, M, x, y, 3);
  for (const { x, y } of hedges) paintClump(pen, colors.hedge2, M, x, y, 5);
  for (const { x, y } of hedges) {
    if ((7 * x + 13 * y) % 3 !== 0) continue;
    fillOval(
      pen,
      colors.leaf,
      x * TILE + 7 + 2 * (y % 3),
      y * TILE + 8 + 3 * (x % 2),
      2.6,
      1.5,
      (x + y) % 3,
    );
  }
  fillRounded(pen, colors.gate, (M.door.x - 1) * TILE, M.door.y * TILE + 8, 3 * TILE, 4, 2);
}

/** Paints one tile of hedge, joined to any hedge on its right and below it. */
function paintClump(pen: Pen, color: string, M: Maze, x: number, y: number, inset: number): void {
  const left = x * TILE + inset;
  const top = y * TILE + inset;
  const side = TILE - 2 * inset;
  const isRight = isHedge(M, x + 1, y);
  const isBelow = isHedge(M, x, y + 1);
  fillRounded(pen, color, left, top, side, side, Math.min(6, 9 - inset));
  if (isRight) pen.fillRect(middle(x), top, TILE, side);
  if (isBelow) pen.fillRect(left, middle(y), side, TILE);
  if (isRight && isBelow && isHedge(M, x + 1, y + 1)) {
    pen.fillRect(middle(x), middle(y), TILE, TILE);
  }
}

export function drawFood(
  pen: Pen,
  colors: Palette,
  food: readonly number[],
  seconds: number,
): void {
  const radius = 5.4 + 0.9 * Math.sin(6 * seconds); // of a berry
  for (let tile = 0; tile < food.length; tile++) {
    const x = middle(tile % W);
    const y = middle(Math.floor(tile / W));
    if (food[tile] === 1) fillOval(pen, colors.seed, x, y, 2.6, 2, 0.6);
    if (food[tile] !== 2) continue;
    fillOval(pen, colors.berry, x, y + 1, radius);
    fillOval(pen, "rgba(255,255,255,.5)", x - 0.35 * radius, y - 0.25 * radius, 0.3 * radius);
    fillOval(pen, colors.berry2, x + 2, y - radius - 0.5, 3.2, 1.6, -0.5);
  }
}
