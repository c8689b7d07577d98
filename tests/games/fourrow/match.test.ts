/*
 * These tests play matches in a browser page and judge them by the page's text, the stored session
 * and the coins and awards. A match is played from its first move or resumed from a session that
 * saved() builds with the real engine. Presses go to fractions of the board's size, and the tests
 * step the page's clock, so they decide how much time a bot or an ending gets.
 */
import assert from "node:assert/strict";
import type { FourRowState } from "../../../src/games/fourrow/board";
import { FourRowEngineFactory } from "../../../src/games/fourrow/engine";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/fourrow/index.html";
const DAY = "2026-11-20";
const PLAYER = { lang: "en", clock: true } as const;

/**
 * Plays the columns in order through the engine, so the stored state is one that real moves lead
 * to. The sides alternate: "060605" gives the first player three disks in column 0.
 */
function saved(columns: string, fields = {}) {
  const engine = FourRowEngineFactory();
  const S = engine.newGame(0);
  for (const column of columns) engine.play(S, Number(column));
  return savedMatch("fourrow", "g", { first: "p1", S, ...fields });
}

/**
 * The width is 7 columns plus a rim of 0.2 column on each side, and 0.7 is that rim plus half a
 * column. Column 6 is pressed at 6.7 / 7.4.
 */
const drop = (visit: Visit, column: number) => pressBoard(visit, (column + 0.7) / 7.4, 0.5);
const stateOf = async ({ stored }: Visit) =>
  ((await stored("fourrow.session")) as { g: { S: FourRowState } } | null)?.g.S;

pageTest("two people take turns at starting, even after a reload", PLAYER, async (visit) => {
  const { page, open, clock } = visit;
  await open(PAGE);
  await startWith(visit, "Take turns", "Two players");
  await page.getByText("Player 1’s turn").waitFor();
  // If this dropped a disk in column 0, the turns would shift and player 2 would get the four.
  await pressBoard(visit, 0.01, 0.5); // the rim
  for (const column of [0, 6, 0, 6, 0, 6, 0]) await drop(visit, column);
  await clock.until(page.getByText("Player 1 wins"));
  assert.deepEqual(await earned(visit, "fr"), { coins: 8, awards: [] });

  await open(PAGE);
  await page.getByText("Player 2’s turn").waitFor();
});

pageTest(
  "undo goes back to the player's turn, and leaves the bot's opening",
  PLAYER,
  async (visit) => {
    const { open, clock } = visit;
    await open(PAGE);
    await startWith(visit, "Bot");
    await clock.run(500);
    const opened = await stateOf(visit);
    assert.equal(opened?.plies, 1);

    await pressKeys(visit, "u", "Enter"); // Enter only shows the cursor
    assert.deepEqual(await stateOf(visit), opened);
    await pressKeys(visit, "ArrowLeft", "ArrowDown", "7");
    assert.equal((await stateOf(visit))?.plies, 2, "no key drops in the bot's turn");
    // The bot has not answered yet, so this takes back one disk, and its pending reply must not
    // arrive in the second that follows.
    await pressKeys(visit, "u");
    await clock.run(1000);
    assert.deepEqual(await stateOf(visit), opened);

    await pressKeys(visit, "7");
    await clock.run(500);
    assert.equal((await stateOf(visit))?.plies, 3);
    // The bot has answered by now, so one undo takes back two disks, from 3 plies to 1.
    await pressKeys(visit, "u");
    assert.deepEqual(await stateOf(visit), opened);
  },
);

pageTest(
  "a daily's win is paid before its sheet, and once",
  { ...PLAYER, motion: true, stored: saved("060605", { daily: DAY }) },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(`${PAGE}?daily=${DAY}`);
    await drop(visit, 0);
    await clock.run(900);
    assert.equal(await page.getByText("You won").count(), 0);
    // The reload cuts the ending short, so the pay must already be stored by then.
    await open(`${PAGE}?daily=${DAY}`);
    await page.getByText("Done today").waitFor();
    assert.deepEqual(await earned(visit, "fr"), { coins: 18, awards: ["fr-daily", "fr-win"] });
  },
);

pageTest(
  "a full board is a draw, and pays half",
  { ...PLAYER, stored: saved("0101011010102323233232324545455454546666") },
  async (visit) => {
    await visit.open(PAGE);
    // Forty disks are down and column 6 has two cells left. The player takes one and the bot has
    // to take the other, which makes 21 each.
    await drop(visit, 6);
    await visit.clock.until(visit.page.getByText("21 / 21"));
    assert.deepEqual(await earned(visit, "fr"), { coins: 5, awards: [] });
  },
);
