/*
 * Turns a game's regions and marks into styles and SVG in the cells of the grid. `build` sets up
 * the colours and borders, which depend only on the regions, and `draw` then updates whatever
 * depends on the marks. Both share a record of each cell's content, which lets `draw` leave
 * unchanged cells alone.
 */
import { Tavrin } from "../../core/tavrin";
import type { CellGrid } from "../../game-kit/boards/cell-grid";
import type { TextOf } from "../../game-kit/page/page";
import { cross, face } from "./drawing";
import type { TerritoriesEngine, TerritoriesGame } from "./engine";
import type { texts } from "./texts";

const HOP_STEP_MS = 70; // from one animal of a solved board to the next

/**
 * The view box is centred on the origin, so the content must be drawn around 0,0.
 */
const drawing = (name: string, size: number, content: string): string =>
  `<svg class="${name}" viewBox="${-size / 2} ${-size / 2} ${size} ${size}" aria-hidden="true">${content}</svg>`;

const CROSS = drawing("tr-cross", 20, cross(7, 3));

/** Draws the regions, the player's marks and, if switched on, automatic crosses. */
export function makeView(engine: TerritoriesEngine, t: TextOf<typeof texts>) {
  let shown: string[] = []; // the current content of each cell

  /** Each cell draws its own part of its region's border. */
  function build({ n, reg }: TerritoriesGame, grid: CellGrid): void {
    // A new board starts with empty cells, so content remembered from the last one would make
    // `draw` skip cells that need filling.
    shown = [];
    grid.cells().forEach((cell, i) => {
      // An inset shadow moved down by 2px shows as a line along the top edge, and so on for the
      // other sides. Neighbours in different regions each draw their half, and the outer edge of
      // the board gets no line.
      const borders = [
        i >= n && reg[i - n] !== reg[i] && "0 2px",
        i < n * (n - 1) && reg[i + n] !== reg[i] && "0 -2px",
        i % n > 0 && reg[i - 1] !== reg[i] && "2px 0",
        i % n < n - 1 && reg[i + 1] !== reg[i] && "-2px 0",
      ].filter(Boolean);
      cell.style.background = `var(--tr-${reg[i]})`;
      cell.style.boxShadow = borders.map((at) => `inset ${at} var(--tr-line)`).join();
    });
  }

  function draw({ n, reg, g }: TerritoriesGame, grid: CellGrid, hasAutoCrosses: boolean): void {
    const clashes = engine.conflicts(n, reg, g);
    const ruledOut = hasAutoCrosses ? engine.seen(n, reg, g) : [];
    let animals = 0;
    grid.cells().forEach((cell, i) => {
      const isAnimal = g[i] === engine.ANIMAL;
      // Only empty cells get a faint cross, so the player's own crosses keep their full strength.
      const isFaint = g[i] === engine.EMPTY && ruledOut[i] === true;
      const isCrossed = g[i] === engine.CROSS || isFaint;
      const content = isAnimal ? drawing("tr-animal", 40, face(reg[i])) : isCrossed ? CROSS : "";
      if (content !== (shown[i] ?? "")) cell.innerHTML = content;
      shown[i] = content;
      cell.classList.toggle("tr-cell--faint", isFaint);
      cell.classList.toggle("tr-cell--clash", clashes[i]);
      // The delays follow reading order: 0 ms for the first animal, 70 for the second, 140 for the
      // third.
      if (isAnimal) cell.style.setProperty("--hop", `${HOP_STEP_MS * animals++}ms`);
      const state = isAnimal ? "stAnimal" : isCrossed ? "stCross" : "stEmpty";
      grid.describe(i, t("regionN", { k: Tavrin.num(reg[i] + 1) }), t(state));
    });
  }

  return { build, draw };
}
