import { fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { SHAPES } from "./pieces";

/** Colours of the pieces by type, the same in both themes. */
export const PIECE = ["#4FB6C9", "#4F6BD8", "#E8913A", "#E8C547", "#5DB36B", "#9B6BD1", "#D9534F"];

/** Draws one cell of a piece, lit from above. */
export function block(
  pen: Pen,
  x: number,
  y: number,
  side: number,
  color: string,
  alpha = 1,
): void {
  const shade = Math.max(1.5, 0.1 * side);
  pen.globalAlpha = alpha;
  fillRounded(pen, color, x + 1, y + 1, side - 2, side - 2, Math.max(2, 0.18 * side));
  pen.fillStyle = "rgba(255,255,255,.28)";
  pen.fillRect(x + 3, y + 2.5, side - 6, Math.max(1.5, 0.12 * side));
  pen.fillStyle = "rgba(0,0,0,.16)";
  pen.fillRect(x + 3, y + side - 2.5 - shade, side - 6, shade);
  pen.globalAlpha = 1;
}

/** Draws a piece as it spawns, centred at x, y. */
export function mini(
  pen: Pen,
  type: number,
  x: number,
  y: number,
  side: number,
  isDim = false,
): void {
  if (type < 0) return;
  const cells = SHAPES[type][0];
  const [middleX, middleY] = [0, 1].map((axis) => {
    const places = cells.map((cell) => cell[axis]);
    return (Math.min(...places) + Math.max(...places) + 1) / 2;
  });
  for (const [dx, dy] of cells) {
    block(
      pen,
      x + (dx - middleX) * side,
      y + (dy - middleY) * side,
      side,
      PIECE[type],
      isDim ? 0.35 : 1,
    );
  }
}
