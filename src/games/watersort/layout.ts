import type { Size } from "../../game-kit/boards/canvas";

/** The cell in which a tube stands, in widths of a tube. */
export const CW = 1.4;
export const CH = 3.6;

/** The rows in which tubes are largest; another row has to gain more than 3 %. */
export function rowsFor(tubes: number, room: Size): number {
  let best = { rows: 1, scale: 0 };
  for (let rows = 1; rows <= 4; rows++) {
    const cols = Math.ceil(tubes / rows);
    const scale = Math.min(room.width / (cols * CW), room.height / (rows * CH));
    if (scale > 1.03 * best.scale) best = { rows, scale };
  }
  return best.rows;
}
