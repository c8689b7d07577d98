/*
 * Plays a tiny level with one crate through taps and keys, and follows the counters for moves and
 * pushes. Pauses are chosen to catch the man halfway, sliding back or with a key waiting, so the
 * waits are part of what is tested.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

const map = ["######", "#    #", "#   .#", "#    #", "######"].join("");
/**
 * Cells are numbered row by row, y * 6 + x: the goal 16 is at (4, 2), the crate 14 at (2, 2) and
 * the player 22 at (4, 3).
 */
const lv = { size: "medium", w: 6, h: 5, map, goals: [16], boxes: [14], player: 22, best: 2 };
const session = { lv, boxes: [14], player: 22, moves: 0, pushes: 0, daily: null };

pageTest(
  "a walk is undone as one, a stuck crate is reported, a restart can be undone, the last push pays",
  { lang: "en", clock: true, motion: true, stored: { "storekeeper.session": session } },
  async ({ page, open, clock, stored }) => {
    const says = (moves: number, pushes: number) =>
      page.getByText(`Moves: ${moves} · Pushes: ${pushes}`).waitFor();
    async function tap(x: number, y: number, wait = 700): Promise<void> {
      const box = (await page.locator(".sk-canvas").boundingBox()) ?? assert.fail();
      // The canvas shows the map from 0.6 to 5.4 across, hence 4.8 cells. The middle of cell x is
      // at x + 0.5, which is x - 0.1 from the left edge; rows work the same way.
      await page.mouse.click(
        box.x + ((x - 0.1) * box.width) / 4.8,
        box.y + ((y - 0.1) * box.height) / 3.8,
      );
      await clock.run(wait);
    }
    await open("games/storekeeper/index.html");
    await clock.run(50);
    await tap(2, 2); // too far to push
    await tap(1, 2, 150);
    // The way round the crate takes four steps, and two are done by now.
    await says(2, 0);
    await clock.run(500);
    await says(4, 0);
    await page.keyboard.press("u");
    await says(0, 0);
    await page.keyboard.press("ArrowLeft"); // while he slides back
    await clock.run(300);
    await says(1, 0);
    await page.keyboard.press("u");
    await says(0, 0);

    // Two steps left, a push up, two steps round and a push left: six moves and two pushes, which
    // leave the crate in the corner (1, 1).
    for (const [x, y] of [
      [2, 3],
      [2, 2],
      [3, 1],
      [2, 1],
    ]) {
      await tap(x, y);
    }
    const stuck = page.getByText("That crate can never move again");
    await stuck.waitFor();
    await page.keyboard.press("r");
    assert.equal(await stuck.count(), 0);
    await page.keyboard.press("u");
    await says(6, 2);
    await stuck.waitFor();
    await page.keyboard.press("r");

    await tap(1, 2);
    for (let i = 0; i < 3; i++) await page.keyboard.press("ArrowRight"); // only one is queued
    await clock.run(130);
    // Two pushes take the crate from x = 2 to the goal at x = 4, as many as `best`. The reward is
    // stored before the closing message is awaited.
    assert.deepEqual([await stored("app.coins"), await stored("storekeeper.perfect")], [5, 1]);
    await clock.until(page.getByText("In the fewest pushes possible!"));
  },
);
