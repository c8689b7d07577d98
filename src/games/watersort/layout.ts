import type { Size } from "../../game-kit/boards/canvas";

// the size of a tube's cell, in tube widths
export const CELL_WIDTH = 1.4;
export const CELL_HEIGHT = 3.6;

/** The number of rows that makes the tubes largest. Each further row must gain more than 3 %. */
export function rowsFor(tubes: number, room: Size): number {
  let best = { rows: 1, scale: 0 };
  for (let rows = 1; rows <= 4; rows++) {
    const cols = Math.ceil(tubes / rows);
    const scale = Math.min(room.width / (cols * CELL_WIDTH), room.height / (rows * CELL_HEIGHT));
    if (scale > 1.03 * best.scale) best = { rows, scale };
  }
  return best.rows;
}
