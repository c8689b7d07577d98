/*
 * The tests solve a small board by mouse and by keys and check the hints, coins and gifts that
 * follow. The first car lies in row 2 and must drive out to the right, past two upright cars in
 * columns 3 and 4. Progress is kept apart from the session, so the tests can change it behind the
 * page's back or carry it over from one result to the next.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

/**
 * h marks a car that lies flat, n is its length, l its row or column and p its first cell there.
 * The second car covers rows 1 and 2 of column 3, so moving it up one cell clears row 2.
 */
const cars = [
  { h: 1, n: 2, l: 2, p: 0 },
  { h: 0, n: 2, l: 3, p: 1 },
  { h: 0, n: 2, l: 4, p: 2 },
];
const s = { level: 4, rows: 5, cols: 5, walls: [], cars, start: [0, 1, 2], moves: 0, stack: [] };
/**
 * Three levels have passed since the last gift and the gap is 4, so clearing this one brings the
 * next.
 */
const stored = {
  "gridlock.session": { s, daily: null },
  "gridlock.progress": { level: 4, hints: 1, since: 3, gap: 4, last: 3 },
};

pageTest(
  "a hint locks the other cars, a flick drives out, and the gift joins what another page has earned",
  { lang: "en", clock: true, motion: true, stored },
  async ({ page, open, clock, stored }) => {
    /** Drags from cell to cell, and rests for `rest` ms before letting go. */
    async function drag(from: number[], to: number[], rest = 200): Promise<void> {
      const box = (await page.locator(".gl-board").boundingBox()) ?? assert.fail();
      const cell = (40 * box.width) / 262;
      for (const part of [0, 0.5, 1]) {
        const [x, y] = [0, 1].map((i) => (from[i] + (to[i] - from[i]) * part + 0.7) * cell);
        await page.mouse.move(box.x + x, box.y + y);
        if (part === 0) await page.mouse.down();
        await clock.run(part === 1 ? rest : 20);
      }
      await page.mouse.up();
    }
    await open("games/gridlock/index.html");
    await page.keyboard.press("h");
    // The hint is for the car in column 3, so this car stays where it is until that one has moved.
    await drag([4, 2], [4, 0]);
    await page.locator(".tv-statusline").getByText("Move the highlighted car first").waitFor();
    await drag([3, 2], [3, 0]); // further than it can go
    await drag([4, 2], [4, 0]);
    await page.locator(".gl-board--clear").waitFor();
    await drag([0, 2], [0.45, 2]); // a finger that rests does not flick
    assert.equal(await stored("app.coins"), null);

    // Another page has raised the hints to 5. Adding the gift to this page's older count would
    // lose them; 5 + 1 gives the 6 on the badge.
    const elsewhere = { level: 4, hints: 5, since: 3, gap: 4, last: 3 };
    await page.evaluate(
      (stock) => localStorage.setItem("tavrin.gridlock.progress", stock),
      JSON.stringify(elsewhere),
    );
    await drag([0, 2], [0.45, 2], 20);
    assert.equal(await stored("app.coins"), 5);
    await clock.until(page.getByText("Gift: one hint"));
    await clock.run(800);
    await page.getByRole("button", { name: "Next level" }).first().click();
    await page.getByText("Level 5").waitFor();
    assert.equal(await page.locator(".tv-side .tv-btn .tv-badge").textContent(), "6");
  },
);

pageTest(
  "only the first result of a day earns a hint, and none changes the next level",
  { lang: "en", clock: true, stored: { "gridlock.progress": { level: 2, hints: 1 } } },
  async ({ page, open, clock, stored }) => {
    const daily = "2026-11-20";
    const last = {
      ...s,
      cars: cars.map((car) => ({ ...car, p: 0 })),
      moves: 2,
      stack: [
        [1, 1],
        [2, 2],
      ],
    };
    for (let i = 0; i < 2; i++) {
      // The session is written from a page without the game, so no running game can overwrite it
      // before the next open.
      await open("privacy.html");
      await page.evaluate(
        ([key, saved]) => localStorage.setItem(key, saved),
        [
          `tavrin.gridlock.session.daily.${daily}`,
          JSON.stringify({ inProgress: true, s: last, daily }),
        ],
      );
      await open(`games/gridlock/index.html?daily=${daily}`);
      // Three steps bring the car to the right edge, and the fourth drives it out.
      for (let key = 0; key < 4; key++) await page.keyboard.press("ArrowRight");
      await clock.until(page.getByText("Level cleared"));
    }
    assert.deepEqual(await stored("gridlock.progress"), {
      level: 2,
      hints: 2,
      since: 0,
      gap: 4,
      last: 0,
    });
    // Both results pay, 16 and 3 coins, but the hints rise just once, from 1 to 2.
    assert.equal(await stored("app.coins"), 16 + 3);
  },
);
