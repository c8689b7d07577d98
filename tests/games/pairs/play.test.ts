/*
 * Finishes a saved game of pairs in which four cards are still hidden, with two misses on the way.
 * The clock is moved by hand, so the test can look just before and just after a miss turns back.
 * The move count runs through the whole test: 8 saved, two misses and two finds make the 12 that
 * the result and the next deal show.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

const PAGE = "games/pairs/index.html";
/** Partners are next to each other, and all but the first two pairs are found. */
const cards = Array.from({ length: 16 }, (_, place) => place >> 1);
const s = { n: 16, cards, found: cards.map((card) => card > 1), moves: 8, misses: 0 };
const stored = { "pairs.session": { s, daily: null, elapsed: 5000 } };

pageTest(
  "a miss turns back by itself or with the next card, and a sharp game pays more",
  { lang: "en", clock: true, motion: true, stored },
  async ({ page, open, clock, stored }) => {
    const inView = () => page.getByRole("button", { name: "Face up" }).count();
    async function turn(...places: number[]): Promise<void> {
      for (const place of places) await page.locator(".pr-card").nth(place).click();
    }
    await open(PAGE);
    await turn(0, 2, 2); // the last tap is refused and doesn't restart the time
    await clock.run(850);
    assert.equal(await inView(), 2);
    // This brings the time since the taps to 950 ms. The miss was still open at 850, so it turns
    // back between the two.
    await clock.run(100);
    assert.equal(await inView(), 0);

    // Cards 0 and 1 miss again. The third tap doesn't wait for them: it turns both back and opens
    // place 0, which stays up alone for the next second.
    await turn(1, 3, 0);
    await clock.run(1000);
    assert.equal(await inView(), 1);
    // the cursor appears on the last tapped card
    for (const key of ["ArrowDown", "ArrowUp", "ArrowRight", "Enter"]) {
      await page.keyboard.press(key);
    }
    await clock.until(page.getByText("1 pair left"));
    await turn(2, 3);
    await clock.until(page.getByText("Best: 12 moves"));
    assert.equal(await stored("app.coins"), 9);

    await page.keyboard.press("Escape");
    await clock.until(page.locator(".tv-afterbar"));
    await page.locator(".tv-gamebar").getByRole("button", { name: "New deal" }).press("Enter");
    // The best result outlives the new deal, while the count of pairs starts again at 8.
    await page.getByText("8 pairs left · Best: 12 moves").waitFor();
    assert.equal(await page.locator(".tv-afterbar").count(), 0);
  },
);
