import type { Page } from "playwright-core";
import { cellsOf, FLEET } from "../../../src/games/battleship/fleet";

export const PAGE = "games/battleship/index.html";

/** One ship in every other row, from the left edge. */
export const ROWS = FLEET.map((len, slot) => ({ r: 2 * slot, c: 0, len, v: false }));
export const ROW_CELLS = ROWS.flatMap(cellsOf);

/** Taps cells of the large sea. This also works on a background page, which gets no frames. */
export async function tap(page: Page, ...cells: number[]): Promise<void> {
  await page.locator(".tv-fit canvas").evaluate((canvas, all) => {
    for (const cell of all) {
      const { left, top, width } = canvas.getBoundingClientRect();
      const clientX = left + (((cell % 10) + 0.5) * width) / 10;
      const clientY = top + ((Math.floor(cell / 10) + 0.5) * width) / 10;
      canvas.dispatchEvent(new MouseEvent("click", { clientX, clientY }));
    }
  }, cells);
}

export const placeRows = (page: Page) => tap(page, 0, 20, 40, 60, 80);
