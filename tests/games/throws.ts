import type { Page } from "playwright-core";
import type { Clock } from "../clock";

/** Throws once by key, and lets the throw land. */
export async function firstThrow(page: Page, clock: Clock): Promise<void> {
  await page.keyboard.press("ArrowUp");
  await page.keyboard.press("Space");
  await clock.run(4000, 100);
}

/** Drags the mouse through some points, given as fractions of the board's width and height. */
export async function dragBoard(page: Page, ...points: [x: number, y: number][]): Promise<void> {
  const box = await page.locator(".tv-canvas").boundingBox();
  if (!box) throw new Error("no board");
  for (const [i, [x, y]] of points.entries()) {
    await page.mouse.move(box.x + x * box.width, box.y + y * box.height);
    if (i === 0) await page.mouse.down();
  }
  await page.mouse.up();
}
