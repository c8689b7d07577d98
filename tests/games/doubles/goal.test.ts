/*
 * Opens the doubles page on boards that are one slide short of 2048 and follows what the goal sets
 * off: the pay, the sheet and the way on. Each test saves a board with 900 moves and 20000 points,
 * makes the winning slide, and compares what the page has stored. The expected totals follow from
 * that start: the merge adds 2048 points, which gives 22048, and one more slide brings the moves
 * to 902.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";
import { hideAndShow } from "../runs";
import { boardUnits, savedScore } from "../scores";

const GAME = "games/doubles/index.html";
const saved = (b: number[]) =>
  savedScore("doubles", { b, score: 20_000, moves: 900, seed: 1, won: false });
const ROOMY = [1024, 1024, ...Array<number>(14).fill(0)];
/** A slide to the left reaches the goal and leaves no move. */
const TIGHT = [1024, 1024, 8, 16, 8, 16, 32, 64, 16, 32, 64, 128, 32, 64, 128, 256];

pageTest(
  "a swipe acts before the finger lifts; the goal is paid at once, and the game continues after a reload",
  { lang: "en", clock: true, motion: true, stored: saved(ROOMY) },
  async ({ page, open, stored }) => {
    await open(GAME);
    const [x, y] = (await boardUnits(page))(50, 50);
    await page.mouse.move(x, y);
    await page.mouse.down();
    // A move of 23 pixels isn't a swipe yet, so the score stays as it was. The next one ends 25
    // from the start and is enough, before the button is released.
    await page.mouse.move(x - 23, y);
    assert.equal(await page.locator(".db-score").textContent(), "20000");
    await page.mouse.move(x - 25, y);
    await page.mouse.up();
    await page.keyboard.press("ArrowDown"); // ignored: the board stops at the goal
    assert.equal(await stored("app.coins"), 14);

    await open(GAME);
    await page.getByText("Now going for a best score").waitFor();
    await page.keyboard.press("s");
    // The slide to the goal was move 901, and the one after the reload is 902. The coins are still
    // 14, so reloading and playing on didn't pay the goal again.
    const { moves, won, winScore } = (await stored("doubles.session")) as Record<string, unknown>;
    assert.deepEqual([moves, won, winScore, await stored("app.coins")], [902, true, 22_048, 14]);
  },
);

pageTest(
  "a goal that leaves no move ends the game on Keep going, and it counts once",
  { lang: "en", clock: true, stored: saved(TIGHT) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    // The first row becomes 2048, 8, 16, and the new tile fills its last cell. Its neighbours
    // there are 16 and 64, so no equal pair is left anywhere.
    await page.keyboard.press("ArrowLeft");
    await clock.until(page.getByText("You made 2048!"));
    await page.getByRole("button", { name: "Keep going" }).click();
    await clock.until(page.getByText("No moves left"));
    const { byGame } = (await stored("app.stats")) as { byGame: Record<string, object> };
    const { plays, wins, best } = byGame.doubles as Record<string, unknown>;
    assert.deepEqual([plays, wins, best], [1, 1, { tile: 2048, score: 22_048 }]);
    assert.deepEqual([await stored("app.coins"), await stored("doubles.session")], [14, null]);
  },
);

pageTest(
  "the goal's sheet survives a look at another app, and after a look at the board the game can go on",
  { lang: "en", clock: true, stored: saved(ROOMY) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.keyboard.press("ArrowLeft");
    await clock.until(page.getByText("You made 2048!"));
    await hideAndShow(page);
    await page.getByText("See the board").click();
    await clock.until(async () => (await page.locator(".tv-scrim").count()) === 0);
    // The sheet is already down here, so this second look away checks that the button to go on is
    // still offered without it.
    await hideAndShow(page);
    await page.getByRole("button", { name: "Keep going" }).click();
    await page.keyboard.press("ArrowDown");
    assert.equal(((await stored("doubles.session")) as { moves: number }).moves, 902);
  },
);
