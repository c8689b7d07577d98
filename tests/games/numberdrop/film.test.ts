/*
 * Plays two saved positions of the game in a browser and compares what is stored with what is on
 * screen. The saved position is built from short columns, so a test names just the blocks it
 * needs. Both tests rely on the stored result being ahead of the animation: they act again before
 * the film or the result sheet has come, then run the clock to see that nothing late spoils the
 * new state.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";
import { boardUnits, savedScore } from "../scores";

const GAME = "games/numberdrop/index.html";

/** A saved game with these columns, each listed from the bottom up. */
const saved = (...columns: number[][]) =>
  savedScore("numberdrop", {
    g: Array.from({ length: 35 }, (_, i) => columns[i % 5]?.[6 - Math.floor(i / 5)] ?? 0),
    cur: 2,
    next: 8,
    score: 500,
    drops: 40,
    seed: 1,
    won: false,
  });

pageTest(
  "a cascade is saved at once and shown step by step; the next drop cuts it short",
  { lang: "en", clock: true, motion: true, stored: saved([16, 8, 4, 2]) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    const at = await boardUnits(page);
    await page.mouse.move(...at(90, 80));
    await page.mouse.down();
    await page.mouse.move(...at(-2, 80));
    await page.mouse.up();
    // The dropped 2 meets the 2 on top, and the merges run down the column: 4 + 8 + 16 + 32 = 60,
    // added to the saved 500. The clock hasn't been run yet, so the film can't have ended.
    assert.equal(((await stored("numberdrop.session")) as { score: number }).score, 560);
    assert.ok("nd-chain" in ((await stored("app.achievements")) as object));
    await clock.run(400);
    // Four merges are due, so a chain of 2 means that the film is still halfway.
    assert.equal(await page.getByRole("status").first().textContent(), "Chain of 2!");

    await page.keyboard.press("5");
    await clock.run(2000);
    const blocks = await page.locator(".tv-unitboard__layer > .nd-tile").allTextContents();
    // The column has shrunk to a single 32, and the 8 is the saved next block. A tile left over
    // from the interrupted film would show up here as a third entry.
    assert.deepEqual(blocks, ["32", "8"]);
  },
);

/**
 * Equal blocks must not touch, or they might merge and make room. Each list alternates, and side
 * by side the two differ in each row, such as 4 beside 16 and, at the top, 4 beside 64.
 */
const TALL = [4, 8, 4, 8, 4, 8, 4];
const OTHER = [16, 32, 16, 32, 16, 32, 64];

pageTest(
  "a full column refuses a block; the last drop is paid even if a new game begins before its sheet opens",
  { lang: "en", clock: true, stored: saved(TALL, OTHER, TALL, OTHER, TALL.slice(0, 6)) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.keyboard.press("Space");
    await page.getByText("That column is full").waitFor();
    // Just the fifth column has a gap, so the 2 must land there, on an 8. That fills the board and
    // ends the game, and the new game is asked for with no clock run in between.
    for (const key of ["d", "d", "d", "Enter", "n"]) await page.keyboard.press(key);
    await clock.run(2000);
    assert.equal(await stored("app.coins"), 4);
    assert.equal(((await stored("numberdrop.session")) as { drops: number }).drops, 0);
    assert.equal(await page.locator(".tv-scrim").count(), 0);
  },
);
