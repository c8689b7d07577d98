/*
 * Drives the falling-block game with keys, mouse gestures and a clock the test controls, from
 * stored runs. The first test finishes a daily with a single drop. The second makes one gesture at
 * a time between resuming and pausing, and reads the piece from the saved session, so the piece
 * has no time to fall unseen.
 */
import assert from "node:assert/strict";
import { beforeClear } from "../../../src/games/blockdrop/test-wells";
import type { Well } from "../../../src/games/blockdrop/well";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/blockdrop/index.html";
const DAY = "2026-11-20";

pageTest(
  "the key that resumes does nothing else, and the fortieth line wins a daily with its bonus",
  {
    lang: "en",
    clock: true,
    stored: savedRun("blockdrop", { ...beforeClear("sprint", 4), lines: 37, time: 102_000 }, DAY),
  },
  async ({ page, open, stored, clock }) => {
    await open(`${GAME}?daily=${DAY}`);
    // Time that passes before the run is resumed must not count: the 102 seconds stored still show
    // as 1:42 at the end.
    await clock.run(3000, 100);
    await page.keyboard.press("Space");
    assert(await page.getByText("37/40").isVisible());
    // The first Space just resumed, leaving 37 lines. This one drops the piece, which clears four
    // and so passes the forty.
    await page.keyboard.press("Space");
    await clock.until(page.getByRole("dialog").getByText("40 lines cleared"));
    assert(await page.getByRole("dialog").getByText("1:42").isVisible());
    assert.equal(await stored("app.coins"), 14);
    const awards = (await stored("app.achievements")) as object;
    assert("bd-sprint" in awards && "bd-tetris" in awards);
  },
);

pageTest(
  "taps rotate, drags move, flicks hold and drop, a held arrow repeats, and Escape pauses",
  {
    lang: "en",
    clock: true,
    stored: savedRun("blockdrop", {
      ...beforeClear("marathon", 0),
      cur: { t: 5, r: 0, x: 3, y: 3 },
    }),
  },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    const box = (await page.locator(".bd-canvas").boundingBox()) ?? assert.fail();
    // The board is 20 cells high, which gives the size of a cell in pixels on any screen.
    const cell = box.height / 20;
    const saved = async () => ((await stored("blockdrop.session")) as { s: Well }).s;

    /** Resumes, makes a gesture from a column of the board, and returns the game after it. */
    async function gesture(column: number, across: number, down: number, ms: number) {
      const x = box.x + column * cell;
      const y = box.y + 10 * cell;
      // This click resumes the paused game, and the press after it starts the gesture itself.
      await page.mouse.click(x, y);
      await page.mouse.down();
      await clock.run(ms);
      await page.mouse.move(x + across * cell, y + down * cell);
      await page.mouse.up();
      await page.keyboard.press("Escape");
      return saved();
    }

    // A tap on the left turns the piece back, from 0 to 3, and one further right turns it forward
    // to 0 again.
    assert.equal((await gesture(1, 0, 0, 20)).cur.r, 3);
    assert.equal((await gesture(5, 0, 0, 20)).cur.r, 0);
    // Drags count whole cells: 2.5 across moves x from 3 to 5, and 3.5 down moves y from 3 to 6.
    // At 400 ms it is too slow for a flick, unlike the two 50 ms gestures below.
    assert.deepEqual((await gesture(5, 2.5, 3.5, 400)).cur, { t: 5, r: 0, x: 5, y: 6 });
    assert.equal((await gesture(5, 0, -4, 50)).hold, 5);
    assert.equal((await gesture(5, 0, 4, 50)).pieces, 10);

    await page.keyboard.press("p");
    await page.keyboard.down("Control"); // rotates the piece, and takes nothing from the arrows
    await page.keyboard.down("ArrowLeft");
    await clock.run(240);
    await hideAndShow(page);
    assert.equal((await saved()).cur.x, 1);
  },
);
