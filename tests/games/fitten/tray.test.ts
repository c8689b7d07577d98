/*
 * Plays the fitten page by touch and by keys, from boards that game fills cell by cell. The grid
 * is a list of 100 cells in rows of ten, so cell 34 is row 3, column 4, counted from 0. boardUnits
 * turns places on the board into places on the page, and the tray lies outside the board's 100
 * units. The tests act on a piece and then read the grid, the tray or the score from the stored
 * session.
 */
import assert from "node:assert/strict";
import type { TrayState } from "../../../src/game-kit/rules/tray";
import { pageTest } from "../../browser";
import { boardUnits, savedScore, swipeThrough } from "../scores";

const GAME = "games/fitten/index.html";
const DAY = "2026-11-20";

const game = (isFilled: (cell: number) => boolean, tray: number[], score = 0): TrayState => ({
  g: Array.from({ length: 100 }, (_, cell) => Number(isFilled(cell))),
  tray,
  score,
  placed: 9,
  lines: 0,
  streak: 0,
  seed: 1,
});
/**
 * The middle of a row or column in board units, from 5.9 for step 0 to 94.1 for step 9, with equal
 * margins at both ends.
 */
const middle = (step: number) => 5.9 + 9.8 * step;

pageTest(
  "pieces are placed by a drag, by taps and by keys",
  {
    lang: "en",
    clock: true,
    motion: true,
    touch: true,
    stored: savedScore(
      "fitten",
      game((cell) => cell > 90, [0, 0, 1]),
    ),
  },
  async ({ page, open, stored, clock }) => {
    const now = async () => (await stored("fitten.session")) as TrayState;
    await open(GAME);
    const at = await boardUnits(page);

    // the piece floats above the finger, which is still in the tray
    await swipeThrough(page, at(16, 120), at(50, middle(9) + 14));
    const refusal = page.getByText("That piece does not fit there");
    await refusal.waitFor();
    await page.touchscreen.tap(...at(16, 120));
    assert.equal(await refusal.count(), 0, "a place where it fits is in sight again");
    // Cells 91 to 99 are filled, so cell 90 is the one gap in the lowest row. The piece gives 1
    // point for its cell and the full row 10, which makes 11.
    await swipeThrough(page, at(16, 120), at(middle(0), middle(9) + 14));
    await clock.until(async () => (await now()).score === 11);

    await page.touchscreen.tap(...at(50, 120));
    await page.touchscreen.tap(...at(middle(4), middle(3)));
    assert.equal((await now()).placed, 10, "the first tap only moves the shadow");
    await page.touchscreen.tap(...at(middle(4), middle(3)));
    await clock.until(async () => (await now()).g[34] === 1);

    // it doesn't fit where the last one is, and starts at the top
    for (const key of ["3", "ArrowDown", "ArrowLeft", "Space"]) await page.keyboard.press(key);
    // Cells 10 and 11 are the first two of row 1, so the piece went down from the top and lies
    // against the left edge. Cells 9 and 12 on either side must stay free.
    assert.deepEqual((await now()).g.slice(9, 13), [0, 2, 2, 0]);
    await page.keyboard.press("1");
    const waiting = page.locator(".ft-slot .ft-piece"); // the last one may still be landing
    assert.equal(await waiting.count(), 3, "the next pieces are there at once");
    await page.keyboard.press("Escape");
    assert.equal(await page.locator(".is-sel, .is-ghost").count(), 0);
  },
);

pageTest(
  "on a phone that is turned on its side, the tray is beside the board",
  {
    lang: "fa",
    clock: true,
    touch: true,
    stored: savedScore(
      "fitten",
      game(() => false, [-1, 0, 10]),
    ),
  },
  async ({ page, open, stored }) => {
    await open(GAME);
    await page.setViewportSize({ width: 844, height: 390 });
    await page.locator(".is-lying").waitFor();
    // Board and tray have moved on the page, so the units are taken after the new layout is there.
    const at = await boardUnits(page);

    // the finger is to the right of the piece: there is no room for it below the lowest row
    await swipeThrough(page, at(120, 84), at(middle(3) + 9, middle(8)));
    // Cells 70 and 92 are opposite corners of three rows by three columns, and 93 is just to the
    // right of them. The finger ended at the height of row 8, the middle one of the three.
    const { g, tray } = (await stored("fitten.session")) as TrayState;
    assert.deepEqual([tray, g[70], g[92], g[93]], [[-1, 0, -1], 7, 7, 0]);
  },
);

pageTest(
  "a daily that has reached its goal is won when no piece fits any more",
  {
    lang: "en",
    clock: true,
    stored: savedScore(
      "fitten",
      game((cell) => (cell + Math.floor(cell / 10)) % 2 === 1, [0, 9, -1], 399),
      DAY,
    ),
  },
  async ({ page, open, stored, clock }) => {
    await open(`${GAME}?daily=${DAY}`);
    // The filled cells form a chequerboard, so no two free cells share a side. The second piece
    // finds no place, and the first takes a single cell, which lifts the score from 399 to 400.
    // What is left in the tray then ends the game.
    for (const key of ["2", "Space", "1", "Space"]) await page.keyboard.press(key);
    await clock.until(page.getByText("No room left"));
    const { daily } = (await stored("app.stats")) as {
      daily: Record<string, Record<string, object>>;
    };
    assert.deepEqual({ ...daily[DAY].fitten, at: 0 }, { at: 0, label: "Score 400", win: true });
    assert.deepEqual(
      [await stored("app.coins"), await stored(`fitten.session.daily.${DAY}`)],
      [3, null],
    );
    assert.ok("ft-daily" in ((await stored("app.achievements")) as object));
  },
);
