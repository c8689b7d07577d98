import type { Page } from "playwright-core";

/** The stored records of a visitor who left a run at their second try; its seed is 1. */
export const savedRun = (id: string, s: object, day: string | null = null) => ({
  [day ? `${id}.session.daily.${day}` : `${id}.session`]: {
    inProgress: true,
    at: 1,
    s,
    seed: 1,
    tries: 2,
    daily: day,
    elapsed: 60_000,
  },
});

/** The player looks at another app and comes back. */
export const hideAndShow = (page: Page): Promise<void> =>
  page.evaluate(() => {
    for (const hidden of [true, false]) {
      Object.defineProperties(document, {
        hidden: { value: hidden, configurable: true },
        visibilityState: { value: hidden ? "hidden" : "visible", configurable: true },
      });
      document.dispatchEvent(new Event("visibilitychange", { bubbles: true }));
    }
  });
