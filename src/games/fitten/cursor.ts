import { clamp } from "../../core/random";
import type { TrayCursor } from "../../game-kit/frames/score/tray-hand";
import type { FitTenEngine } from "./engine";

/** It stands on the top left corner of the picked piece, and keeps all of that on the board. */
export function makeCursor({ N, SHAPES, canPlace, firstFit }: FitTenEngine): TrayCursor {
  let row = 0;
  let column = 0;

  function put(si: number, r: number, c: number): void {
    row = clamp(r, 0, N - SHAPES[si].h);
    column = clamp(c, 0, N - SHAPES[si].wd);
  }

  const moveTo = (si: number, cell: number) => put(si, Math.floor(cell / N), cell % N);

  return {
    moveTo,
    anchor: () => [row, column],
    step: (si, columns, rows) => put(si, row + rows, column + columns),
    settle(g, si) {
      put(si, row, column);
      const free = canPlace(g, si, row, column) ? -1 : firstFit(g, si);
      if (free >= 0) moveTo(si, free);
    },
  };
}
