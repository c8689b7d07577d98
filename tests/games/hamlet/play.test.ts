/*
 * One test resumes the last round of a game with a well still to build, and the other plays a
 * whole game by keys. A completed row does not end the game: the round has to be ended, which
 * removes the session and then brings the result.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";
import { savedScore } from "../scores";

const GAME = "games/hamlet/index.html";
const none = Array(5).fill(false);
/**
 * Rounds count from 0, so 11 is the twelfth and last. All three rolls are used, and the dice can
 * still pay for a third well.
 */
const last = {
  dice: [2, 6, 4, 4, 1],
  held: none,
  used: none,
  rolls: 3,
  round: 11,
  seed: 0,
  built: { path: 4, hut: 4, well: 2, field: 1 },
};

pageTest(
  "a last well fills its row, outlasts a reload, and the round's end brings the result",
  { lang: "en", clock: true, motion: true, stored: savedScore("hamlet", last) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.keyboard.press("8");
    await page.getByText("Now end the round").waitFor();
    await open(GAME);
    await page.getByRole("button", { name: "Well: complete" }).waitFor();
    await page.getByRole("button", { name: "Die 2: Sun, spent" }).waitFor();
    await page.getByRole("button", { name: "Next round" }).click();
    // The session is gone at once, before the clock brings the result, so a reload in between
    // can't score the game twice.
    assert.equal(await stored("hamlet.session"), null);
    await clock.until(page.getByText("Hamlet built"));
    const { byGame } = (await stored("app.stats")) as { byGame: Record<string, object> };
    const { plays, best } = byGame.hamlet as Record<string, unknown>;
    assert.deepEqual([plays, best], [1, { score: 44 }]);
  },
);

pageTest(
  "twelve rounds by keys end a game",
  { lang: "en", clock: true },
  async ({ page, open, clock }) => {
    await open(GAME);
    // Each round rolls, tries the four building keys and ends. A key whose building the dice can't
    // pay for must not stop the round.
    for (const key of "r6789e".repeat(12)) await page.keyboard.press(key);
    await clock.until(page.getByText("Hamlet built"));
  },
);
