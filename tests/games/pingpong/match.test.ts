/*
 * Resumes saved matches close to their end and checks which presses move them on. A resumed match
 * first waits to be continued and then waits again for the serve, so a test has to press twice
 * before the ball is in play. Points are lost on purpose by holding a key that keeps a paddle at
 * the side.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

const GAME = "games/pingpong/index.html";

/**
 * The longest rally is part of the saved score, so a test can start with a long one already
 * played.
 */
const saved = (mode: string, score: number[], longest = 3) => ({
  "pingpong.session": {
    inProgress: true,
    at: 1,
    g: { mode, level: "hard", daily: null, s: { score, first: 0, longest }, elapsed: 60_000 },
  },
});

pageTest(
  "a resumed match takes one press to continue and another to serve; a long rally counts in a lost match",
  { lang: "en", clock: true, stored: saved("bot", [2, 10], 20) },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    const status = () => page.locator(".pp-status").innerText();
    // A key for moving the paddle doesn't continue the match.
    await page.keyboard.press("ArrowLeft");
    assert.equal(await status(), "Tap to go on");
    await page.keyboard.press("Space");
    await clock.run(2000, 100);
    assert.equal(await status(), "Your serve — tap to start");
    assert.match(await page.locator(".pp-player--on").innerText(), /You/);

    await page.keyboard.press("Space");
    await clock.run(100);
    assert.match(await status(), /^Slide your finger/);
    // The bot has 10 points and needs one more. With the paddle held to the side the player
    // misses, and the match is lost 2 to 11.
    await page.keyboard.down("a");
    await clock.until(page.getByText("Longest rally"), 100);
    assert.equal(await stored("pingpong.session"), null);
    // The award for the rally of 20 must be there although the match was lost.
    assert.match(JSON.stringify(await page.evaluate(() => ({ ...localStorage }))), /pp-rally/);
  },
);

pageTest(
  "with two people a point is saved, and the next serve waits for a fresh press",
  { lang: "en", clock: true, stored: saved("people", [10, 10]) },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    await page.keyboard.press("Enter");
    await page.keyboard.down("d");
    await page.keyboard.down("ArrowRight");
    await clock.run(1000);
    await page.keyboard.up("d");
    await page.keyboard.down("a");
    // Enter is held from here on, through the end of the point. The held key must not start the
    // next serve, so the call is still there three seconds later.
    await page.keyboard.down("Enter");
    const call = page.getByText("Player 2 serves — Tap to go on");
    await clock.until(call, 100);
    await clock.run(3000, 100);
    assert(await call.isVisible());
    // Either side may win the point. At 11 to 10 the lead is too small to win, so the match goes
    // on and stays saved.
    assert.match(JSON.stringify(await stored("pingpong.session")), /"score":\[(11,10|10,11)\]/);
  },
);
