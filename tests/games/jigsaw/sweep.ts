import type { Page } from "playwright-core";

/** Puts the first piece on the first cell: whether it fits or not, that is saved. */
export async function begin(page: Page): Promise<void> {
  for (const key of ["ArrowLeft", "Enter", "Enter"]) await page.keyboard.press(key);
}
