/*
 * Solves a stored 3 × 3 tray with one kind of input after another, then checks the result, the pay
 * and when R may deal again.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

/**
 * The gap (0) is at the left of the middle row. Tile 1 can drop into it, and sliding 4 and 5 left
 * and 6 up solves the tray.
 */
const tiles = [1, 2, 3, 0, 4, 5, 7, 8, 6];
const stored = { "sliding.session": { s: { n: 3, tiles, start: tiles, moves: 33 }, daily: null } };

pageTest(
  "swipes, picks and taps solve a tray, and R deals the next only after its result",
  { lang: "en", clock: true, motion: true, stored },
  async ({ page, open, clock, stored }) => {
    await open("games/sliding/index.html");
    await page.getByRole("button", { name: "Tile 2" }).hover();
    const { x, y } = (await page.locator(".sp-well").boundingBox()) ?? assert.fail();
    await page.mouse.move(x + 40, y + 40);
    await page.mouse.down();
    await page.mouse.move(x + 58, y + 58); // only far enough diagonally; counts as downwards
    await page.mouse.up();
    await page.getByRole("button", { name: "Tile 1", exact: true }).waitFor();
    // the selection follows its tile there and back
    for (const key of ["ArrowUp", "Tab", "Enter", "Enter"]) await page.keyboard.press(key);
    await page.getByRole("button", { name: "Tile 5" }).click();
    await page.getByRole("button", { name: "Tile 6" }).click();
    // Pressed too early on purpose: a new tray now would drop the result awaited next.
    await page.keyboard.press("r");
    // 33 stored moves, 2 for tile 1 down and up, 2 for the two Enters, 2 for sliding 4 and 5
    // together, and 1 for tile 6 make 40.
    await clock.until(page.getByText("Best: 40 moves"));
    assert.equal(await stored("app.coins"), 4);
    assert.ok("sp-tidy" in Object(await stored("app.achievements")));

    await page.keyboard.press("Escape");
    await clock.until(async () => (await page.locator(".tv-scrim").count()) === 0);
    await page.keyboard.press("r");
    assert.equal(await page.locator(".sp-tray--done").count(), 0);
  },
);
