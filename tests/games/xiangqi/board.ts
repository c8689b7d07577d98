/*
 * Turns cell numbers, counted row by row with 9 to a row, into mouse clicks on the board.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";

export async function tap(page: Page, ...cells: number[]): Promise<void> {
  for (const cell of cells) {
    const { x, y, width, height } = (await page.locator(".xq-grid").boundingBox()) ?? assert.fail();
    // Pieces stand on the crossings of the lines, so 9 columns span 8 gaps and 10 rows span 9.
    // Cell 70 is column 7 of row 7, at 7/8 of the width and 7/9 of the height.
    await page.mouse.click(x + ((cell % 9) * width) / 8, y + (Math.floor(cell / 9) * height) / 9);
  }
}
