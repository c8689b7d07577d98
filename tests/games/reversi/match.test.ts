/*
 * Plays one short game in three settings: by two people with a break, against the hard bot, and as
 * a daily that is won twice. The first test taps all moves, while the others start from a save
 * with one move to go. Coins add up in storage, so the daily test compares them before and after
 * each win.
 */
import assert from "node:assert/strict";
import { ReversiEngineFactory } from "../../../src/games/reversi/engine";
import { pageTest, type Visit } from "../../browser";
import { SHORT_GAME, score, tap } from "./board";

const PAGE = "games/reversi/index.html";
const DAY = "2026-11-20";

/** The short game as it is saved one move before its end. */
function almostWon(fields: object) {
  const game = ReversiEngineFactory().replay(SHORT_GAME.slice(0, -1));
  // The given fields come last, so a test can replace the defaults, such as the day of a daily.
  return {
    inProgress: true,
    s: { ...game, level: "hard", daily: null, elapsed: 60_000, ...fields },
  };
}

const LAST = SHORT_GAME[SHORT_GAME.length - 1];
/**
 * Without stored coins the value is null, which becomes 0.
 */
const coins = ({ stored }: Visit) => stored("app.coins").then(Number);

pageTest("two people play a match, leave it and come back", { lang: "en" }, async (visit) => {
  const { page, open, stored } = visit;
  await open(PAGE);
  await page.getByText("Two players").click();
  for (const square of SHORT_GAME.slice(0, 5)) await tap(page, square);
  // The board starts with 4 discs and each move adds one: 4 + 5 = 9 = 7 + 2.
  assert.deepEqual(await score(page), ["7", "2"]);
  await tap(page, SHORT_GAME[0]); // there is already a disc

  await open(PAGE);
  assert.deepEqual(await score(page), ["7", "2"]);
  await page.keyboard.press("u");
  // The undo took back the fifth move, at index 4, so play goes on from that one.
  for (const square of SHORT_GAME.slice(4)) await tap(page, square);
  await page.getByText("Player 1 wins").waitFor();
  assert.equal(await coins(visit), 8);
  assert.equal(await stored("reversi.session"), null);
});

pageTest(
  "a win against the hard bot earns its pay and awards",
  { lang: "en", stored: { "reversi.session": almostWon({ mode: "ai" }) } },
  async (visit) => {
    await visit.open(PAGE);
    await tap(visit.page, LAST);
    await visit.page.getByText("You won").waitFor();
    assert.equal(await coins(visit), 18);
    const awards = Object.keys((await visit.stored("app.achievements")) as object);
    assert.deepEqual(awards.filter((id) => id.startsWith("rv-")).sort(), ["rv-hard", "rv-win"]);
  },
);

pageTest(
  "a daily counts once and pays a fifth when it is played again",
  { lang: "en" },
  async (visit) => {
    const { page, open } = visit;
    // The second win pays a fifth of the first, in whole coins: 26 / 5 = 5.2, so 5.
    for (const paid of [26, 5]) {
      await page.goto("games.json"); // the game would replace what is stored while its page is open
      // The save is written by hand before each round, because the finished game is gone after the
      // first one. The page above has the same origin as the game, so both see the same storage.
      await page.evaluate(([key, game]) => localStorage.setItem(key, JSON.stringify(game)), [
        `tavrin.reversi.session.daily.${DAY}`,
        almostWon({ mode: "ai", daily: DAY }),
      ] as const);
      const before = await coins(visit);
      await open(`${PAGE}?daily=${DAY}`);
      await tap(page, LAST);
      await page.getByText("You won").waitFor();
      assert.equal((await coins(visit)) - before, paid);
    }
  },
);
