/*
 * Counts the moments at which canvas games move their drawing origin, as a sign of repainting.
 * After a settling time the count must be zero for half a second; once a key or tap has set the
 * game going, it must exceed ten in the same span.
 */
import assert from "node:assert/strict";
import { pageTest } from "./browser";

declare const paints: Set<number>; // the times at which a board was painted

function countPaints(): void {
  const moments = new Set<number>();
  Object.assign(window, { paints: moments });
  const pen = CanvasRenderingContext2D.prototype;
  for (const name of ["setTransform", "translate"] as const) {
    const act = pen[name] as (...values: unknown[]) => void;
    pen[name] = function (this: CanvasRenderingContext2D, ...values: unknown[]) {
      // A set keeps equal times once, so several calls at one moment count as a single paint.
      moments.add(performance.now());
      act.apply(this, values);
    };
  }
}

pageTest(
  "a board that is waiting for the player isn't repainted, and moves when they do",
  { lang: "en", clock: true, motion: true, touch: true },
  async ({ page, open, clock }) => {
    await page.addInitScript(countPaints);
    const paintsIn = async (ms: number) => {
      await page.evaluate(() => paints.clear());
      await clock.run(ms);
      return page.evaluate(() => paints.size);
    };
    for (const id of ["carrom", "football", "pingpong", "breakout", "lander"]) {
      await open(`games/${id}/index.html`);
      // Paints during this opening stretch don't count, as paintsIn clears the set before it
      // measures.
      await clock.run(1500);
      assert.equal(await paintsIn(500), 0, id);
      if (id === "carrom" || id === "football") {
        await page.keyboard.press("ArrowUp");
        await page.keyboard.press("Space");
      } else await page.locator(".tv-canvas").tap();
      assert.ok((await paintsIn(500)) > 10, id);
    }
  },
);
