/*
 * Loads two games with animation frames held back and reads their saved sessions to see whether a
 * game has begun. One tap or one key must create a session; merely opening and leaving must
 * neither create nor change one.
 */
import assert from "node:assert/strict";
import { pageTest } from "./browser";

/**
 * Runs on the page before its scripts: frames never come, so the board stays empty until there is
 * input.
 */
function holdFrames(): void {
  window.requestAnimationFrame = () => 0;
}

for (const [id, cell] of [
  ["sudoku", ".sd-cell"],
  ["territories", ".tr-cell"],
]) {
  pageTest(
    `${id}: a tap or a key on the empty board finds a game`,
    {},
    async ({ page, stored }) => {
      await page.addInitScript(holdFrames);
      for (const input of [
        () => page.locator(cell).first().dispatchEvent("click"),
        () => page.keyboard.press("u"),
      ]) {
        await page.goto(`games/${id}/index.html`);
        assert.equal(await stored(`${id}.session`), null);
        await input();
        assert.notEqual(await stored(`${id}.session`), null);
        // Move to another address of the same site before removing the session: a page may save as
        // it is left, and the next input has to start from null.
        await page.goto("version.js");
        await page.evaluate((key) => localStorage.removeItem(key), `tavrin.${id}.session`);
      }
    },
  );
}

pageTest("leaving an empty board changes no saved game", {}, async ({ page, open, stored }) => {
  await open("games/sudoku/index.html");
  await page.goto("version.js");
  const classic = await stored("sudoku.session");
  assert.ok(classic);
  // With killer mode preferred, the untouched board could disturb either key, so both are
  // compared.
  await page.evaluate(() => localStorage.setItem("tavrin.sudoku.prefs", '{"mode":"killer"}'));
  await page.addInitScript(holdFrames);
  await page.goto("games/sudoku/index.html");
  await page.goto("version.js");
  assert.deepEqual(
    [await stored("sudoku.session"), await stored("sudoku.killer")],
    [classic, null],
  );
});
