/*
 * Plays the games by keyboard in a real browser and checks what a key press does: which cell it
 * acts on, where the focus goes, and whether a key that is held down acts again. `pageTest` hands
 * each test a page, `open` loads a game on it, and `stored` reads what that game has saved, so
 * most results are taken from the saved session or from the focused element. `hold` imitates a key
 * that repeats; it leaves the key down, so the tests release it themselves.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { ReversiEngineFactory } from "../src/games/reversi/engine";
import type { SudokuGame } from "../src/games/sudoku/game";
import { pageTest } from "./browser";
import { SHORT_GAME } from "./games/reversi/board";

/** Presses a key and lets it repeat. The key stays down. */
async function hold(page: Page, key: string, repeats: number): Promise<void> {
  // Runs `repeats + 1` times: the first `down` is the press, and Playwright marks a further `down`
  // without an `up` as a repeat. With 3 repeats the page gets four keydown events.
  for (let i = 0; i <= repeats; i++) await page.keyboard.down(key);
}

pageTest("a held key acts once, but keeps moving a cursor", {}, async ({ page, open, stored }) => {
  await open("games/nonogram/index.html");
  await hold(page, "ArrowRight", 3); // the first press only shows the cursor
  await page.keyboard.up("ArrowRight");
  // The cursor has gone from cell 0 to cell 3 by now: one press to show it, three repeats to move
  // it. Of the four Space events here, the repeats must not change the cell again.
  await hold(page, " ", 3);
  const { s } = (await stored("nonogram.session")) as { s: { cells: number[] } };
  assert.deepEqual(
    s.cells.flatMap((code, cell) => (code ? [cell] : [])),
    [3],
  );
});

for (const key of ["Enter", "Space"]) {
  // Leaves out the last entry of SHORT_GAME, so that the match is still under way and "New match"
  // opens a dialog.
  const game = ReversiEngineFactory().replay(SHORT_GAME.slice(0, -1));
  const session = { inProgress: true, s: { ...game, mode: "ai", level: "easy", daily: null } };
  pageTest(
    `${key}, held since before a dialog opened, presses nothing in it`,
    { lang: "en", stored: { "reversi.session": session } },
    async ({ page, open }) => {
      await open("games/reversi/index.html");
      await page.getByRole("button", { name: "New match" }).focus();
      await page.keyboard.press("F2"); // does nothing, but shows that this player uses keys
      await page.keyboard.down(key);
      // Browsers press a focused button with Enter when the key goes down, but with Space when it
      // comes up. The dialog has to open while Space is still down, so the click is sent by hand.
      if (key === "Space") {
        await page.getByRole("button", { name: "New match" }).dispatchEvent("click");
      }
      // The focused button is the one that the held key would press, so the repeats start once the
      // dialog has given it the focus.
      const cancel = page.locator(".tv-modal button:focus");
      await cancel.waitFor();
      // The key is down already, so these three events are all repeats. The release after them
      // matters for Space, which would press the button at that moment.
      await hold(page, key, 2);
      await page.keyboard.up(key);
      assert.equal(
        await page.locator(".tv-scrim").evaluate((scrim) => scrim.style.pointerEvents),
        "",
      );
      // Once the key has been up, a new press counts again: it presses the focused button, and the
      // dialog goes away.
      await page.keyboard.press(key);
      await page.locator(".tv-scrim").waitFor({ state: "detached" });
    },
  );
}

pageTest("a picker that is pressed by key keeps the focus", { lang: "en" }, async (visit) => {
  const { page, open } = visit;
  for (const id of ["bridges", "lights", "minesweeper", "nonogram", "reversi", "sudoku"]) {
    await open(`games/${id}/index.html`);
    const option = page.locator('.tv-seg [aria-selected="false"]').first();
    // Read before the press, because a locator searches anew at each use: once this option is
    // selected, `option` finds another one.
    const text = await option.textContent();
    await option.press("Enter");
    // Compares the text and not the element, so a picker that draws its options anew passes too,
    // as long as the same option ends up with the focus.
    assert.equal(await page.evaluate(() => document.activeElement?.textContent), text, id);
  }
});

pageTest(
  "playing on by key takes the focus off the buttons around the board",
  { lang: "en", clock: true },
  async ({ page, open }) => {
    // The last entry tells whether the button is still focused after the game's key. If a button
    // kept the focus, a later Space or Enter would press it instead of playing.
    for (const [id, button, key, stays] of [
      ["crossing", ".tv-gamebar button", "ArrowUp", false],
      ["wrigglers", ".tv-gamebar button", "ArrowLeft", false],
      ["blackjack", ".tv-gamebar button", "s", false],
      ["fourrow", ".tv-side button", "ArrowLeft", false],
      ["sudoku", ".sd-key", "ArrowLeft", true], // its digit is for the next cell
    ] as const) {
      await open(`games/${id}/index.html`);
      const from = page.locator(button).last();
      await from.focus();
      await page.keyboard.press(key);
      assert.equal(await from.evaluate((node) => node.matches(":focus")), stays, id);
    }
  },
);

pageTest(
  "after a finger or a mouse, Space and Enter don't press the same digit or colour again",
  {},
  async ({ page, open }) => {
    for (const [id, button] of [
      ["sudoku", ".sd-key"],
      ["mastermind", ".cb-color"],
    ]) {
      await open(`games/${id}/index.html`);
      await page.locator(button).first().click();
      // A mouse click can leave the focus on a button. With none of these focused, Space and Enter
      // have no digit or colour to press again.
      assert.equal(await page.locator(`${button}:focus`).count(), 0, id);
    }
  },
);

