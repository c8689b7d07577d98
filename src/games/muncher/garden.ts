import { fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { H, type Maze, W } from "./maze";
import type { Palette } from "./palette";

/** A tile's side, and the maze's size, in the units of the drawing. */
export const T = 20;
export const WIDTH = W * T;
export const HEIGHT = H * T;

/** The middle of a column or a row. */
export const middle = (tile: number): number => (tile + 0.5) * T;

const isHedge = ({ rows }: Maze, x: number, y: number): boolean => rows[y]?.[x] === "#";

/** All that stays as it is while a maze is played: the floor, the hedges and the den's gate. */
export function paintGarden(pen: Pen, P: Palette, M: Maze): void {
  pen.fillStyle = P.floor;
  pen.fillRect(0, 0, WIDTH, HEIGHT);
  const tiles = M.rows.flatMap((row, y) => [...row].map((_, x) => ({ x, y })));
  const hedges = tiles.filter(({ x, y }) => isHedge(M, x, y));
  for (const { x, y } of hedges) paintClump(pen, P.hedge, M, x, y, 3);
  for (const { x, y } of hedges) paintClump(pen, P.hedge2, M, x, y, 5);
  for (const { x, y } of hedges) {
    if ((7 * x + 13 * y) % 3 !== 0) continue;
    fillOval(pen, P.leaf, x * T + 7 + 2 * (y % 3), y * T + 8 + 3 * (x % 2), 2.6, 1.5, (x + y) % 3);
  }
  fillRounded(pen, P.gate, (M.door.x - 1) * T, M.door.y * T + 8, 3 * T, 4, 2);
}

/** One tile of hedge, grown together with those to its right and below. */
function paintClump(pen: Pen, color: string, M: Maze, x: number, y: number, inset: number): void {
  const left = x * T + inset;
  const top = y * T + inset;
  const side = T - 2 * inset;
  const isRight = isHedge(M, x + 1, y);
  const isBelow = isHedge(M, x, y + 1);
  fillRounded(pen, color, left, top, side, side, Math.min(6, 9 - inset));
  if (isRight) pen.fillRect(middle(x), top, T, side);
  if (isBelow) pen.fillRect(left, middle(y), side, T);
  if (isRight && isBelow && isHedge(M, x + 1, y + 1)) pen.fillRect(middle(x), middle(y), T, T);
}

export function drawFood(pen: Pen, P: Palette, food: readonly number[], seconds: number): void {
  const radius = 5.4 + 0.9 * Math.sin(6 * seconds); // of a berry
  for (let tile = 0; tile < food.length; tile++) {
    const x = middle(tile % W);
    const y = middle(Math.floor(tile / W));
    if (food[tile] === 1) fillOval(pen, P.seed, x, y, 2.6, 2, 0.6);
    if (food[tile] !== 2) continue;
    fillOval(pen, P.berry, x, y + 1, radius);
    fillOval(pen, "rgba(255,255,255,.5)", x - 0.35 * radius, y - 0.25 * radius, 0.3 * radius);
    fillOval(pen, P.berry2, x + 2, y - radius - 0.5, 3.2, 1.6, -0.5);
  }
}
