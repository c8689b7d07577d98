import type { Page } from "playwright-core";
import { centerOf, geo } from "../../../src/games/backgammon/geometry";
import type { Target } from "../../../src/games/backgammon/targets";

/** Taps player 1's targets where they are drawn on a board rotated by quarter turns. */
export async function tap(page: Page, turns: number, ...targets: Target[]): Promise<void> {
  for (const key of targets) {
    const box = await page.locator(".bg-canvas").boundingBox();
    if (!box) throw new Error("no board");
    const { width: w, height: h } = box;
    const { x: u, y: v } = centerOf(turns % 2 ? geo(h, w) : geo(w, h), 1, { key, k: 1 });
    const [x, y] = [
      [u, v],
      [w - v, u],
      [w - u, h - v],
      [v, h - u],
    ][turns];
    await page.mouse.click(box.x + x, box.y + y);
  }
}
