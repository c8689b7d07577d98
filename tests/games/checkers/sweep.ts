import type { Page } from "playwright-core";

/** A move takes two taps that belong together: here the first man's first step, by keys. */
export async function begin(page: Page): Promise<void> {
  for (const key of ["ArrowUp", "Enter", "ArrowUp", "ArrowRight", "Enter"]) {
    await page.keyboard.press(key);
  }
}
