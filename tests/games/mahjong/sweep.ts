import type { Page } from "playwright-core";

/** Random taps seldom find a pair, and a deal is saved from its first move on. */
export const begin = (page: Page): Promise<void> => page.keyboard.press("s");
