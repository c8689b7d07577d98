/*
 * Builds, upgrades and sells towers by touch, mouse and keys, and plays a prepared battle past its
 * last wave. Prices and money are checked through button labels as well as the saved battle, so
 * the numbers in the names are part of the test. Longer stretches of battle are run in small clock
 * steps, which lets short-lived states on the screen be seen.
 */
import assert from "node:assert/strict";
import type { Battle } from "../../../src/games/tower-defence/battle";
import { fortified, savedBattle } from "../../../src/games/tower-defence/test-battles";
import { pageTest } from "../../browser";

const GAME = "games/tower-defence/index.html";

pageTest(
  "a held finger buys nothing, a tap builds, and the panel upgrades and sells",
  { lang: "en", clock: true, stored: { "tower-defence.prefs": { map: "m9", speed: 0 } } },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    const box = (await page.locator(".td-canvas").boundingBox()) ?? assert.fail();
    const clientX = box.x + box.width * 0.15;
    const clientY = box.y + box.height * 0.1;
    const money = async () =>
      ((await stored("tower-defence.session")) as { s: Battle } | null)?.s.money;
    const touch = (type: string) =>
      page.dispatchEvent(".td-canvas", type, { pointerType: "touch", clientX, clientY });

    await page.getByRole("button", { name: "Archer" }).click();
    // A long press may or may not be followed by a click, so both endings are tried. The round
    // without one comes last: the real click after it must still build.
    for (const ends of [["pointerup", "click"], ["pointerup"]]) {
      await touch("pointerdown");
      await clock.run(400);
      for (const type of ends) await touch(type);
    }
    // No battle has been saved yet, which is why there is no amount at all.
    assert.equal(await money(), undefined);
    await page.mouse.click(clientX, clientY);
    assert(await page.getByRole("button", { name: "Tesla 140 / 155" }).isDisabled());
    // The money goes from 140 to 86 with the upgrade for 54, and to 154 with the sale for 68. Each
    // click on the tower opens its panel again.
    for (const action of ["Upgrade 54", "Sell 68"]) {
      await page.mouse.click(clientX, clientY);
      await page.getByRole("button", { name: action }).click();
      await clock.run(500);
      if (action === "Upgrade 54") assert.equal(await money(), 86);
    }
    assert(await page.getByRole("button", { name: "Tesla 154 / 155" }).isVisible());
    assert(await page.getByRole("button", { name: "×1" }).isVisible());
  },
);

pageTest(
  "Auto starts the last wave, the win pays for its stars, and the battle can go on endlessly",
  {
    lang: "en",
    clock: true,
    stored: { ...savedBattle(fortified(20, 40, 4)), "tower-defence.prefs": { speed: 2 } },
  },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Auto" }).click();
    await clock.run(1500, 100);
    assert(await page.getByRole("button", { name: "Next wave: 2" }).isVisible());
    const keepGoing = page.getByRole("button", { name: "Keep going" });
    // Steps of 50 ms are short enough to stop while the result is shown and the question isn't
    // there yet.
    await clock.until(() => page.locator(".tv-result").isVisible(), 50);
    assert(!(await keepGoing.isVisible())); // first the result, then the question
    await clock.until(keepGoing, 50);
    assert.equal(await stored("app.coins"), 74);
    assert.deepEqual(await stored("tower-defence.stars"), { m1: 3 });

    await keepGoing.click();
    await clock.run(4000, 100);
    assert(await page.getByText("20∞").isVisible());
    assert.equal(await page.getByRole("dialog").count(), 0);
    const { s } = (await stored("tower-defence.session")) as { s: Battle };
    // Auto was switched on earlier, yet four seconds into the endless battle no wave is running.
    assert(s.endless && !s.waveActive);
  },
);

pageTest(
  "keys alone build a tower and open its panel",
  { lang: "en", clock: true },
  async ({ page, open }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Archer" }).focus();
    // The first Enter picks the archer, the arrows move to a cell, the next Enter builds there,
    // and the last one opens the new tower's panel.
    for (const key of ["Enter", "ArrowUp", "ArrowLeft", "ArrowLeft", "ArrowUp", "Enter", "Enter"]) {
      await page.keyboard.press(key);
    }
    assert(await page.getByRole("dialog").getByText("Sell 36").isVisible());
  },
);
