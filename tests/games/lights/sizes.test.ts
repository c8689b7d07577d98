/*
 * The size picker is tried before and after a move. An untouched board changes size at once, while
 * a started one asks, and each answer is checked against the number of cells, the marked tab and
 * the count of moves.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

pageTest(
  "another size asks first, and the picker marks what is played",
  { lang: "en" },
  async ({ page, open, stored }) => {
    await open("games/lights/index.html");
    const cells = page.locator(".lt-cell");
    const pick = (size: string) => page.getByRole("tab", { name: size }).click();
    const played = () => page.getByRole("tab", { selected: true }).textContent();

    await pick("3×3"); // nothing is at stake yet
    assert.deepEqual([await cells.count(), await played()], [9, "3×3"]);
    // One press is enough to put a game at stake, so the next pick has to ask.
    await cells.first().click();
    await pick("7×7");
    assert.equal(await played(), "3×3");
    await page.getByRole("button", { name: "Cancel" }).click();
    assert.deepEqual([await cells.count(), await played()], [9, "3×3"]);
    await page.getByText("Moves: 1").waitFor();
    // The refused 7×7 must not be remembered either.
    assert.deepEqual(await stored("lights.prefs"), { n: 3 });

    await pick("7×7");
    // The last scrim is the newest question, should the cancelled one still be in the page.
    await page.locator(".tv-scrim").last().getByText("Confirm").click();
    await page.getByText("Moves: 0").waitFor();
    assert.deepEqual([await cells.count(), await played()], [49, "7×7"]);
  },
);
