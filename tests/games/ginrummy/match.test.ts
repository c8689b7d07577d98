/*
 * Each test resumes a hand just before a draw, built by visitor(), and follows it through
 * dragging, knocking or gin. The same two hands serve all three tests, and the upcard decides what
 * the player can do with them. Pages are reopened between steps to show that the card order, a
 * finished hand and its score come from storage and are not counted again.
 */
import assert from "node:assert/strict";
import { cards, restOfPack } from "../../../src/game-kit/rules/test-cards";
import type { Match } from "../../../src/games/ginrummy/match";
import { awardsOf, pageTest } from "../../browser";
import { matchOf, savedMatch, statusOf, tapCard } from "../../card-match";

const GAME = "games/ginrummy/index.html";
const MINE = cards("2C 3C 4C 9D 9H 9S JH QH KH 8C");

/**
 * The player is about to draw. With the upcard, every card but the eight of clubs is in a meld or
 * an ace.
 */
function visitor(upcard: string, scores: number[], turn = 0) {
  const hands = [MINE, cards("5C 3D 5D 7D 6S 8S JS KS QD 2H")];
  const discard = cards(upcard);
  // The stock is the pack without the two hands and the upcard, 52 − 21 = 31 cards, so no card
  // exists twice.
  const stock = restOfPack(...hands, discard);
  const H = { hands, discard, stock, turn, phase: "draw", took: -1, result: null, seen: [[], []] };
  const stored = savedMatch("ginrummy", { scores, hand: 2, H, order: MINE });
  return { lang: "en", clock: true as const, stored };
}

pageTest(
  "a card is dragged while the bot moves, and the order survives a draw and a reload",
  visitor("TC", [0, 0], 1),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    const box = await page.locator(".gr-hand").boundingBox();
    assert.ok(box);
    // This grabs the last card of the row, the eight of clubs.
    await page.mouse.move(box.x + box.width - 20, box.y + 50);
    await page.mouse.down();
    await page.mouse.move(box.x + 100, box.y + 50, { steps: 2 });
    // The card stays held while the bot takes its turn, so the redraw that follows must not end
    // the drag.
    await clock.until(page.locator(".gr-hint"));
    await page.mouse.move(box.x + 4, box.y + 50);
    await page.mouse.up();
    await page.locator(".gr-stock").click();
    await open(GAME);
    const { order, H } = await matchOf<Match>(visit, "ginrummy");
    // The eight now leads, the other nine keep their order, and the drawn card, the eleventh in
    // the hand, comes last.
    assert.deepEqual(order, [MINE[9], ...MINE.slice(0, 9), H.hands[0][10]]);
    assert.match(String(await page.locator(".gr-hand button").first().textContent()), /^8/);
  },
);

pageTest(
  "a knock that is left before its showdown shows it on return, and counts once",
  visitor("AD", [0, 0]),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.locator(".gr-pile").click();
    await tapCard(page, "A♦");
    assert.match(String(await statusOf(page)), /can’t go straight back/);
    const discardAt = () => page.getByText("Discard", { exact: true }).boundingBox();
    const before = await discardAt();
    await tapCard(page, "8♣");
    assert.deepEqual(await discardAt(), before); // no Knock button appears under the finger
    // Without the eight, only the ace is outside a meld, so the knock counts 1.
    await page.getByText("Knock (1)").click();
    await open(GAME);
    // The bot holds 66 points and no meld. It lays off the five of clubs on the 2-3-4 run, which
    // leaves 61, and 61 − 1 = 60.
    await clock.until(page.getByText("Your hand: +60"));
    assert.equal(await page.locator(".gr-off").count(), 1);
    await open(GAME);
    const { scores, hand, H } = await matchOf<Match>(visit, "ginrummy");
    // A second count on reopening would give 120 points. Hand 3 is already dealt, with the bot to
    // move.
    assert.deepEqual([scores, hand, H.turn], [[60, 0], 3, 1]);
  },
);

pageTest(
  "gin ends the match: it is paid at once, its result follows the showdown, and the next match starts without a question",
  visitor("AC", [20, 99]),
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    await page.keyboard.press("p");
    await tapCard(page, "8♣");
    await page.keyboard.press("k");
    // The pay is stored and the session removed before the clock moves on, so leaving during the
    // showdown costs nothing.
    assert.deepEqual([await stored("app.coins"), await stored("ginrummy.session")], [12, null]);
    // The ace of clubs joins the run, so no loose card is left. Gin allows no laying off: 66 + 25
    // = 91, and 20 + 91 = 111 ends the match.
    await clock.until(page.getByText("Your hand: +91"));
    await page.keyboard.press("Escape");
    await clock.until(page.getByText("You won the match!"));
    assert.deepEqual(await awardsOf(visit, "gr"), ["gr-gin", "gr-win"]);
    assert.equal(await stored("app.coins"), 12);
    await page.keyboard.press("Escape");
    await clock.run(300);
    await page.getByLabel("New match").click();
    assert.deepEqual((await matchOf<Match>(visit, "ginrummy")).scores, [0, 0]);
  },
);
