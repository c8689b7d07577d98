/*
 * Solves sudokus in the page by typing the answers from the saved game, so no puzzle has to be
 * fixed in advance. Classic and killer games are saved under separate keys, and the first test
 * moves between them to see that neither disturbs the other. The remaining tests cover a daily
 * that is already solved, and keys and hints on a right-to-left page.
 */
import assert from "node:assert/strict";
import type { SudokuGame } from "../../../src/games/sudoku/game";
import { pageTest, type Visit } from "../../browser";
import { setHidden } from "../../hidden";

const DAY = "2026-11-20";
const PAGE = "games/sudoku/index.html";

const savedGame = async ({ stored }: Visit, key: string): Promise<SudokuGame> =>
  ((await stored(`sudoku.${key}`)) as { s: SudokuGame }).s;

/** Fills in the open cells, except for the last `leave`. */
async function type(visit: Visit, { grid, solution }: SudokuGame, leave = 0): Promise<void> {
  const { page } = visit;
  // The open cells come from the game passed in, not from the page. After a reload or a switch,
  // callers must read the saved game again, or cells that are already filled would be typed once
  // more.
  const open = grid.flatMap((digit, cell) => (digit ? [] : [cell]));
  for (const cell of open.slice(0, open.length - leave)) {
    await page.locator(".sd-cell").nth(cell).click();
    await page.keyboard.press(String(solution[cell]));
  }
}

pageTest(
  "Sudoku: each mode keeps its game, and the last digit pays",
  { lang: "en", stored: { "sudoku.prefs": { difficulty: "easy", killerDifficulty: "easy" } } },
  async (visit) => {
    const { page, open, stored } = visit;
    await open(PAGE);
    const first = await savedGame(visit, "session");
    await type(visit, first, 1);

    const switchTo = async (mode: string) => {
      await page.getByRole("button", { name: "Settings" }).click();
      await page.getByRole("tab", { name: mode }).click();
      await page.getByRole("button", { name: "OK" }).click();
      // The layer behind the dialog would catch the next clicks on cells, so wait until it is
      // gone.
      await page.locator(".tv-scrim").waitFor({ state: "detached" });
    };
    await switchTo("Killer");
    const killer = await savedGame(visit, "killer");
    await type(visit, killer, 1);
    await open(PAGE); // resumes the killer game and keeps the classic one
    // The game read here has just one open cell left, so this types the single digit that wins.
    await type(visit, await savedGame(visit, "killer"));
    await page.getByText("You won").waitFor();
    assert.equal(await stored("sudoku.killer"), null);
    const classic = await savedGame(visit, "session"); // still there
    await page.getByRole("button", { name: "See the board" }).click();
    await page.locator(".tv-scrim").waitFor({ state: "detached" });
    // Hiding and showing the page must not take away the bar that leads back to the result.
    await setHidden(page, true);
    await setHidden(page, false);
    await page.locator(".tv-afterbar").getByRole("button", { name: "Result" }).waitFor();

    await switchTo("Classic");
    assert.deepEqual(classic.puzzle, first.puzzle);
    await type(visit, classic);
    await page.getByText("You won").waitFor();
    assert.equal(await stored("sudoku.session"), null);
    const stats = (await stored("app.stats")) as { byGame: { sudoku: object } };
    // Killer and classic wins are counted together under one game.
    assert.equal((stats.byGame.sudoku as { wins: number }).wins, 2);
  },
);

pageTest(
  "Sudoku: a daily that is already solved asks what to do next",
  {
    lang: "en",
    stored: { "app.stats": { daily: { [DAY]: { sudoku: { at: 1, label: "4:20" } } }, byGame: {} } },
  },
  async (visit) => {
    const { page, open } = visit;
    await open(`${PAGE}?daily=${DAY}`);
    await page.getByText("Solved in 4:20").waitFor();
    await page.getByRole("button", { name: "New game" }).click();
    // The new game is stored under the key of that day, but is itself no daily.
    assert.equal((await savedGame(visit, `session.daily.${DAY}`)).daily, null);
  },
);

pageTest(
  "Sudoku: arrows follow a Persian page, a refused Backspace doesn't leave it, a hint costs coins",
  { lang: "fa", stored: { "app.coins": 29 } },
  async (visit) => {
    const { page, open, stored } = visit;
    await open(PAGE);
    const { puzzle, solution } = await savedGame(visit, "session");
    // Looks for an open cell whose right-hand index is a given digit. `cell % 9 < 8` leaves out
    // the last column, where `cell + 1` would already be in the next row.
    const empty = puzzle.findIndex((digit, cell) => !digit && puzzle[cell + 1] && cell % 9 < 8);

    await page.locator(".sd-cell").nth(empty).click();
    await page.keyboard.press("ArrowLeft"); // to the next cell, a given one
    await page.keyboard.press("Backspace");
    await page.keyboard.press("ArrowRight");
    // Gives a digit from 1 to 9 that is never the right one: 4 becomes 5, and 9 becomes 1.
    const wrong = (solution[empty] % 9) + 1;
    // Playwright's `press` doesn't know Persian digits as keys, so the events are made by hand.
    // Both are sent in one call, with nothing in between.
    await page.evaluate((key) => {
      const press = () => new KeyboardEvent("keydown", { key, bubbles: true });
      document.body.dispatchEvent(press());
      document.body.dispatchEvent(press());
    }, "۰۱۲۳۴۵۶۷۸۹"[wrong]);
    const { grid, undo, mistakes } = await savedGame(visit, "session");
    assert.deepEqual([grid[empty], undo.length, mistakes], [wrong, 1, 1]); // the second changes nothing

    await page.keyboard.down("h");
    await page.keyboard.down("h"); // holding the key buys only one
    await page.keyboard.up("h");
    assert.equal(await stored("app.coins"), 19);
    await page.keyboard.press("h");
    // 29 coins pay for two hints at ten each; with 9 left, this third request is refused.
    await page.keyboard.press("h");
    assert.equal((await savedGame(visit, "session")).hints, 2);
    assert.equal(await stored("app.coins"), 9);
  },
);
