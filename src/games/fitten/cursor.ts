import { clamp } from "../../core/random";
import type { TrayCursor } from "../../game-kit/frames/score/tray-hand";
import type { FitTenEngine } from "./engine";

/** The keyboard cursor: the top left corner of the picked piece. Keeps the whole piece on the board. */
export function makeCursor({ N, SHAPES, canPlace, firstFit }: FitTenEngine): TrayCursor {
  let row = 0;
  let column = 0;

  function put(si: number, r: number, c: number): void {
    row = clamp(r, 0, N - SHAPES[si].h);
    column = clamp(c, 0, N - SHAPES[si].wd);
  }

  /** Moves the piece so that it covers the cell, where another tap then places it. */
  function moveTo(si: number, cell: number): void {
    const { c: squares, h, wd } = SHAPES[si];
    const corners = squares.map(([r, c]) => [Math.floor(cell / N) - r, (cell % N) - c]);
    const onBoard = corners.find(([r, c]) => r >= 0 && c >= 0 && r <= N - h && c <= N - wd);
    const [r, c] = onBoard ?? corners[0];
    put(si, r, c);
  }

  return {
    moveTo,
    anchor: () => [row, column],
    step: (si, columns, rows) => put(si, row + rows, column + columns),
    settle(g, si) {
      put(si, row, column);
      const free = canPlace(g, si, row, column) ? -1 : firstFit(g, si);
      if (free >= 0) put(si, Math.floor(free / N), free % N);
    },
  };
}
