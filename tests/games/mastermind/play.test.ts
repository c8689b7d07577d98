/*
 * Plays the code-breaking page by keys and clicks, and checks the saved row, the coins and what is
 * on screen. Guesses are typed as digits and sent with Enter. One test composes a row step by
 * step, one starts from a stored hard game to watch the end of it, and one replays a daily whose
 * secret is worked out here from the same seed.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { rng } from "../../../src/core/random";
import { CodebreakerEngineFactory } from "../../../src/games/mastermind/engine";
import { pageTest } from "../../browser";

const PAGE = "games/mastermind/index.html";
const DAY = "2026-11-20";

/**
 * Colours count from 0 but their keys from 1, so colour 7 is typed as 8. The selection should be
 * at the first slot, because each digit moves it on.
 */
async function guess(page: Page, code: number[]): Promise<void> {
  for (const color of code) await page.keyboard.press(String(color + 1));
  await page.keyboard.press("Enter");
}

pageTest("a row is composed by taps and keys", { lang: "fa" }, async ({ page, open, stored }) => {
  const row = async () => {
    const { s, sel } = (await stored("mastermind.session")) as {
      s: { cur: number[] };
      sel: number;
    };
    // An empty slot is saved as -1, and the array is joined with commas.
    return `${s.cur} at ${sel}`;
  };
  await open(PAGE);
  await page.keyboard.press("ArrowLeft"); // the next slot, from right to left
  await page.keyboard.press("ArrowLeft");
  // From slot 2, the 1 and 2 put colours 0 and 1 into slots 2 and 3. The selection wraps to slot
  // 0, where 3 puts colour 2. There is no seventh or eighth colour here, so 7 and 8 do nothing.
  for (const key of "12738") await page.keyboard.press(key);
  assert.equal(await row(), "2,-1,0,1 at 1");
  await page.keyboard.press("Enter");
  await page.locator(".tv-toast").waitFor();
  // Slot 1 is empty already, so the selection steps back and slot 0 is cleared.
  await page.keyboard.press("Backspace");
  assert.equal(await row(), "-1,-1,0,1 at 0");
  await page.locator(".cb-slot").nth(3).click();
  await page.locator(".cb-slot").nth(3).click();
  assert.equal(await row(), "-1,-1,0,-1 at 3");
  // The colour goes into slot 3, then into the empty slots 0 and 1, which completes the row.
  for (let i = 0; i < 3; i++) await page.locator(".cb-color").last().click();
  await page.keyboard.press("Enter"); // submits, though a colour has the focus
  assert.equal(await row(), "-1,-1,-1,-1 at 0");
});

pageTest(
  "nothing starts while the code turns over, and the next code has the same level",
  {
    lang: "en",
    clock: true,
    motion: true,
    width: 360,
    height: 640,
    stored: {
      "mastermind.session": {
        s: {
          level: "hard",
          secret: [7, 7, 0, 1, 2],
          rows: [],
          cur: [7, -1, -1, -1, -1],
          daily: null,
        },
        sel: 0,
      },
    },
  },
  async ({ page, open, stored, clock }) => {
    await open(PAGE);
    assert.equal(await page.locator(".tv-gamemain--scroll").count(), 0);
    await guess(page, [7, 7, 0, 1, 2]);
    // The coins are in storage before the result is shown.
    assert.equal(await stored("app.coins"), 34);
    await page.keyboard.press("Enter"); // the second half of a double press
    await page.getByRole("button", { name: "New code" }).click();
    await page.getByRole("tab", { name: "Easy" }).click();
    await clock.run(1000);
    assert.equal(await page.locator(".tv-scrim, .cb-slot").count(), 0);
    assert.equal(await page.locator(".tv-toast").count(), 0, "the awards wait for the sheet");
    await clock.until(page.getByText("Code cracked"));
    await page.locator(".tv-toast:visible").waitFor();
    await page.getByRole("button", { name: "Again" }).click();
    // Five slots belong to the hard level, so the press on Easy during the turning had no effect.
    assert.equal(await page.locator(".cb-slot").count(), 5);
  },
);

pageTest("a daily pays its bonus once", { lang: "en", clock: true }, async (visit) => {
  const { page, open, stored, clock } = visit;
  const secret = CodebreakerEngineFactory().makeSecret(rng(`tavrin|mastermind|${DAY}`), "normal");
  // Every slot gets the next colour, with 5 going round to 0, so no slot matches and the guess
  // can't win by chance.
  const wrong = secret.map((color) => (color + 1) % 6);
  await open(`${PAGE}?daily=${DAY}`);
  for (let i = 0; i < 10; i++) await guess(page, wrong);
  await clock.until(page.getByText("Code not cracked"));
  assert.equal(await stored("app.coins"), 12);

  await open(`${PAGE}?daily=${DAY}`);
  await page.getByText("×/10").waitFor();
  // The replay is won in the fourth row and adds 5 coins, without the daily bonus.
  for (const code of [wrong, wrong, wrong, secret]) await guess(page, code);
  assert.equal(await stored("app.coins"), 12 + 5);
});
