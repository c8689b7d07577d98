/*
 * Two matches are resumed one trick before a hand ends, and a single card finishes the hand in
 * each. The first test goes on through the hand's sheet into the next hand, which is played by
 * keys; the second presses for a new match while the finished trick is still held. Both start from
 * a session made by `visitor` and step the page's time with `clock`.
 */
import assert from "node:assert/strict";
import type { Hokm } from "../../../src/games/hokm/rules";
import { awardsOf, pageTest } from "../../browser";
import { lastTrick, savedGame } from "../tricks";

const GAME = "games/hokm/index.html";

/**
 * `match` is spread last, so a test can replace the target or the score without touching the rest.
 */
function visitor(tricks: number[], match: object = {}) {
  const s = {
    ...lastTrick(tricks),
    target: 3,
    score: [0, 0],
    hakem: 3,
    rest: [],
    level: "hard",
    ...match,
  };
  return { lang: "en", clock: true as const, stored: { "hokm.session": { inProgress: true, s } } };
}

pageTest(
  "a trick is held, a hand's sheet deals once, and keys name trump",
  visitor([6, 2]),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.getByLabel("2♠").click();
    await clock.run(900);
    assert.equal(await page.locator(".tv-trick__winner").getAttribute("data-p"), "0");
    // The saved 6 tricks to 2 become 7 to 2, and the hand adds one point, hence the score of [1,
    // 0] below.
    await clock.until(page.getByText("7 - 2 · +1"));
    await page.keyboard.press("Escape");
    await clock.run(300);
    assert.equal(await page.locator(".tv-tricks__hand > button").count(), 5);

    // the match has a score, so changing the level asks first, although no card of the hand was
    // played
    await page.getByText("Easy").click();
    await page.getByText("Cancel").click();
    assert.equal(
      await page.getByRole("tab", { name: "Hard" }).getAttribute("aria-selected"),
      "true",
    );

    await clock.run(200); // the question fades
    await page.keyboard.press("3");
    for (const key of ["ArrowRight", "Enter"]) await page.keyboard.press(key);
    const { handNo, trump, score, played } = await savedGame<Hokm>(visit, "hokm");
    assert.deepEqual([handNo, trump, score, played.length], [3, 3, [1, 0], 1]);
  },
);

pageTest(
  "the last card pays at once, and a match begun during the hold is left alone",
  visitor([6, 0], { target: 7, score: [4, 0] }),
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    await page.getByLabel("2♠").click();
    await page.getByLabel("New match").press("Enter"); // notices of awards cover the button
    await clock.run(5000);
    // A sheet that the old hand had still to show would open within these five seconds, over the
    // new match.
    assert.equal(await page.locator(".tv-scrim").count(), 0);
    // From 4 points the match reaches its target of 7 only if this hand, taken 7 to 0, is worth
    // three.
    assert.equal(await stored("app.coins"), 36);
    assert.deepEqual(await awardsOf(visit, "hk"), ["hk-hard", "hk-kot", "hk-win"]);
  },
);
