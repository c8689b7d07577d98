import assert from "node:assert/strict";
import { pageTest } from "./browser";

/** One game for each way of following a finger, and what to drag there. */
const BOARDS = {
  klondike: ".kl-card:not(.kl-card--down)",
  gridlock: ".gl-car",
  chess: "[data-v='52']",
  doubles: ".tv-unitboard",
};

// otherwise the browser takes a flick for a fling, and the next tap, wherever it is, for the end of
// it
pageTest("the browser doesn't handle the moves of a drag", { touch: true }, async (visit) => {
  const { page, open } = visit;
  const finger = await page.context().newCDPSession(page);
  for (const [game, selector] of Object.entries(BOARDS)) {
    await open(`games/${game}/index.html`);
    const box = await page.locator(selector).first().boundingBox();
    assert(box, game);
    const x = box.x + box.width / 2;
    const y = box.y + box.height * 0.8;
    const moves = page.evaluate(
      () =>
        new Promise((done) => {
          const kept: boolean[] = [];
          addEventListener("touchmove", (event) => kept.push(event.defaultPrevented));
          addEventListener("touchend", () => done(kept));
        }),
    );
    await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [{ x, y }] });
    for (const way of [30, 60]) {
      const touchPoints = [{ x: x + way, y: y - way }];
      await finger.send("Input.dispatchTouchEvent", { type: "touchMove", touchPoints });
    }
    await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    assert.deepEqual(await moves, [true, true], game);
  }
});
