import type { Page } from "playwright-core";

/**
 * Random taps rarely make a move, which takes two that belong together. This moves the first man by
 * keys.
 */
export async function begin(page: Page): Promise<void> {
  for (const key of ["ArrowUp", "Enter", "ArrowUp", "ArrowRight", "Enter"]) {
    await page.keyboard.press(key);
  }
}
