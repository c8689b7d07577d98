import type { Page } from "playwright-core";

/** Random taps seldom cover the corner. Tab brings the first piece there. */
export async function begin(page: Page): Promise<void> {
  for (const key of ["Tab", "Enter"]) await page.keyboard.press(key);
}
