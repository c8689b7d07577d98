/*
 * Shows the Fit Ten board and turns points on it into cells. paint and fade work out one string of
 * classes per cell, and setCells writes those that changed. play animates a finished move, using
 * copies on a separate layer for the cleared cells, so the board below can be repainted while they
 * vanish. The shapes, the covered cells and the lines about to clear come from the engine.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import type { Shadow } from "../../game-kit/frames/score/tray-hand";
import { boardLayer, playOut, setCell } from "../../game-kit/frames/score/unit-board";
import type { FitTenEngine, Move } from "./engine";
import { CELL, MARGIN, PITCH } from "./pieces";

const POPPING = [
  { transform: "scale(0.72)" },
  { transform: "scale(1.08)", offset: 0.6 },
  { transform: "scale(1)" },
];

/** The hundred cells, with a layer above for the animation of cleared cells. */
export function makeGrid(engine: FitTenEngine) {
  const { N, SHAPES } = engine;
  const { el } = Tavrin;
  const rowOf = (cell: number) => Math.floor(cell / N);
  const square = (cell: number, look = "") =>
    setCell(el("i", { class: `ft-cell ${look}` }), rowOf(cell), cell % N);
  const cells = Array.from({ length: N * N }, (_, cell) => square(cell));
  // Starts out equal to the empty look that square gives each cell. Setting these classes anywhere
  // but in setCells would make the record wrong, and a needed change could be skipped.
  const written = cells.map(() => ""); // each cell's current classes
  const effects = boardLayer();

  const filled = (k: number) => (k ? `is-filled ft-k${k}` : "");

  function setCells(looks: string[]): void {
    for (const [cell, look] of looks.entries()) {
      if (written[cell] === look) continue;
      written[cell] = look;
      cells[cell].className = `ft-cell ${look}`;
    }
  }

  function paint(g: number[], shadow: Shadow | null): void {
    const looks = g.map(filled);
    if (shadow) addShadow(looks, g, shadow);
    setCells(looks);
  }

  function addShadow(looks: string[], g: number[], { si, at }: Shadow): void {
    const { k } = SHAPES[si];
    // Only empty cells take the ghost look; occupied ones keep their own colour. The shadow must
    // lie on the board, as looks has one entry per cell.
    for (const cell of engine.coverage(si, ...at)) looks[cell] ||= `is-ghost ft-k${k}`;
    const seen = engine.preview(g, si, ...at);
    // Where the piece doesn't fit, the ghost stays but no lines are marked.
    if (!seen) return;
    for (const cell of g.keys()) {
      if (!seen.rows.includes(rowOf(cell)) && !seen.cols.includes(cell % N)) continue;
      // Occupied cells in a line about to clear take on the colour of the piece, while its ghost
      // cells keep their look and gain the mark.
      looks[cell] = `${g[cell] ? filled(k) : looks[cell]} is-hit`;
    }
  }

  /** Animates a move: the piece's cells pop, and the clearing spreads from the piece's centre. */
  function play({ cells: covered, cleared }: Move, middle: Point): void {
    for (const cell of covered) {
      // Cleared cells are left to the copies below, so they don't pop as well.
      if (cleared.some(({ i }) => i === cell)) continue;
      cells[cell].animate(POPPING, { duration: 220, easing: "ease-out" });
    }
    for (const { i, k } of cleared) {
      // The larger of the row and column distances, so the clearing spreads in square rings. A
      // cell 3 away starts after 40 + 34 * 3 = 142 ms. The distance can be a fraction when the
      // centre falls between cells.
      const far = Math.max(Math.abs(rowOf(i) - middle.y), Math.abs((i % N) - middle.x));
      const frames = [
        { transform: "scale(1) rotate(0deg)", opacity: 1 },
        { transform: "scale(1.12) rotate(0deg)", opacity: 1, offset: 0.25 },
        { transform: `scale(0) rotate(${far % 2 ? 50 : -50}deg)`, opacity: 0 },
      ];
      const copy = effects.appendChild(square(i, filled(k)));
      playOut(copy, frames, { duration: 420, delay: 40 + 34 * far, easing: "ease-in" });
    }
  }

  /** The cell at a point, or -1 outside the board. Half of each gap belongs to the cell beside it. */
  function cellAt({ x, y }: Point): number {
    // Half the gap is (9.8 - 9) / 2 = 0.4, so column 0 runs from 1 up to 10.8: x = 10.7 gives 0
    // and x = 10.9 gives 1. The point has to be in board units, not pixels.
    const [row, column] = [y, x].map((at) =>
      Math.floor((at - MARGIN + (PITCH - CELL) / 2) / PITCH),
    );
    return Math.min(row, column) >= 0 && Math.max(row, column) < N ? row * N + column : -1;
  }

  return {
    effects,
    paint,
    play,
    cellAt,
    root: el("div", { class: "ft-grid" }, cells),
    fade: (g: number[]) => setCells(g.map((k) => (k ? `${filled(k)} is-end` : ""))),
  };
}
