import type { Page } from "playwright-core";
import type { Clock } from "../../clock";

const STEPS = 14;

/** Taps across the map row by row until there is an attack, as a game isn't saved before that. */
export async function begin(page: Page, clock: Clock): Promise<void> {
  const map = await page.locator(".dl-canvas").boundingBox();
  if (!map) return;
  for (let row = 0; row < STEPS; row++) {
    for (let column = 0; column < STEPS; column++) {
      const at = (step: number) => (step + 0.5) / STEPS;
      await page.mouse.click(map.x + at(column) * map.width, map.y + at(row) * map.height);
    }
    await clock.run(1000, 50);
    const isSaved = await page.evaluate(() =>
      Object.keys(localStorage).some((key) => key.startsWith("tavrin.revivevur.session")),
    );
    if (isSaved) return;
  }
}
