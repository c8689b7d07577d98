/*
 * Plays the sums game in the page, using the saved game's own `keep` list to know which numbers
 * belong. The first test makes one mistake, buys a hint, reloads and finishes the board; the
 * second checks directions on a Persian page. What was marked is read back through storage.
 */
import assert from "node:assert/strict";
import { SumsEngineFactory } from "../../../src/games/sums/engine";
import { pageTest, type Visit } from "../../browser";

const PAGE = "games/sums/index.html";
const { valid } = SumsEngineFactory();

async function saved({ stored }: Visit) {
  const game = await stored("sums.session");
  // Checks the stored value with the engine and also gives it its type for the callers.
  assert(valid(game));
  return game;
}

pageTest(
  "a wrong move is corrected, a hint costs ten coins, and finished lines are ringed automatically",
  { lang: "en", clock: true, stored: { "app.coins": 19, "sums.prefs": { n: 7 } } },
  async (visit) => {
    const { page, open, stored, clock } = visit;
    await open(PAGE);
    const cells = page.locator(".su-cell");
    const { keep } = await saved(visit);
    const stays = keep.indexOf(1);
    await cells.nth(stays).click();
    await cells.nth(stays).click();
    await page.getByText("That number is needed").waitFor();
    await cells.nth(keep.lastIndexOf(1)).click({ button: "right" });
    await page.keyboard.press("h");
    await page.keyboard.press("h");
    await page.getByText("Not enough coins").waitFor();
    const { st, mistakes, hints } = await saved(visit);
    // Three cells are marked: the corrected one, the one right-clicked and the one from the hint.
    // The second click on the corrected cell adds no mistake, and 19 coins buy one hint, not two.
    assert.deepEqual([st[stays], st.filter(Boolean).length, mistakes, hints], [1, 3, 1, 1]);

    await open(PAGE);
    assert.equal(await page.locator(".su-cell--miss").count(), 1);
    // Only numbers that don't belong are clicked. Most of those that stay are never ringed by
    // hand, so the win depends on the switch flipped below.
    for (const [i, isKept] of keep.entries()) if (!isKept) await cells.nth(i).click();
    await page.getByRole("button", { name: "Settings" }).click();
    await page.getByRole("switch").click();
    await page.getByRole("button", { name: "OK" }).click();
    await clock.until(page.getByText("Every sum adds up!"));
    assert.equal(await stored("app.coins"), 9 + 8);
  },
);

pageTest(
  "on a right-to-left page, the board and the arrow keys run that way too",
  { lang: "fa" },
  async (visit) => {
    const { page, open } = visit;
    await open(PAGE);
    const left = async (selector: string) => (await page.locator(selector).boundingBox())?.x ?? 0;
    assert((await left(".su-cell >> nth=0")) > (await left(".su-cell >> nth=1")));
    for (const key of [
      "ArrowLeft",
      "ArrowLeft",
      "ArrowLeft",
      "ArrowRight",
      "ArrowDown",
      "Backspace",
    ]) {
      await page.keyboard.press(key);
    }
    // With a single Backspace, the first marked cell is the one the cursor ended on. Either kind
    // of mark counts, so it doesn't matter whether that number belongs.
    assert.equal((await saved(visit)).st.findIndex(Boolean), 6);
  },
);
