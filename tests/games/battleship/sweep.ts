import type { Page } from "playwright-core";

/** Nothing is saved before the battle. */
export async function begin(page: Page): Promise<void> {
  await page.keyboard.press("x");
  await page.locator(".bs-actions .tv-btn--primary").click();
}
