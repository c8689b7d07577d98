import type { Page } from "playwright-core";

/** Nine moves that leave only black discs. */
export const SHORT_GAME = [44, 45, 46, 43, 26, 34, 42, 52, 60];

/** Taps a square of the board. */
export async function tap(page: Page, square: number): Promise<void> {
  const box = await page.locator(".rv-canvas").boundingBox();
  if (!box) throw new Error("no board");
  const cell = box.width / 8;
  const row = Math.floor(square / 8);
  await page.mouse.click(box.x + ((square % 8) + 0.5) * cell, box.y + (row + 0.5) * cell);
}

/** The number of discs on each player's card. */
export const score = (page: Page): Promise<string[]> =>
  page.locator(".rv-player__score").allInnerTexts();