pageTest(
  "the first key shows where it would act, and the next one acts there",
  { lang: "en", clock: true },
  async ({ page, open, stored }) => {
    // Minesweeper is played as the puzzle of this day, so the address and the name of the stored
    // entry must carry the same date.
    const day = "2026-11-20";
    for (const [id, slot, key] of [
      ["sums", "session", "k"],
      ["minesweeper", `session.daily.${day}`, "Space"],
      ["corridor", "session", "Space"],
    ]) {
      await open(`games/${id}/index.html${slot === "session" ? "" : `?daily=${day}`}`);
      if (id === "corridor") await page.getByRole("tab", { name: "Wall" }).click();
      // Taken after the wall tab has been chosen, so that the two presses are the only input
      // between the states compared: the first must leave the session as it is, the second must
      // change it.
      const fresh = await stored(`${id}.${slot}`);
      await page.keyboard.press(key);
      assert.deepEqual(await stored(`${id}.${slot}`), fresh, id);
      await page.keyboard.press(key);
      assert.notDeepEqual(await stored(`${id}.${slot}`), fresh, id);
    }
  },
);

pageTest("an undone move takes the focus back to its cell", {}, async ({ page, open }) => {
  await open("games/lights/index.html");
  const focused = () => page.locator(":focus").getAttribute("aria-label");
  await page.keyboard.press("ArrowRight");
  const cell = await focused();
  // Acts on the cell, moves away from it and undoes. The label is read before the move and after
  // the undo, with the board in the same state, so a label that tells the state matches too.
  for (const key of ["Space", "ArrowRight", "u"]) await page.keyboard.press(key);
  assert.equal(await focused(), cell);
});

pageTest(
  "Tab stays with the games that use it, and Shift+Tab leads to every button",
  {},
  async (visit) => {
    const { page, open } = visit;
    for (const id of ["ludo", "tanks", "corners", "fitten", "sliding", "football"]) {
      await open(`games/${id}/index.html`);
      const bar = page.locator(".tv-gamebar button");
      // The place of the focused button in the bar, or -1 if the focus is elsewhere.
      const focused = () => bar.evaluateAll((all) => all.findIndex((one) => one.matches(":focus")));
      for (let presses = 0; presses < 5; presses++) {
        await page.keyboard.press("Tab");
        assert.equal(await focused(), -1, id);
      }
      const reached = new Set<number>();
      // Goes backwards until the first button has the focus. The limit of 40 makes a focus that
      // gets stuck fail the count below instead of looping forever.
      for (let presses = 0; presses < 40 && !reached.has(0); presses++) {
        await page.keyboard.press("Shift+Tab");
        reached.add(await focused());
      }
      // Stops outside the bar were added as -1 and are no buttons. What remains must be as many
      // places as the bar has buttons.
      reached.delete(-1);
      assert.equal(reached.size, await bar.count(), id);
      await page.keyboard.press("Tab");
      assert.equal(await focused(), -1, `${id}: back to the board`);
    }
  },
);

pageTest("keys with Ctrl, Cmd or Alt are the browser's", { lang: "en" }, async (visit) => {
  const { page, open, stored } = visit;
  await open("games/sudoku/index.html");
  // A cell without a given digit is chosen first; otherwise the digits below would have nowhere to
  // go, and the test would prove nothing.
  await page.locator(".sd-cell:not(.sd-cell--given)").first().click();
  const state = async () => {
    const { s } = (await stored("sudoku.session")) as { s: SudokuGame };
    return [s.hints, s.mistakes, s.notes.flat()];
  };
  for (const key of ["Control+8", "Meta+5", "Alt+3", "Control+h"]) await page.keyboard.press(key);
  assert.deepEqual(await state(), [0, 0, []]);
  // Goes through the string by character: "n" turns on notes, then "8" is noted. This shows that
  // the same cell does take plain keys.
  for (const key of "n8") await page.keyboard.press(key);
  assert.deepEqual(await state(), [0, 0, [8]]);
  // The exception among these: Ctrl+Z is taken by the game and removes the note.
  await page.keyboard.press("Control+z");
  assert.deepEqual(await state(), [0, 0, []]);
});

pageTest("a held key that can't move anything is refused only once", {}, async ({ page, open }) => {
  for (const id of ["storekeeper", "sliding", "gridlock"]) {
    await open(`games/${id}/index.html`);
    await page.evaluate(() => {
      // Records vibrations instead of making them. Each `open` loads a new page, so the list
      // starts empty for each game. `push` returns the new length, so the replacement answers
      // true, as `vibrate` does on success.
      const felt: unknown[] = [];
      Object.assign(window, { felt });
      navigator.vibrate = (pattern) => felt.push(pattern) > 0;
    });
    await page.locator("body").press("ArrowUp"); // may only show a cursor
    await hold(page, "ArrowUp", 12);
    await page.keyboard.up("ArrowUp");
    // A pattern is an array, which turns into text with commas: [26, 60, 26] becomes "26,60,26".
    const refusals = await page.evaluate(() =>
      (window as unknown as { felt: unknown[] }).felt.filter((one) => `${one}` === "26,60,26"),
    );
    // One refusal is allowed for the single press and one for the held key. If repeats were
    // refused too, the 13 events of `hold` could add many more.
    assert(refusals.length <= 2, `${id}: ${refusals.length}`);
  }
});
