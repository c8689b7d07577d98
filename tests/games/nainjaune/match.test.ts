/*
 * Plays the end of card deals with three players and checks the messages, the tokens and the match
 * result. A fixed set of hands lets one tap decide how the deal goes; the round, the tokens and
 * the automatic play vary by test. The last test measures the rivals' lines on a small screen
 * instead.
 */
import assert from "node:assert/strict";
import { cards, restOfPack } from "../../../src/game-kit/rules/test-cards";
import { NainJauneEngineFactory } from "../../../src/games/nainjaune/engine";
import type { Match } from "../../../src/games/nainjaune/match";
import { awardsOf, pageTest } from "../../browser";
import { matchOf, savedMatch, statusOf, tapCard } from "../../card-match";

const GAME = "games/nainjaune/index.html";

/** The player leads. The nine of diamonds brings a rival's ten, then the dwarf as the last card. */
function visitor(round: number, tokens: number[], auto: boolean) {
  const hands = ["9D JD", "2C TD", "3C 5C"].map(cards);
  // Cards still in a hand are marked -1, as is card 0, which `dead` names. The rest count as
  // played, so no other card can come between those in the hands.
  const playedBy = restOfPack().map((card) => ([0, ...hands.flat()].includes(card) ? -1 : 1));
  // The random deal supplies the remaining fields; the hands and played cards that steer the test
  // replace its own.
  const R = { ...NainJauneEngineFactory().newDeal(Math.random, 3, 0), hands, playedBy, dead: 0 };
  const match = { n: 3, tokens, round, deals: 3, carry: [0, 0, 0, 0, 0], applied: false, R };
  const stored = { ...savedMatch("nainjaune", match), "nainjaune.prefs": { auto } };
  return { lang: "en", clock: true as const, stored };
}

pageTest(
  "a forced card waits until the setting plays it automatically; the deal is settled once",
  visitor(1, [50, 50, 50], false),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await tapCard(page, "9♦");
    await clock.run(5000);
    const told = "Rival 1 took 3 tokens with 10♦ · Play the next card: J♦";
    // U+FE0E asks for a suit sign in text style. It is invisible, so it is removed before
    // comparing.
    assert.equal((await statusOf(page))?.replaceAll("\uFE0E", ""), told);
    await page.getByLabel("Settings").click();
    await clock.run(500);
    await page.getByRole("tab", { name: "On", exact: true }).click();
    await clock.run(1000); // the card waits while the settings are open
    await page.keyboard.press("Escape");
    await clock.until(page.getByText("+3 → 53"));
    await open(GAME);
    const { round, tokens, R } = await matchOf<Match>(visit, "nainjaune");
    // Round 2 with the tokens settled shows that reopening neither repeats the old deal nor
    // settles it again.
    assert.deepEqual([round, tokens, R.pots, R.turn], [2, [53, 46, 42], [6, 3, 6, 6, 6], 1]);
    assert.deepEqual(await awardsOf(visit, "nj"), ["nj-dwarf"]);
  },
);

// In the first test these hands gave the player 3 tokens and cost the second rival 8. From 60 the
// rival falls to 52, below the player's 53. From 61 it ends level at 53, which is no win for the
// player.
for (const [rival, title, coins] of [
  [60, "You won the match!", 12],
  [61, "Rival 2 won the match", 4],
] as const) {
  pageTest(
    `the player wins only with more tokens than every rival: ${title}`,
    visitor(3, [50, 30, rival], true),
    async ({ page, open, clock, stored }) => {
      await open(GAME);
      // The jack needs no tap here, as automatic play is on.
      await tapCard(page, "9♦");
      await clock.until(page.getByText(title));
      assert.deepEqual(
        [await stored("app.coins"), await stored("nainjaune.session")],
        [coins, null],
      );
    },
  );
}

pageTest(
  "three rivals' tokens are not cut off on a small phone in landscape, in the longest language",
  {
    lang: "fr",
    width: 568,
    height: 320,
    stored: savedMatch("nainjaune", {
      n: 4,
      tokens: [50, -12, 148, 103],
      round: 2,
      deals: 3,
      carry: [0, 0, 0, 0, 0],
      R: NainJauneEngineFactory().newDeal(Math.random, 4, 0),
    }),
  },
  async ({ page, open }) => {
    await open(GAME);
    const lines = page.locator(".tv-rival > :not(.tv-fan)");
    const cut = (nodes: Element[]) =>
      nodes.filter((node) => node.scrollWidth > node.clientWidth).map((node) => node.textContent);
    // Two lines for each of three rivals. Without this count, a selector that matches nothing
    // would pass the next check.
    assert.equal(await lines.count(), 6);
    assert.deepEqual(await lines.evaluateAll(cut), []);
  },
);
