/*
 * Plays one almost solved puzzle from start to finish with keys and clicks, checking the drawn
 * layers, the coins and the move count on the way. The steps build on each other, so one cannot be
 * moved or dropped alone. The pours that count are 1 to 6, 2 to 1 (undone), 2 to 1 again and 2 to
 * 6. That makes 4 moves against a minimum of 3.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

/**
 * Layers run from bottom to top, so tube 2 is three blue with a red on it. Keys count tubes from
 * 1.
 */
const tubes = [[0, 0, 0, 1], [1, 1, 1, 0], ...[2, 3, 4].map((c) => [c, c, c, c]), [], []];
const session = { level: "easy", start: tubes, tubes, moves: 0, min: 3, daily: null };
const stored = { "watersort.session": session, "app.coins": 35 };

pageTest(
  "quick pours and an undo leave the right layers, help costs coins, and an undone pour counts",
  { lang: "en", clock: true, motion: true, stored },
  async ({ page, open, clock, stored }) => {
    // One digit for each glass, so the starting position would read 4444400.
    const layers = () =>
      page.$$eval(".ws-glass", (all) => all.map((glass) => glass.children.length).join(""));
    async function press(keys: string): Promise<void> {
      for (const key of keys) await page.keyboard.press(key);
    }
    await open("games/watersort/index.html");
    await press("1621");
    assert.equal(await layers(), "3444410"); // the first pour has arrived, the second not yet
    await press("u");
    await clock.run(300);
    assert.equal(await layers(), "3444410");

    await page.getByRole("button", { name: "Extra tube" }).click();
    // The 2 between the hints lifts the tube, which must not make the same hint cost again.
    await press("h2h"); // showing it again is free
    await page.reload(); // even after a reload
    await press("2h");
    await page.getByRole("button", { name: "Tube 2 · blue, blue, blue, red · lifted" }).waitFor();
    assert.equal(await stored("app.coins"), 5);
    await page.locator(".ws-tube--hint").click();
    await press("h");
    await page.getByText("Not enough coins").waitFor();
    await press("r");
    await page.getByRole("button", { name: "Cancel" }).click();
    // The next keys are meant for the board, so the closing dialog has to be gone first.
    await clock.until(async () => (await page.locator(".tv-scrim").count()) === 0);
    await press("26");
    assert.equal(await stored("app.coins"), 7); // two stars, paid with the pour
    await clock.until(page.getByText("4 / 3"));
    // Eight digits, as the extra tube is now there. Tube 2 is empty and tube 6 holds the four blue
    // layers.
    assert.equal(await layers(), "40444400");
  },
);
