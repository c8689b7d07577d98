/*
 * Generates the day's puzzle in the test from the same seed as the page, so the solution is known
 * here. The solution is then drawn with the mouse, half of the edges before the page is opened
 * again and half after. The win can come only if the page kept the first half. At the end the
 * day's session must be gone and the coins paid.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { daily } from "../../../src/core/days";
import { BridgesEngineFactory } from "../../../src/games/bridges/engine";
import { pageTest } from "../../browser";

const engine = BridgesEngineFactory();
const DAY = "2026-11-04";

/** The position in the window of a cell of a 9 x 9 board. Fractions are between cells. */
async function place(page: Page, r: number, c: number): Promise<[x: number, y: number]> {
  const box = await page.locator(".br-board").boundingBox();
  assert.ok(box);
  const unit = box.width / 560;
  return [box.x + (40 + 60 * c) * unit, box.y + (40 + 60 * r) * unit];
}

pageTest("the day's bridges are built by drags and taps, in two sittings", {}, async (visit) => {
  const { page, open, stored } = visit;
  const address = `games/bridges/index.html?daily=${DAY}`;
  const puzzle = engine.generate(daily("bridges", DAY).rng, 9);
  assert.ok(puzzle);
  const { islands, solution } = puzzle;
  const { edges } = engine.build(9, islands);
  const half = Math.floor(edges.length / 2);

  async function play(from: number, to: number): Promise<void> {
    for (let e = from; e < to; e++) {
      const a = islands[edges[e].a];
      const b = islands[edges[e].b];
      if (solution[e] > 0) {
        // The drag starts at `b` and goes left or up, which relies on `a` being left of `b` or
        // above it. From a `b` at row 4, column 6, a horizontal drag ends at row 4.3, column 5.1.
        await page.mouse.move(...(await place(page, b.r, b.c)));
        await page.mouse.down();
        // towards the other island, not quite straight and not all the way
        const [r, c] = edges[e].h ? [b.r + 0.3, b.c - 0.9] : [b.r - 0.9, b.c + 0.3];
        await page.mouse.move(...(await place(page, r, c)), { steps: 3 });
        await page.mouse.up();
      }
      // The drag has built one bridge; a tap on it makes it two.
      if (solution[e] > 1) {
        // away from the middle, where another edge may cross
        const r = (a.r + 3 * b.r) / 4;
        const c = (a.c + 3 * b.c) / 4;
        await page.mouse.click(...(await place(page, r, c)));
      }
    }
  }

  await open(address);
  await play(0, half);
  await open(address);
  await play(half, edges.length);
  await page.getByText("بردی").waitFor();
  assert.equal(await stored(`bridges.session.daily.${DAY}`), null);
  assert.ok(Number(await stored("app.coins")) > 20);
});
