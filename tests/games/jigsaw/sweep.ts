import type { Page } from "playwright-core";

/** Puts the first piece on the first cell: it lands or it misses, and either is kept. */
export async function begin(page: Page): Promise<void> {
  for (const key of ["ArrowLeft", "Enter", "Enter"]) await page.keyboard.press(key);
}
