/*
 * Plays backgammon matches that begin from a stored position, and checks them through the session
 * the game saves, the status line and the coins. A test stores a session, opens the page, taps
 * targets through `tap`, which needs the number of quarter turns the board is drawn with, and
 * reads the session back. Reloads in mid-turn show that a match goes on from what was saved.
 */
import assert from "node:assert/strict";
import type { Match } from "../../../src/games/backgammon/match";
import { newGame } from "../../../src/games/backgammon/state";
import { pageTest, type Visit } from "../../browser";
import { tap } from "./board";

const PAGE = "games/backgammon/index.html";
const DAY = "2026-11-20";
const EN = { lang: "en", clock: true } as const;

const status = ({ page }: Visit) => page.locator(".bg-status").textContent();
const saved = async ({ stored }: Visit) => ((await stored("backgammon.session")) as { s: Match }).s;
/**
 * Points are numbered from 1 but stored from index 0, so { 6: -1 } sets index 5. Positive counts
 * are player 1's checkers, negative ones player 2's.
 */
const board = (points: Record<number, number>) =>
  Array.from({ length: 24 }, (_, i) => points[i + 1] ?? 0);

/** Player 1 has a 6 and a 1 to play. */
const session = (more: Partial<Match>) => ({
  inProgress: true,
  at: Date.parse(DAY),
  s: {
    ...newGame(0),
    turn: 1,
    turnNo: 2,
    moves: 2,
    dice: [6, 1],
    left: [6, 1],
    mode: "ai",
    level: "hard",
    daily: null,
    ...more,
  },
});

pageTest(
  "taps land in every rotation, a turn can be taken back after a reload, and the bot answers",
  { ...EN, stored: { "backgammon.session": session({}) } },
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    // One round plays the 6, reloads, takes the move back and turns the board by a quarter. The
    // next round so finds the same position and dice, drawn one turn further, and after four
    // rounds the board is upright again.
    for (let turns = 0; turns < 4; turns++) {
      await clock.run(500);
      // From 13 to 7 is six points, which uses the 6 and leaves the 1.
      await tap(page, turns, 13, 7);
      assert.deepEqual((await saved(visit)).left, [1], `turns: ${turns}`);
      await visit.open(PAGE);
      await page.getByRole("button", { name: "Undo move" }).click();
      await page.getByRole("button", { name: "Rotate the board" }).click();
    }
    for (const key of "ArrowDown Enter Enter ArrowUp Enter Enter".split(" ")) {
      await page.keyboard.press(key);
    }
    assert.equal(await status(visit), "Dice used, tap Done");
    await page.keyboard.press("Space");
    await clock.run(700);
    assert.deepEqual([await status(visit), (await saved(visit)).moves], ["Rival is thinking…", 5]);
    // The reload comes in the middle of the bot's turn. The saved count goes from 5 to 6
    // afterwards, so the bot continues its turn instead of playing it over.
    await visit.open(PAGE);
    await clock.run(1200);
    const { turn, moves } = await saved(visit);
    assert.deepEqual([turn, moves], [1, 6]);
  },
);

pageTest(
  "on a small phone a checker goes to the next point, however quick the taps are",
  { ...EN, width: 667, height: 375, hasty: true, stored: { "backgammon.session": session({}) } },
  async (visit) => {
    await visit.open(PAGE);
    // From 8 to 7 is a single point, so the 1 is used and the 6 stays. The two taps land close
    // together on a board this small.
    await tap(visit.page, 1, 8, 7); // the board is on its side there
    assert.deepEqual((await saved(visit)).left, [6]);
  },
);

const { pts, bar, off } = newGame(0);
/**
 * It is still player 2's turn but no dice are left: the last step was saved, and the change of
 * turn was not.
 */
const PLAYED: Partial<Match> = {
  turn: 2,
  left: [],
  hist: [{ pts, bar, off, left: [1], moves: 1 }],
};

