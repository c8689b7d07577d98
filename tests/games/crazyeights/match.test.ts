/*
 * Plays rounds whose hands and stock are laid out in advance, so that what can be drawn or
 * answered is known before the first tap. A helper builds a saved match around those hands; a test
 * opens it, plays by taps or keys, moves the clock on for the rivals, and checks the status line
 * or the saved match.
 */
import assert from "node:assert/strict";
import { cards, restOfPack } from "../../../src/game-kit/rules/test-cards";
import type { Match } from "../../../src/games/crazyeights/match";
import { awardsOf, pageTest } from "../../browser";
import { matchOf, savedMatch, statusOf, tapCard } from "../../card-match";

const GAME = "games/crazyeights/index.html";

/**
 * An Iranian round with the five of hearts on the pile and the player to move. The stock ends in
 * the king of spades unless it is given.
 */
function visitor(names: string[], match: object = {}, given?: number[]) {
  const hands = names.map(cards);
  const n = hands.length;
  // Hands, pile and stock have to add up to one pack without doubles. With a given stock, the
  // cards left over go under the five of hearts, which stays last in the array and so on top.
  const rest = restOfPack(...hands, cards("5H"), given ?? []);
  const discard = [...(given ? rest : []), ...cards("5H")];
  const R = {
    n,
    hands,
    discard,
    stock: given ?? rest,
    suit: 2,
    turn: 0,
    drawn: -1,
    passes: 0,
    winner: -1,
    blocked: false,
    rules: "iran",
    dir: 1,
    pending: 0,
  };
  const stored = savedMatch("crazyeights", {
    n,
    scores: hands.map(() => 0),
    round: 1,
    R,
    ...match,
  });
  return { lang: "en", clock: true as const, stored };
}

pageTest(
  "a jack can be taken back; sevens are passed on while there are any, and come back as a penalty",
  visitor(["JC 7C 7D 2C", "3D 4S 4C 6C 7H 7S"]),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    assert.match(String(await statusOf(page)), /or play a jack/);
    await page.keyboard.press("d");
    assert.equal(await statusOf(page), "You have a card that fits");
    await tapCard(page, "J♣");
    await page.getByText("Cancel").click();
    await clock.run(200);
    await tapCard(page, "J♣");
    await clock.run(500);
    await page.locator(".ce-suits button").nth(1).click();
    await clock.until(page.locator(".ce-ok"));
    await tapCard(page, "7♦");
    await clock.until(page.getByText("4 penalty cards: play a seven"));
    // A seven adds two cards: the player's 7♦ (2), the rival's (4), this one (6) and the rival's
    // last (8). The player then holds 2♣ and the eight taken, nine cards.
    await tapCard(page, "7♣");
    await clock.until(page.getByText("8 penalty cards: take them"));
    await page.locator(".ce-stock--hint").click();
    assert.equal(await statusOf(page), "You took 8 cards");
    assert.equal((await matchOf<Match>(visit, "crazyeights")).R.hands[0].length, 9);
  },
);

pageTest(
  "a drawn card that doesn't fit passes the turn, even after a reload",
  visitor(["2C", "3D 4S"]),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.locator(".ce-stock").click();
    // Loading the page again drops any timer that was still to pass the turn, so the pass has to
    // follow from the saved match.
    await open(GAME);
    assert.equal(await statusOf(page), "");
    await clock.run(450);
    assert.equal(await statusOf(page), "Rival 1 is thinking…");
  },
);

pageTest(
  "what the player can do comes before what a card or a rival has done",
  visitor(["8H 2C", "3D 4S"], {}, cards("6H 4C 9S")),
  async ({ page, open, clock }) => {
    await open(GAME);
    await tapCard(page, "8♥");
    assert.equal(await statusOf(page), "Nothing fits; draw from the stock");
    // The stock is drawn from its end: 9♠ doesn't fit and passes the turn, the rival gets 4♣, and
    // 6♥ is left to fit the 8♥.
    await page.keyboard.press("d");
    await clock.until(page.getByText("Rival 1 drew a card"));
    await clock.until(page.locator(".ce-stock--hint"));
    assert.equal(await statusOf(page), "Nothing fits; draw from the stock");
    await page.keyboard.press("d");
    assert.equal(await statusOf(page), "The new card fits; play it or pass");
  },
);

pageTest(
  "closing a round's sheet deals one round, with the next seat to lead",
  visitor(["8H", "JD", "2C"]),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    for (const key of ["ArrowRight", "Enter"]) await page.keyboard.press(key);
    await clock.until(page.getByText("+52 points"));
    await page.keyboard.press("Escape");
    // The first Escape closes the sheet. A second one must not deal again, so the round is 2 and
    // not 3.
    await page.keyboard.press("Escape");
    const { round, scores, eightOut, R } = await matchOf<Match>(visit, "crazyeights");
    assert.deepEqual([round, scores, eightOut, R.turn], [2, [52, 0, 0], true, 1]);
  },
);

pageTest(
  "the last card pays at once, even if the page is left before the result",
  visitor(["8H", "JD"], { scores: [60, 90], level: "hard" }),
  async (visit) => {
    const { page, open, stored } = visit;
    await open(GAME);
    await tapCard(page, "8♥");
    // No clock time is run before the page is left, so the win has to be paid without its result
    // being shown first. The three zeros below are a new match's scores, where the saved one had
    // two.
    await open(GAME);
    assert.equal(await stored("app.coins"), 20);
    assert.deepEqual(await awardsOf(visit, "ce"), ["ce-eight", "ce-hard", "ce-win"]);
    assert.deepEqual((await matchOf<Match>(visit, "crazyeights")).scores, [0, 0, 0]);
  },
);
