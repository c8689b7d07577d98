/*
 * Tests a hand of Shelem at its two ends: the bidding up to the choice of trump, and the last card
 * with the scoring after it. For the latter, `lastCard` makes a session in which the player has
 * bid 120 and holds the 2♠, so one click finishes the hand. Reloads in between check that a result
 * is neither lost nor counted twice.
 */
import assert from "node:assert/strict";
import { cards } from "../../../src/game-kit/rules/test-cards";
import type { Shelem } from "../../../src/games/shelem/rules";
import { awardsOf, pageTest } from "../../browser";
import { lastTrick, savedGame } from "../tricks";

const GAME = "games/shelem/index.html";
const DAY = "2026-11-20";
const SLOT = `shelem.session.daily.${DAY}`;

/**
 * `match` is spread last, so a test can replace any field, such as the points taken, the score or
 * the day. The buried cards go to `lastTrick` as well as into the contract, which keeps the two in
 * agreement.
 */
function lastCard(tricks: number[], match: object) {
  const buried = cards("2C 3C 4C 6C");
  const contract = {
    declarer: 0,
    high: 120,
    bids: [120, -1, -1, -1],
    dealer: 3,
    widow: [],
    buried,
  };
  const s = { ...lastTrick(tricks, buried), ...contract, target: 505, score: [0, 0], winner: -1 };
  return { inProgress: true, s: { ...s, level: "hard", ...match } };
}

for (const [width, height] of [
  [960, 500],
  [568, 320],
]) {
  pageTest(
    `bidding, putting back and trump with the keyboard, all visible at ${width} by ${height}`,
    { lang: "en", clock: true, width, height },
    async ({ page, open, stored }) => {
      await open(`${GAME}?daily=${DAY}`);
      for (let i = 0; i < 14; i++) await page.keyboard.press("ArrowUp");
      await page.keyboard.press("Enter");
      const hand = page.locator(".tv-tricks__hand > button");
      // Twelve cards of the player's own and the four of the widow, which the highest bidder gets.
      assert.equal(await hand.count(), 16);
      const last = await hand.last().boundingBox();
      assert(last && last.y > 0 && last.y + last.height < height, `the last card is at ${last?.y}`);
      // Clicks one card more than may be put back; the fifth must not be selected, as the count of
      // 4 below shows.
      for (let i = 0; i < 5; i++) await hand.nth(i).click();
      assert.equal(await page.locator("[aria-pressed=true]").count(), 4);
      const putBack = page.getByRole("button", { name: "Put back (4/4)" });
      // Text that needs more height than the button has makes `scrollHeight` the larger of the
      // two.
      const spilt = await putBack.evaluate((button) => button.scrollHeight - button.clientHeight);
      assert.equal(spilt, 0, "the button's text fits");
      for (const key of ["Enter", "4"]) await page.keyboard.press(key);
      const { high, buried, trump, phase } = ((await stored(SLOT)) as { s: Shelem }).s;
      assert.deepEqual([high, buried.length, trump, phase], [165, 4, 2, "play"]);
    },
  );
}

pageTest(
  "a failed bid keeps its minus sign, and the sheet comes back after a reload",
  { lang: "fa", clock: true, stored: { "shelem.session": lastCard([6, 5], { taken: [75, 75] }) } },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.getByLabel("۲♠").click();
    await open(GAME);
    // U+2066 and U+2069 isolate a number as left-to-right text. Without them the minus sign could
    // end up on the wrong side of the digits in a Persian line.
    assert.match(
      await page.locator(".tv-handover--large").innerText(),
      /\u2066−۱۲۰\u2069.*\u2066\+۷۵\u2069/,
    );
    await page.getByText("دور بعد").click();
    await clock.run(200);
    const { handNo, score, dealer } = await savedGame<Shelem>(visit, "shelem");
    // With 75 points before the last trick, the bid of 120 is out of reach, so it is subtracted
    // while the other side keeps its 75. The deal passes from seat 3 to seat 0.
    assert.deepEqual([handNo, score, dealer], [3, [-120, 75], 0]);
  },
);

pageTest(
  "a daily ends with its twelfth trick and is counted once",
  {
    lang: "en",
    clock: true,
    stored: { [SLOT]: lastCard([11, 0], { taken: [150, 0], daily: DAY }) },
  },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(`${GAME}?daily=${DAY}`);
    await page.getByLabel("2♠").click();
    // The twelfth trick completes a clean sweep, which scores 330, twice the highest bid of 165.
    await clock.until(page.getByText("330 - 0"));
    await open(`${GAME}?daily=${DAY}`);
    await page.getByText("No bid yet").waitFor();
    assert.equal(await stored("app.coins"), 28);
    assert.deepEqual(await awardsOf(visit, "sh"), ["sh-shelem", "sh-win"]);
  },
);

pageTest(
  "the next match uses the settings chosen during the last one",
  {
    lang: "en",
    clock: true,
    seed: 1,
    stored: { "shelem.session": lastCard([11, 0], { taken: [150, 0], score: [400, 0] }) },
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.getByLabel("Settings").click();
    await clock.run(500);
    // The running match must keep its target of 505: 400 + 330 = 730 ends it, but would fall short
    // of 1165.
    for (const name of ["Easy", "1165"]) await page.getByRole("tab", { name }).click();
    await page.keyboard.press("Escape");
    await clock.run(300);
    await page.getByLabel("2♠").click();
    await clock.until(page.getByText("Again", { exact: true }));
    await page.getByText("Again", { exact: true }).click();
    const pass = page.getByRole("button", { name: "Pass" }); // a bot may have said it too
    await clock.until(pass);
    await pass.click();
    const { level, target } = await savedGame<Shelem & { level: string }>(visit, "shelem");
    assert.deepEqual([level, target], ["easy", 1165]);
  },
);
