import type { TrayCursor } from "../../game-kit/frames/score/tray-hand";
import type { Axial } from "./comb";
import type { HoneycombEngine } from "./engine";

const columnOf = ([q, r]: Axial) => q + r / 2;

/** The cell with the lowest cost; the first such cell if there are several. */
const cheapest = (cells: Axial[], cost: (cell: Axial) => number): Axial | undefined =>
  cells.find((cell) => cells.every((other) => cost(cell) <= cost(other)));

/** The cursor is where the picked piece's handle goes. The rest of the piece may be off the board. */
export function makeCursor({ CELLS, cellAt, canPlace, anchorFor }: HoneycombEngine): TrayCursor {
  let cur: Axial = [0, 0];
  let prefX = 0; // no cell is straight above another, so vertical steps zigzag around this column

  function put(cell: Axial): void {
    cur = cell;
    prefX = columnOf(cur);
  }

  function squaredDistance([q, r]: Axial): number {
    const dq = q - cur[0];
    const dr = r - cur[1];
    return dq * dq + dq * dr + dr * dr;
  }

  function step(_: number, columns: number, rows: number): void {
    const [q, r] = cur;
    const sideways = rows === 0 ? [columns] : rows < 0 ? [1, 0] : [0, -1]; // right first
    const cells = sideways.map((dq): Axial => [q + dq, r + rows]);
    const onBoard = cells.filter((cell) => cellAt(...cell) >= 0);
    const next = cheapest(onBoard, (cell) => Math.abs(columnOf(cell) - prefX));
    if (next && rows === 0) put(next);
    else if (next) cur = next;
  }

  return {
    step,
    anchor: (si) => anchorFor(si, ...cur),
    moveTo: (_, cell) => put(CELLS[cell]),
    settle(g, si) {
      const fitting = CELLS.filter((cell) => canPlace(g, si, ...anchorFor(si, ...cell)));
      put(cheapest(fitting, squaredDistance) ?? cur);
    },
  };
}
