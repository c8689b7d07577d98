import type { Page } from "playwright-core";

/** Random taps seldom find a pair, and a deal isn't saved before its first move. */
export const begin = (page: Page): Promise<void> => page.keyboard.press("s");