pageTest(
  "a bot that had played its last step when the page was left ends its turn, with no note that it can't move",
  { ...EN, stored: { "backgammon.session": session(PLAYED) } },
  async (visit) => {
    await visit.open(PAGE);
    const said = new Set<string | null>();
    // The set keeps each different text once, in the order of appearance. A note that the bot
    // can't move would add a third entry, if the poll sees it.
    await visit.clock.until(async () => {
      said.add(await status(visit));
      return (await saved(visit)).turn === 1;
    });
    assert.deepEqual([...said], ["Rival is thinking…", "Choose a checker"]);
  },
);

/**
 * Player 1 has 13 checkers off, and the 6 and the 1 are enough for the last two: the 6 may take
 * the one on point 5 because none stands higher. Player 2 has none off and one checker on point 6,
 * inside player 1's home, which makes the win count threefold.
 */
const LAST_TWO = { pts: board({ 1: 1, 5: 1, 6: -1, 20: -14 }), off: [0, 13, 0] };

for (const [name, more, title, coins, awards] of [
  ["against the hard bot", {}, "You won", 54, ["bg-gammon", "bg-hard", "bg-win"]],
  ["in the daily", { daily: DAY }, "You won", 62, ["bg-gammon", "bg-hard", "bg-win"]],
  ["between two people", { mode: "2p" }, "Player 1 wins", 24, []],
] as const) {
  // A daily is saved under its own date. A session stored in the other slot would not be found by
  // the page that is opened below.
  const slot = "daily" in more ? `backgammon.session.daily.${DAY}` : "backgammon.session";
  pageTest(
    `a backgammon ${name} pays threefold`,
    { ...EN, stored: { [slot]: session({ ...LAST_TWO, ...more }) } },
    async (visit) => {
      await visit.open("daily" in more ? `${PAGE}?daily=${DAY}` : PAGE);
      await visit.clock.run(100);
      await tap(visit.page, 0, 1, "off", 5, "off");
      await visit.page.getByRole("heading", { name: title }).waitFor();
      const won = Object.keys(((await visit.stored("app.achievements")) ?? {}) as object);
      assert.deepEqual(won.filter((id) => id.startsWith("bg-")).sort(), awards);
      assert.equal(Number(await visit.stored("app.coins")), coins);
      // A finished match leaves no session behind, so opening the page again can't finish it a
      // second time.
      assert.ok(!(await visit.stored(slot)));
    },
  );
}

pageTest(
  "a board that was turned upside down stays so, however the phone is held",
  { ...EN, stored: { "backgammon.session": session({}), "backgammon.prefs": { rot: 2 } } },
  async (visit) => {
    const { page } = visit;
    // The stored rotation is 2. A wide window adds the quarter turn that lays the board on its
    // side, hence 3 in the second row.
    for (const [width, height, turns] of [
      [390, 844, 2],
      [844, 390, 3],
    ]) {
      await page.setViewportSize({ width, height });
      await visit.open(PAGE);
      await visit.clock.run(500);
      await tap(page, turns, 13, 7);
      assert.deepEqual((await saved(visit)).left, [1], `${width} x ${height}`);
      // Gives the 6 back, so that the second window size starts from the same dice.
      await page.getByRole("button", { name: "Undo move" }).click();
    }
  },
);

pageTest(
  "a newcomer reads where the home is on the turned board, then who begins",
  { lang: "en", newcomer: true, width: 844, height: 390 },
  async ({ page, open }) => {
    const next = page.getByRole("dialog").getByRole("button").last();
    await open(PAGE);
    await page.getByText("your home at the bottom left").waitFor();
    // The note on who begins has to wait until the introduction is closed, which takes the three
    // clicks below.
    assert.equal(await page.locator(".tv-toast").count(), 0);
    for (let pages = 0; pages < 3; pages++) await next.click();
    await page.locator(".tv-toast").getByText("rolled").waitFor();
  },
);
