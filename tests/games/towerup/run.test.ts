/*
 * Plays saved towers in a real page and checks what a finished or restarted run leaves in storage.
 * Each test builds a tower with the game's own engine, stores its snapshot as a session, opens the
 * page on it and then uses keys, clicks and the test clock. Results are read from the page text
 * first and then from the stored coins, bests and session. The inputs depend on the pauses between
 * them, so changing a pause changes what counts as a drop.
 */
import assert from "node:assert/strict";
import { TowerUpEngineFactory } from "../../../src/games/towerup/engine";
import { perfectTower } from "../../../src/games/towerup/test-towers";
import { pageTest } from "../../browser";
import { savedRun } from "../runs";

const GAME = "games/towerup/index.html";
const DAY = "2026-11-20";
const engine = TowerUpEngineFactory();

/** A tower whose small sliding block creeps along exactly above the top. The next starts far off. */
function poised(floors: number, mode: string) {
  // The spread keeps the rest of the current block and replaces its size, speed and position, so
  // the first drop does not depend on where perfectTower left the block.
  const tower = perfectTower(floors, mode);
  return engine.snapshot({ ...tower, cur: { ...tower.cur, w: 9, d: 9, v: 1, t: engine.RANGE } });
}

pageTest(
  "Space drops even from a button, a double tap drops once, and a hard tower pays more",
  {
    lang: "en",
    clock: true,
    stored: { ...savedRun("towerup", poised(57, "hard")), "towerup.prefs": { mode: "hard" } },
  },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.getByRole("button", { name: "New tower" }).focus();
    // Three presses, with a click straight after the last, must add one floor in all: 57 becomes
    // 58. The pause of 0 puts the second press right behind the first, and the click at once after
    // the loop repeats that with the mouse.
    for (const pause of [200, 0, 200]) {
      await clock.run(pause);
      await page.keyboard.press("Space");
    }
    await page.mouse.click(200, 400);
    assert(await page.getByText("Height 58").isVisible());

    // After this pause the click counts again. The next block is still far off, so the drop misses
    // and ends the run at 58.
    await clock.run(130);
    await page.mouse.click(200, 400);
    await clock.until(page.getByRole("dialog").getByText("Best: 58"));
    assert.equal(await stored("app.coins"), 13);
    assert.equal(await stored("towerup.session"), null);
  },
);

pageTest(
  "a higher try at a recorded daily pays a fifth and becomes the best of the day",
  {
    lang: "en",
    clock: true,
    stored: {
      ...savedRun("towerup", engine.snapshot(perfectTower(30)), DAY),
      "towerup.dailyBest": { date: DAY, h: 12 },
      "app.stats": { daily: { [DAY]: { towerup: { at: 1, label: "Height 12", win: false } } } },
    },
  },
  async ({ page, open, stored, clock }) => {
    await open(`${GAME}?daily=${DAY}`);
    await page.keyboard.press("Enter");
    await clock.run(130);
    await page.keyboard.press("ArrowDown");
    await clock.until(page.getByRole("dialog").getByText("Best today: 30"));
    // The day already has a stored result, so this try earns the reduced pay. The better height
    // still replaces the 12 in the daily best.
    assert.equal(await stored("app.coins"), 1);
    assert.deepEqual(await stored("towerup.dailyBest"), { date: DAY, h: 30 });
    assert("tw-daily" in ((await stored("app.achievements")) as object));
  },
);

pageTest(
  "a restart asks first if the tower beats the best one, and not otherwise",
  {
    lang: "en",
    clock: true,
    stored: {
      ...savedRun("towerup", engine.snapshot(perfectTower(30))),
      "app.stats": { byGame: { towerup: { best: { normal: 29 } } } },
    },
  },
  async ({ page, open, clock }) => {
    // The saved tower has 30 floors against a best of 29, so the restart must ask. The new tower
    // has 0, so the second restart must not.
    await open(GAME);
    await page.keyboard.press("r");
    await clock.until(page.getByText("This cannot be undone."));
    await page.getByRole("button", { name: "Confirm" }).click();
    await clock.until(page.getByText("Height 0"));
    await page.keyboard.press("r");
    // Gives a dialog time to appear. Without the pause, the check for a hidden question could pass
    // too early.
    await clock.run(300);
    assert(await page.getByText("This cannot be undone.").isHidden());
  },
);
