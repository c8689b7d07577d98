/*
 * Plays a stored game whose next serve clears the level, with the page's clock moved by hand. The
 * input comes in stages that must not end the level early, then one key press that may. What the
 * page has stored is read after both stages, so an early serve would show up there.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

/** The first level with one brick left, which a serve from the middle will hit. */
const hp = Array.from({ length: 48 }, (_, i) => Number(i === 45));
const s = { level: 0, hp, lives: 3, score: 705, lost: 0, serves: 0, hits: 47 };

pageTest(
  "a drag doesn't serve, a hidden page waits, and the last brick opens the next level",
  { lang: "en", clock: true, stored: savedRun("breakout", s) },
  async ({ page, open, stored, clock }) => {
    await open("games/breakout/index.html");
    await page.mouse.move(100, 600);
    await page.mouse.down();
    await page.mouse.move(195, 600);
    await page.mouse.up();
    await clock.run(3000, 100);
    await page.mouse.click(195, 600);
    await clock.run(500);
    await hideAndShow(page);
    await clock.run(3000, 100);
    // Had the drag served, or the hidden page played on, the last brick would be gone by now and a
    // result stored.
    assert.equal(await stored("breakout.progress"), null);

    await page.keyboard.press("Space");
    await clock.until(page.getByRole("dialog").getByText("Next: level 2"));
    assert.equal(await stored("app.coins"), 6);
    // `best` counts levels from 0, while `unlocked: 2` means that levels 1 and 2 are open, so
    // Level 3 is disabled below.
    assert.deepEqual(await stored("breakout.progress"), {
      unlocked: 2,
      best: { 0: { stars: 3, score: 870 } },
      complete: false,
    });
    await page.getByRole("button", { name: "Next level" }).click();
    await clock.run(500);
    await page.keyboard.press("l");
    assert(await page.getByRole("button", { name: "Level 3" }).isDisabled());
    // Without `exact`, the name would also match a longer one such as "Level 10".
    await page.getByRole("button", { name: "Level 1", exact: true }).click();
    assert.deepEqual(await stored("breakout.prefs"), { last: 0 });
  },
);
