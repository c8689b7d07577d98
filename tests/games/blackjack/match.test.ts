/*
 * Plays the last hand of a blackjack match from a stored session with a stacked deck, so the cards
 * and the result are known beforehand. One test holds the card animations and lets them land one
 * at a time to see when totals change. The others check quick double taps and a match that is left
 * before its end is confirmed.
 */
import assert from "node:assert/strict";
import { cards, restOfPack } from "../../../src/game-kit/rules/test-cards";
import { awardsOf, pageTest } from "../../browser";

const GAME = "games/blackjack/index.html";

/**
 * The tenth hand, with 18 unless `mine` is given. The dealer has 13, and will draw a two and a
 * king.
 */
function visitor(motion: boolean, mine = "KS 8S") {
  const [player, dealer, next] = [mine, "9H 4H", "KC 2C"].map(cards);
  // Cards are drawn from the end of the deck, so "KC 2C" gives the two first: the dealer goes from
  // 13 to 15 and then to 25.
  const H = { player, dealer, deck: [...restOfPack(player, dealer, next), ...next], done: false };
  // 4 wins, 4 losses and 1 push make nine hands, so the tenth decides the match.
  const s = { daily: null, n: 10, H, wins: 4, losses: 4, pushes: 1, bjs: 1 };
  return {
    lang: "en",
    clock: true as const,
    motion,
    stored: { "blackjack.session": { inProgress: true, s } },
  };
}

/** Cards on their way stay there until the test lets them land. */
function stopFlights(): void {
  // Taken before the method is replaced, or the new one would call itself without end.
  const { animate } = Element.prototype;
  Element.prototype.animate = function (...how) {
    const flight = animate.apply(this, how);
    flight.pause();
    return flight;
  };
}

pageTest(
  "the dealer's cards come one by one and count once they lie there, and the match pays once",
  visitor(true),
  async (visit) => {
    const { page, open, clock, stored } = visit;
    // In page order: the dealer's total, the player's total, the message, and the wins, losses and
    // pushes, as the message is empty while the hand runs.
    const told = () => page.locator(".bj-total, .bj-message, .bj-score b").allTextContents();
    await page.addInitScript(stopFlights);
    await open(GAME);
    await page.keyboard.press("a");
    await page.getByText("Advice: stand").waitFor();
    // "s" stands. The "h" and Enter that follow come during the dealer's turn and must change
    // nothing, so the player's total stays 18.
    for (const key of ["s", "h", "Enter"]) await page.keyboard.press(key);
    // A row holds the wait, the total while the card is still on its way, and the total once it
    // lies there. The first card is the hidden four: 9 + 4 = 13.
    for (const [ms, before, total] of [
      [200, "9 + ?", "13"],
      [380, "13", "15"],
      [380, "15", "25"],
    ] as const) {
      await clock.run(ms);
      assert.deepEqual(await told(), [before, "", "18", "4", "4", "1"]);
      await page.evaluate(() => document.getAnimations().map((flight) => flight.finish()));
      await page.locator(".bj-total").first().getByText(total, { exact: true }).waitFor();
    }
    await clock.run(310);
    assert.deepEqual(await told(), [
      "25",
      "The dealer went over 21, you win!",
      "18",
      "5",
      "4",
      "1",
    ]);
    await page.getByText("Finished").click();
    await page.getByText("You won the match").waitFor();
    await page.keyboard.press("Escape");
    await clock.run(500);
    // The result was closed with Escape, and another Enter must not pay the match again.
    await page.keyboard.press("Enter");
    assert.equal(await stored("app.coins"), 16);
  },
);

pageTest(
  "a player who double-taps asks for one card",
  { ...visitor(true, "3S 4S"), hasty: true },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    // Two taps may add one card, from two to three and then to four. The hand goes 7, 9, 19, so it
    // can't end early by going over 21.
    for (const cards of [3, 4]) {
      for (let taps = 0; taps < 2; taps++) await page.getByText("Hit", { exact: true }).click();
      assert.equal(await page.locator(".bj-cards").last().getByRole("button").count(), cards);
      await clock.run(1000);
    }
  },
);

pageTest(
  "a match counts even if its Finished button is never pressed",
  visitor(false),
  async (visit) => {
    await visit.open(GAME);
    await visit.page.keyboard.press("s");
    await visit.open(GAME);
    // The match is over although nobody confirmed it, so the reload begins a new one and the coins
    // are there already.
    await visit.page.getByText("Hand 1 of 10").waitFor();
    assert.equal(await visit.stored("app.coins"), 16);
    assert((await awardsOf(visit, "bj")).includes("bj-win"));
  },
);
