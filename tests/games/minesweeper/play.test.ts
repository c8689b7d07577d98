/*
 * Plays minesweeper by touch, mouse and keys, and looks up the mines in the saved game, so that a
 * test can choose a safe cell, hit a mine on purpose or clear the board. Cell elements stand in
 * the same order as the saved arrays, so one index serves both. Raw touch events stand in for long
 * presses and second fingers, while the daily and keyboard tests follow a game to its end, its pay
 * and the removal of its session.
 */
import assert from "node:assert/strict";
import type { MinesGame } from "../../../src/games/minesweeper/game";
import { pageTest, type Visit } from "../../browser";

const DAY = "2026-11-20";
const PAGE = "games/minesweeper/index.html";

/**
 * There must be a session in the slot: with nothing stored, reading `s` throws. After a game has
 * ended, look at the stored value itself instead.
 */
const savedGame = async ({ stored }: Visit, slot = "session"): Promise<MinesGame> =>
  ((await stored(`minesweeper.${slot}`)) as { s: MinesGame }).s;

const cellsOf = ({ page }: Visit) => page.locator(".ms-cell");

/** Opens all safe cells, as a mouse would. */
const clear = ({ page }: Visit, { mine }: MinesGame): Promise<void> =>
  page.evaluate((mines) => {
    document.querySelectorAll<HTMLElement>(".ms-cell").forEach((cell, i) => {
      // One click may open many cells, so each is looked at again just before its turn.
      if (!mines[i] && !cell.matches(".ms-cell--open")) cell.click();
    });
  }, mine);

pageTest(
  "Minesweeper: a tap opens, a long press flags, and a finger that starts to zoom does neither",
  { lang: "en", touch: true, clock: true },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(PAGE);
    const cells = cellsOf(visit);
    await cells.nth(40).tap();
    // The cells opened by this first tap are the state that the later gestures must leave
    // unchanged.
    const { mine, revealed } = await savedGame(visit);
    const closed = revealed.flatMap((isOpen, cell) => (isOpen ? [] : [cell]));
    // The fallback is there for the type; a closed cell without a mine is expected to exist.
    const safe = closed.find((cell) => !mine[cell]) ?? 0;

    // Playwright's touchscreen can only tap. Holding a finger down or adding a second one takes
    // the browser's own protocol.
    const touch = await page.context().newCDPSession(page);
    const middleOf = async (cell: number) => {
      const box = await cells.nth(cell).boundingBox();
      assert.ok(box);
      return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    };
    /** Holds a finger on a cell for longer than a tap; a second one may touch `other`. */
    async function rest(cell: number, other?: number): Promise<void> {
      const fingers = [{ ...(await middleOf(cell)), id: 0 }];
      // The second touch start lists both fingers, told apart by their ids, as the first is still
      // down.
      if (other !== undefined) fingers.push({ ...(await middleOf(other)), id: 1 });
      // one after the other, but without waiting for the page, which would make it a long press
      await Promise.all(
        fingers.map((_, i) =>
          touch.send("Input.dispatchTouchEvent", {
            type: "touchStart",
            touchPoints: fingers.slice(0, i + 1),
          }),
        ),
      );
      await clock.run(700);
      await cells.nth(cell).dispatchEvent("contextmenu"); // the system's menu comes after a long press
      // An empty list lifts every finger at once.
      await touch.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    }
    const flags = async () => (await savedGame(visit)).flagged.flatMap((on, i) => (on ? [i] : []));

    await rest(safe);
    assert.deepEqual(await flags(), [safe]);
    await cells.nth(safe).tap(); // a flag keeps its cell closed
    await rest(safe); // and taking it away does not open it
    assert.deepEqual(await flags(), []);
    // The first and last closed cells are used, and neither may be flagged or opened once a second
    // finger is down.
    await rest(closed[0], closed[closed.length - 1]);
    assert.deepEqual(await flags(), []);
    assert.deepEqual((await savedGame(visit)).revealed, revealed);

    await page.getByRole("button", { name: "Flag mode" }).tap();
    await cells.nth(safe).tap();
    assert.deepEqual(await flags(), [safe]);
  },
);

pageTest(
  "Minesweeper: a lost daily can be played again, a won one counts once",
  { lang: "en" },
  async (visit) => {
    const { page, open, stored } = visit;
    const daily = `${PAGE}?daily=${DAY}`;
    const slot = `session.daily.${DAY}`;
    // With the time standing still, every win takes equally long and the expected coins are exact.
    await page.clock.setFixedTime(Date.now()); // the pay depends on the time played
    await open(daily);
    const game = await savedGame(visit, slot);
    await cellsOf(visit).nth(game.mine.indexOf(1)).click();
    await page.getByRole("heading", { name: "You hit a mine" }).waitFor();
    // A loss pays 2 coins and removes the session, so opening the daily again starts it afresh.
    assert.deepEqual([await stored("app.coins"), await stored(`minesweeper.${slot}`)], [2, null]);

    // The first win brings 35 coins, for 37 in total. The second, on the same mines, brings just
    // 7, for 44.
    for (const coins of [2 + 35, 2 + 35 + 7]) {
      await open(daily);
      assert.deepEqual((await savedGame(visit, slot)).mine, game.mine);
      await clear(visit, game);
      await page.getByRole("heading", { name: "You won" }).waitFor();
      assert.equal(await stored("app.coins"), coins);
    }
  },
);

pageTest(
  "Minesweeper: keys play a whole board, a hint costs coins, and the game waits",
  { lang: "fa", clock: true, stored: { "app.coins": 20 } },
  async (visit) => {
    const { page, open, stored, clock } = visit;
    await open(PAGE);
    await page.keyboard.press("ArrowLeft"); // the next column, from right to left
    await page.keyboard.press("Space");
    const started = await savedGame(visit);
    assert.equal(started.revealed[1], 1);
    await page.keyboard.press("h");
    const hinted = await savedGame(visit);
    // The hint cost 15 of the 20 coins.
    assert.deepEqual([hinted.hints, await stored("app.coins")], [1, 5]);

    await open(PAGE);
    assert.deepEqual((await savedGame(visit)).revealed, hinted.revealed);
    // A mine is chosen because the flag can stay on it while the rest is cleared. If letting go of
    // Enter opened the cell, the game would be lost.
    const flagged = hinted.mine.indexOf(1);
    await cellsOf(visit).nth(flagged).focus();
    await page.keyboard.down("Enter");
    await clock.run(500);
    await page.keyboard.up("Enter");
    assert.equal((await savedGame(visit)).flagged[flagged], 1);
    // The mines are the same after reopening, so the earlier copy still tells which cells are
    // safe.
    await clear(visit, hinted);
    await clock.until(page.getByRole("heading", { name: "بردی" }));
    assert.equal(await stored("minesweeper.session"), null);
  },
);

pageTest(
  "Minesweeper: the size of a custom board can be typed in Persian digits",
  { lang: "fa", clock: true },
  async ({ page, open, stored }) => {
    await open(PAGE);
    await page.getByRole("tab", { name: "دلخواه" }).click();
    // The fields come in the order rows, columns, mines. The values use Persian, Latin and Arabic
    // digits in turn, and each must be read as a plain number.
    for (const [i, typed] of ["۱۴", "9", "٣٠"].entries()) {
      await page.getByRole("textbox").nth(i).fill(typed);
    }
    await page.getByRole("button", { name: "شروع" }).click();
    const { custom } = (await stored("minesweeper.prefs")) as { custom: object };
    assert.deepEqual(custom, { rows: 14, cols: 9, mines: 30 });
  },
);
