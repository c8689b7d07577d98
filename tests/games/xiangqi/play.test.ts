/*
 * Plays Chinese chess through the page against the bot, then between two players, with taps, keys
 * and a drag. Moves are pairs of cells, from and to, and the small helpers read the coins, the
 * status line and the number of moves made. The clock has to run after a move before the bot
 * answers, and the tests use that gap to reload, undo or change the mode while its answer is due.
 */
import assert from "node:assert/strict";
import { pageTest, type Visit } from "../../browser";
import { tap } from "./board";

const PAGE = "games/xiangqi/index.html";
const EN = { lang: "en", clock: true } as const;
/** The cells that Red taps to beat level 2 with two cannons. */
const QUICK_WIN = [70, 34, 64, 37, 34, 31, 37, 40];

const coins = ({ stored }: Visit) => stored("app.coins").then(Number);
const status = ({ page }: Visit) => page.locator(".xq-status").textContent();
const plies = ({ page }: Visit) => page.locator(".xq-move").count();

/**
 * Takes the cells two at a time and lets the bot answer after each pair. The list is fixed, so it
 * works only while the bot gives the replies it was written for.
 */
async function playRed(visit: Visit, cells: number[]): Promise<void> {
  for (let i = 0; i < cells.length; i += 2) {
    await tap(visit.page, cells[i], cells[i + 1]);
    await visit.clock.run(260);
  }
}

pageTest(
  "the daily is level 2 whatever is chosen, survives a break, and pays in full once",
  { ...EN, stored: { "xiangqi.prefs": { level: 3, mode: "two" } } },
  async (visit) => {
    // The same day is won twice. The first win leaves 22 coins and the second adds just 4.
    for (const wallet of [22, 26]) {
      await visit.open(`${PAGE}?daily=2026-11-20`);
      await tap(visit.page, ...QUICK_WIN.slice(0, 2));
      // Opened again before the bot has answered. The saved game must still know that the bot is
      // to move, and the reply comes once the clock runs.
      await visit.open(`${PAGE}?daily=2026-11-20`);
      assert.equal(await status(visit), "The AI is thinking…");
      await visit.clock.run(260);
      await playRed(visit, QUICK_WIN.slice(2));
      await visit.page.getByRole("heading", { name: "You win" }).waitFor();
      assert.equal(await coins(visit), wallet);
    }
    const awards = Object.keys((await visit.stored("app.achievements")) as object);
    assert.deepEqual(awards.filter((id) => id.startsWith("xq-")).sort(), [
      "xq-clean",
      "xq-fast",
      "xq-win",
    ]);
  },
);

pageTest(
  "undo goes back to the player's turn; a second player takes over from the bot",
  EN,
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    await playRed(visit, [70, 67]);
    // Not followed by a wait, so three moves are on the board. The first undo takes back this one,
    // leaving 2, and the second takes back a move of each side, leaving 0.
    await tap(visit.page, 54, 45);
    for (const left of [2, 0]) {
      await page.keyboard.press("u");
      // Long enough for a late answer of the bot to show up as an extra move.
      await clock.run(600);
      assert.equal(await plies(visit), left);
    }
    assert.equal(await page.locator(".xq-piece").count(), 32);

    await tap(visit.page, 82, 65);
    await page.getByRole("button", { name: "Settings" }).click();
    await page.getByRole("tab", { name: "Two players" }).click();
    await page.getByRole("switch").click();
    await page.keyboard.press("Escape");
    // The bot's answer was due when the mode changed. It must not come now, and Black is left to
    // move by hand.
    await clock.run(600);
    assert.equal(await status(visit), "Black to move");
    assert.deepEqual(await visit.stored("xiangqi.prefs"), { level: 2, mode: "two", face: true });

    // Both sides move a horse out and back. The keys below make the last move, 20 to 1: from cell
    // 82 in the bottom row, three steps down wrap round to row 2, and one to the right gives 20.
    // That brings the opening position back for the third time, a draw.
    await tap(visit.page, 1, 20, 65, 82, 20, 1, 82, 65, 1, 20, 65, 82);
    // the cursor continues from the last tap, and around the edge
    for (const key of "Down Down Down Right Enter Up Up Left Enter".split(" ")) {
      await page.keyboard.press(key === "Enter" ? key : `Arrow${key}`);
    }
    await page.getByRole("heading", { name: "Draw" }).waitFor();
    assert.equal(await coins(visit), 6);
  },
);

pageTest("a piece is picked as soon as it is pressed, and can be dragged", EN, async (visit) => {
  const { page } = visit;
  await visit.open(PAGE);
  const { x, y, width, height } = (await page.locator(".xq-grid").boundingBox()) ?? assert.fail();
  await page.mouse.move(x, y + (6 * height) / 9);
  await page.mouse.down();
  // Checked before the button is released, since the piece must be chosen on the press.
  assert.equal(await page.locator(".xq-piece--sel").count(), 1);
  // The end point is a little beside the crossing, so the drop has to find the nearest cell. The
  // steps send moves in between, as a real drag does.
  await page.mouse.move(x + width / 99, y + (5 * height) / 9, { steps: 3 });
  await page.mouse.up();
  assert.equal(await plies(visit), 1);
});
