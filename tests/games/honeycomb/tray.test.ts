/*
 * A nearly full comb is restored from storage, and one swipe places the piece that ends the game.
 * The test then checks the score, that the canvas is left alone, that the session is gone and the
 * coins are paid, and at last that the closing message comes.
 */
import assert from "node:assert/strict";
import { CELLS } from "../../../src/games/honeycomb/comb";
import { cellXY } from "../../../src/games/honeycomb/layout";
import { pageTest } from "../../browser";
import { boardUnits, savedScore, swipeThrough } from "../scores";

// One cell in three is filled, so that the flower doesn't fit. The bottom row needs three more.
const g = CELLS.map(([q, r]) => Number(r === 4 ? q > -2 : (q - r) % 3 === 0));
const stored = savedScore("honeycomb", {
  g,
  tray: [4, 62, -1],
  score: 587,
  placed: 50,
  lines: 9,
  streak: 0,
  seed: 1,
});

pageTest(
  "a piece lands by its handle above the finger, the last move is paid, and then nothing is drawn",
  { lang: "en", clock: true, motion: true, touch: true, stored },
  async (visit) => {
    const { page, open, clock } = visit;
    await open("games/honeycomb/index.html");
    const at = await boardUnits(page);
    const { x, y } = cellXY([-3, 4]);
    // The finger stops 14 units below the target cell, because the dragged piece hovers above it.
    // Aiming at the cell itself would drop the piece too high.
    await swipeThrough(page, at(16, 105), at(x, y + 14));
    // The saved 587 and the 13 points of this move make 600.
    await clock.until(async () => (await page.locator(".hc-score").textContent()) === "600");
    await clock.run(1200);

    // Once the canvas is wiped, a single later frame would leave some byte other than zero, and
    // the check below would fail.
    await page.evaluate(() => document.querySelector("canvas")?.getContext("2d")?.reset());
    await clock.run(80);
    const isBlank = await page.evaluate(() => {
      const pen = document.querySelector("canvas")?.getContext("2d");
      return pen?.getImageData(0, 0, 300, 300).data.every((value) => value === 0);
    });
    assert.ok(isBlank);
    assert.equal(await visit.stored("honeycomb.session"), null);
    assert.equal(await visit.stored("app.coins"), 5);
    await clock.until(page.getByText("No room left"));
  },
);
