/*
 * Starts saved runs with a long wriggler at a chosen height and watches them through the page. One
 * run heads into the wall and is checked by its pay, daily best and awards. The other is steered
 * with the mouse and then dropped by choosing another level. Positions are read from the saved
 * session, so the page must be made to save before each look at them.
 */
import assert from "node:assert/strict";
import { WrigglersEngineFactory } from "../../../src/games/wrigglers/engine";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/wrigglers/index.html";
const DAY = "2026-11-20";
const engine = WrigglersEngineFactory();

/** A run whose wriggler is 200 long and heads up from this height. */
function heading(y: number) {
  // Heights grow downwards, so an angle of -π/2 points up. The wriggler starts at x = 0, and the
  // daily test puts it at -1475, close enough to the wall to crash soon.
  const S = engine.newGame(1, "medium");
  S.snakes[0] = engine.makeSnake(S, 0, y, -Math.PI / 2, 200, false);
  return engine.snapshot({ ...S, t: 600, peak: 200 });
}

pageTest(
  "a daily that ends at the wall is won by its length, and pays once",
  { lang: "en", clock: true, stored: savedRun("wrigglers", heading(-1475), DAY) },
  async ({ page, open, stored, clock }) => {
    await open(`${GAME}?daily=${DAY}`);
    await page.keyboard.press("w");
    await clock.until(page.getByRole("dialog").getByText("You crashed"), 100);
    assert.equal(await stored("app.coins"), 10);
    assert.deepEqual(await stored("wrigglers.dailyBest"), { date: DAY, n: 200 });
    const awards = (await stored("app.achievements")) as object;
    assert("wg-200" in awards && "wg-daily" in awards);
  },
);

pageTest(
  "the mouse steers and boosts, and another level starts a new run",
  { lang: "en", clock: true, stored: savedRun("wrigglers", heading(0)) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    const box = (await page.locator(".wg-box").boundingBox()) ?? assert.fail();
    // The pointer rests level with the middle of the box, near its right edge, so the wanted
    // heading is straight right, an angle of 0.
    await page.mouse.move(box.x + box.width - 20, box.y + box.height / 2);
    await page.mouse.down();
    await clock.run(1000, 100);
    // Hiding the page makes it store the run, which is then read below.
    await hideAndShow(page);
    const { s } = (await stored("wrigglers.session")) as { s: ReturnType<typeof heading> };
    // The first point is the head's x. It started at 0 and must have passed 160 after one second,
    // while the turn from straight up to the right is nearly complete.
    assert(Math.abs(s.snakes[0].ang) < 0.05 && s.snakes[0].pts[0] > 160);

    await page.mouse.up();
    await page.getByRole("button", { name: "Settings" }).click();
    await page.getByRole("dialog").getByText("Hard").click();
    assert.deepEqual(await stored("wrigglers.prefs"), { level: "hard" });
    // The old run must not be resumed at a level it was not started on.
    assert.equal(await stored("wrigglers.session"), null);
  },
);
